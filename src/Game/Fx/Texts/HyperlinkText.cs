using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>A link's target, and one box for each line that its words stand on.</summary>
public sealed record HyperlinkInfo(string name, IReadOnlyList<Box> boxes);

/// <summary>Makes the words between &lt;a href=target&gt; and &lt;/a&gt; in the label beside it clickable.</summary>
public sealed partial class HyperlinkText : Component, IPointerClick
{
    private static readonly Vector2 LeastHitArea = new(35, 40);

    /// <summary>Opens the target of a link that is clicked, besides telling it.</summary>
    public bool opensLinks;

    public Listeners<string> OnHrefClick { get; } = new();

    public IEnumerable<HyperlinkInfo> HrefInfos
    {
        get
        {
            var label = Get<Label>()!;
            return HrefRegex().Matches(label.Text).Select(link =>
                new HyperlinkInfo(link.Groups[1].Value, BoxesOf(link.Groups[2], label.Layout)));
        }
    }

    /// <summary>Texts may come from the server, so only pages and mail are opened.</summary>
    public static void OnClickHyperlinkText(string url)
    {
        url = url.Trim('"', '\'');
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" or "mailto")
            App.Current.OpenLink(url);
        else Log.Warning("A link that is neither a page nor a mail address was not opened.");
    }

    public void OnPointerClick(PointerEvent e)
    {
        var point = e.In(Node);
        bool Hit(Box box) => (box with { Size = Vector2.Max(box.Size, LeastHitArea) }).Contains(point);
        if (HrefInfos.FirstOrDefault(link => link.boxes.Any(Hit)) is not { } clicked) return;
        OnHrefClick.Tell(clicked.name);
        if (opensLinks) OnClickHyperlinkText(clicked.name);
    }

    protected override void OnCreated() => Get<Label>()!.TakesTaps = true;

    private static Box[] BoxesOf(Group words, TextLayout layout)
    {
        var (first, end) = (layout.CharacterAt(words.Index), layout.CharacterAt(words.Index + words.Length));
        return [.. Enumerable.Range(first, end - first).GroupBy(layout.LineOf)
            .Select(line => line.Select(layout.BoxOf).Aggregate(static (all, box) => all.Union(box)))];
    }

    [GeneratedRegex(@"<a href=([^>\n\s]+)>(.*?)(</a>)", RegexOptions.Singleline)]
    private static partial Regex HrefRegex();
}
