namespace LumoGame;

/// <summary>Shows chat texts with their emoji as pictures on the label beside it.</summary>
public sealed class ShowOffEmoji : Component
{
    public Vector2 size = new(20), offset;

    /// <summary>Whether a text holds an emoji in its written form.</summary>
    public static bool HasEmoji(string inputString) => inputString.IndexOf("U000", StringComparison.Ordinal) > 0;

    /// <summary>The text with something as wide as an emoji in each one's place, to measure it.</summary>
    public static string GetPlaceHolderString(string inputString) =>
        EmojiManager.Instance.Replace(StringUtils.UnicodeRegexToString(inputString), "XX");

    /// <summary>The room that a text needs on the label when it may be that wide.</summary>
    public Vector2 Measure(string text, float width)
    {
        var label = Get<Label>()!;
        var widest = MathF.Ceiling(MathF.Min(label.Measure(GetPlaceHolderString(text), width).X, width));
        var shown = EmojiManager.Instance.Replace(StringUtils.UnicodeRegexToString(text), $"{EmojiManager.emSpace}");
        return new Vector2(widest, StoryUtils.GetTextPreferedSize(shown, label, widest).Y);
    }

    public void SetText(string s)
    {
        DestroyAllChildren();
        if (Get<Label>() is not { } label) return;
        var emojis = new List<(int Place, string Key)>();
        var manager = EmojiManager.Instance;
        label.Text = manager.Replace(StringUtils.UnicodeRegexToString(s), EmojiManager.emSpace.ToString(),
            (place, key) => emojis.Add((place, key)));
        foreach (var (place, key) in emojis)
            label.Cover(place, 1, manager.AtlasPicture, manager.GetEmojiRects()[key], size, offset);
    }

    public void DestroyAllChildren() => Node.DestroyChildren();
}
