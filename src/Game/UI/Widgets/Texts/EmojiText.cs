using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>
/// Shows emoji as pictures inside the text beside it, also those that it names in brackets, such as "[heart]".
/// </summary>
[StandsReady]
public sealed partial class EmojiText : QuadEffect
{
    private readonly List<(int Place, Box Part)> emojis = [];
    private string shown = "";

    public void SetText(string text)
    {
        emojis.Clear();
        var manager = EmojiManager.Instance;
        var named = Tag.Replace(text, tag => manager.GetByName(tag.Groups[1].Value) ?? tag.Value);
        Get<Label>()!.Text = shown = manager.Replace(named, $"{EmojiManager.emSpace}",
            (place, key) => emojis.Add((place, manager.GetEmojiRects()[key])));
        Changed();
    }

    public override void Edit(QuadList quads)
    {
        foreach (var (place, part) in emojis)
            Get<Label>()!.PaintAt(place, quads, EmojiManager.Instance.AtlasPicture, part);
    }

    protected override void OnCreated() => SetText(Get<Label>()!.Text);

    // The label may get a new text from anybody.
    protected override void OnLateUpdate()
    {
        if (Get<Label>()!.Text != shown) SetText(Get<Label>()!.Text);
    }

    [GeneratedRegex(@"\[([A-Za-z0-9]+)\]")]
    private static partial Regex Tag { get; }
}
