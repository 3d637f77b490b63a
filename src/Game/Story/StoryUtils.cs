namespace LumoGame;

/// <summary>Texts of the story.</summary>
public static class StoryUtils
{
    /// <summary>The dictionary's text, or below id 1 the one that is given.</summary>
    public static string Localized(int id, string text) =>
        id >= 1 && GameEntry.Localization.Alive() ? $"{id}".ToLocalizedString() : text;

    /// <summary>
    /// The room that a text needs in a label's style: its own width if it fits one line, else the given one.
    /// </summary>
    public static Vector2 GetTextPreferedSize(string text, Label label, float width) =>
        new(MathF.Min(label.Measure(text).X, width), label.Measure(text, width).Y);
}
