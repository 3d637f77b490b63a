/*
 * Estimates a text's size from 9 per character, 20 per line.
 */
namespace LumoGame;
internal static class LabelShim { public static Vector2 Measure(this Label l, string t, float w = 0) => new(Math.Min(w > 0 ? w : 9999, t.Length * 9), 20 * (1 + (w > 0 ? t.Length * 9 / w : 0))); }
