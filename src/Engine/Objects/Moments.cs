/*
 * Asks by reflection, once per component class, which moments are overridden, and caches the
 * answer as flags. FrameLoop reads them to choose the lists that a component enters and leaves.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

[Flags]
internal enum Moments { None = 0, Update = 1, LateUpdate = 2, FixedStep = 4, RectChanged = 8 }

/// <summary>
/// Knows which of the per-frame moments a component class overrides, so that the others cost nothing.
/// </summary>
internal static class MomentsOf
{
    private static readonly ConcurrentDictionary<Type, Moments> Known = new();

    public static Moments Type(Type type) => Known.GetOrAdd(type, static t =>
        Flag(t, nameof(Component.OnUpdate), Moments.Update) |
        Flag(t, nameof(Component.OnLateUpdate), Moments.LateUpdate) |
        Flag(t, nameof(Component.OnFixedStep), Moments.FixedStep) |
        Flag(t, nameof(Component.OnRectChanged), Moments.RectChanged));

    /// <summary>
    /// The lookup finds the most derived version, so an override inherited from a class in between
    /// counts too. Follower overrides only OnLateUpdate, so its result is LateUpdate alone.
    /// </summary>
    private static Moments Flag(Type type, string method, Moments moment) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic,
            [])!.DeclaringType == typeof(Component)
            ? Moments.None
            : moment;
}
