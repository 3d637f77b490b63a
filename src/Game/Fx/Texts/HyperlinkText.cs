using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>A link's target, and one box for each line that its words stand on.</summary>
[StandsReady]
public sealed record HyperlinkInfo(string name, IReadOnlyList<Box> boxes);

/// <summary>
/// Makes the words between &lt;a href=target&gt; and &lt;/a&gt; in the label beside it clickable,
/// and shows the pictures of its &lt;quad name=parts/heart size=24 width=1 /&gt;.
/// </summary>
[StandsReady]
public sealed partial class HyperlinkText : QuadEffect, IPointerClick
{
    // Shares of the font size.
    private const float LineThickness = .08f, LineDrop = .2f;

    private static readonly Vector2 LeastHitArea = new(35, 40);

    /// <summary>Opens the target of a link that is clicked, besides telling it.</summary>
    public bool opensLinks;

    /// <summary>Links are underlined in it; a clear one leaves them as they are written.</summary>
    public Color linkColor = Color.Clear;

    public Listeners<string> OnHrefClick { get; } = new();

    public IEnumerable<HyperlinkInfo> HrefInfos
    {
        get
        {
            var label = Get<Label>()!;
            return Links(label).Select(link => new HyperlinkInfo(link.Name, BoxesOf(link.Words, label.Layout)));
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

    public override void Edit(QuadList quads)
    {
        if (Get<Label>() is not { } label) return;
        if (linkColor.A > 0) MarkLinks(label, quads);
        foreach (System.Text.RegularExpressions.Match picture in PictureRegex().Matches(label.Text))
            label.PaintAt(picture.Index, quads, Node.App.Sprites.Get($"art/{picture.Groups[1].Value}"),
                new Box(0, 0, 1, 1));
    }

    protected override void OnCreated() => Get<Label>()!.TakesTaps = true;

    private void MarkLinks(Label label, QuadList quads)
    {
        var (layout, color) = (label.Layout, linkColor.Fade(linkColor.A * label.Alpha));
        foreach (var (_, words) in Links(label))
        {
            foreach (ref var letter in quads.Face[words]) letter = letter.Colored(color, color, color, color);
            foreach (var line in BoxesOf(words, layout))
            {
                // A larger picture in the line lowers the letters' feet.
                var feet = line.Center.Y - line.Height / TextLayout.LineHeight * TextLayout.CapitalHeight / 2;
                var place = new Vector2(line.X, feet - layout.FontSize * LineDrop);
                quads.Add(null, new Box(place, new Vector2(line.Width, layout.FontSize * LineThickness)), color);
            }
        }
    }

    /// <summary>Their targets, and the characters that they cover.</summary>
    private static IEnumerable<(string Name, Range Words)> Links(Label label)
    {
        var layout = label.Layout;
        foreach (System.Text.RegularExpressions.Match link in HrefRegex().Matches(label.Text))
        {
            var words = link.Groups[2];
            yield return (link.Groups[1].Value,
                layout.CharacterAt(words.Index)..layout.CharacterAt(words.Index + words.Length));
        }
    }

    private static Box[] BoxesOf(Range words, TextLayout layout) =>
    [
        .. Enumerable.Range(words.Start.Value, words.End.Value - words.Start.Value).GroupBy(layout.LineOf)
            .Select(line => line.Select(layout.BoxOf).Aggregate(static (all, box) => all.Union(box))),
    ];

    [GeneratedRegex(@"<a href=([^>\n\s]+)>(.*?)(</a>)", RegexOptions.Singleline)]
    private static partial Regex HrefRegex();

    [GeneratedRegex(@"<quad name=(.+?) size=(\d*\.?\d+%?) width=(\d*\.?\d+%?) />", RegexOptions.Singleline)]
    private static partial Regex PictureRegex();
}
