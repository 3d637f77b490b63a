/*
 * Makes the layouts outside the gallery in each supported language and reports labels whose text
 * is unfilled, too large, cut or shrunk too far. Faults first measures the labels that have a text
 * key, then overwrites labels with the texts that code gives them, so the order of its two loops
 * matters. It finds those texts through a lookup that ties keys in the code to the fields of
 * components by class and field name. Unfilled and Misfit return null for a label in order.
 */
using System.Text.RegularExpressions;

namespace Tools;

/// <summary>
/// Every text fits its label in every language: those that layouts name, those that the code puts in, and the lessons.
/// </summary>
internal sealed partial class LabelsCheck : CheckSection
{
    private const float LeastReadable = 11, LeastForNames = 9, Slack = .5f;
    private const string AnyValue = "888";

    /// <summary>Keys by the class and the field of the label that shows them.</summary>
    private readonly Lazy<ILookup<(string Class, string Field), string>> assigned =
        new(() => Assignments().ToLookup(pair => pair.Label, pair => pair.Key));

    /// <summary>
    /// Languages run side by side, each with a Preview of its own. Lazy fills the shared lookup
    /// once, even if several threads ask for it together, and AsOrdered keeps the report in the
    /// order of the languages.
    /// </summary>
    public override IEnumerable<string> Errors() =>
        ProcedureLaunch.SupportedLanguages.AsParallel().AsOrdered().SelectMany(ErrorsIn);

    public static string? Unfilled(Label label) =>
        WordsCheck.PlacePattern().IsMatch(label.Text) || label.Text.Contains("<NoKey>")
            ? Tell(label, "is not filled in")
        : KeyPattern().IsMatch(label.Text) && label.Node.App.Words.Has(label.Text) ? Tell(label, "is the key of a text")
        : null;

    /// <summary>
    /// Lines stand closer than their boxes are high, so one line fits any label that its capitals fit.
    /// </summary>
    public static string? Misfit(Label label)
    {
        var (text, room) = (label.Layout, label.Node.Size);
        var air = text.FontSize * (TextLayout.LineHeight - 1);
        var least = label.Rich ? LeastReadable : LeastForNames;
        // Height counts from the second line on. A smaller size set on the label lowers the limit:
        // a rich label set to 24 fails below 11, one set to 10 only below 10.
        return text.Count == 0 ? null
            : text.Size.X > room.X + Slack || text.Lines.Length > 1 && text.Size.Y - air > room.Y + Slack
            ? Tell(label, $"takes {text.Size:0} of {room:0}")
            : text.CutsWord ? Tell(label, "is cut in the middle of a word")
            : text.FontSize < MathF.Min(label.FontSize, least) ? Tell(label, $"shrinks to {text.FontSize}")
            : null;
    }

    private List<string> ErrorsIn(Language language)
    {
        using var preview = new Preview(language: $"{language}");
        preview.App.Log.Printed = LogLevel.Off;
        return [.. preview.App.Templates.Layouts().Where(name => !name.StartsWith(Gallery.Folder))
            .SelectMany(name => Faults(preview.Make(name)).Select(fault => $"{name}.layout in {language}: {fault}"))
            .Distinct()];
    }

    private static string Tell(Label label, string fault) =>
        $"{label.Node.Name}: \"{label.Text.ReplaceLineEndings(" ")}\" {fault}";

    private IEnumerable<string> Faults(Node layout)
    {
        foreach (var label in layout.FindAll<Label>(withHidden: true)
            .Where(label => label.TextKey is not null).ToList())
            if ((Unfilled(label) ?? MisfitWhenShown(label)) is { } fault) yield return fault;
        foreach (var (label, key) in TextsOfCode(layout).ToList())
        {
            label.Text = WordsCheck.PlacePattern().Replace(layout.App.Words.Get(key), AnyValue);
            if (MisfitWhenShown(label) is { } fault) yield return fault;
        }
    }

    /// <summary>
    /// Finds public fields of type Label under the class that declares them, so the key of an
    /// inherited field must be assigned in the file of the base class.
    /// </summary>
    private IEnumerable<(Label, string Key)> TextsOfCode(Node layout) =>
        from component in layout.Tree().SelectMany(node => node.Components)
        from member in component.GetType().GetFields()
        where member.FieldType == typeof(Label)
        from key in assigned.Value[(member.DeclaringType!.Name, member.Name)]
        let label = (Label?)member.GetValue(component)
        where label.Alive()
        select (label, key);

    private static string? MisfitWhenShown(Label label)
    {
        var hidden = new List<Node>();
        for (var node = label.Node; node.Alive(); node = node.Parent)
            if (!node.Active) hidden.Add(node);
        // A label gets its true room only with its parents switched on and the layout rebuilt. The
        // list remembers which nodes were off, so that just those go off again.
        hidden.ForEach(node => node.Active = true);
        label.Node.App.Layout.RebuildAll();
        var fault = Misfit(label);
        hidden.ForEach(node => node.Active = false);
        return fault;
    }

    /// <summary>
    /// A statement with no target or several is left out, as its key can't be tied to one label. In
    /// a class Shop, title.Text before a key gives the pair (Shop, title).
    /// </summary>
    private static IEnumerable<((string Class, string Field) Label, string Key)> Assignments() =>
    [
        .. from key in WordsCheck.KeysInCode
           let targets = TargetPattern().Matches(key.StatementBefore)
           where targets.Count == 1
           select ((key.File.Class, targets[0].Groups[1].Value), key.Value),
        .. from step in LessonPattern().Matches(DesignData.Read.Files.ReadText("CandyLevels/guides.json"))
           select (("MatchGuideTips", "guideText"), step.Groups[1].Value),
    ];

    // Amounts from 1,000 on are grouped.
    [GeneratedRegex(@"^\d{6,9}$")]
    private static partial Regex KeyPattern();

    /// <summary>
    /// Finds title in title.Text and title.TextKey, but nothing in title.TextColor, where the word
    /// goes on after Text.
    /// </summary>
    [GeneratedRegex(@"(\w+)\.Text(?:Key)?\b")]
    private static partial Regex TargetPattern();

    [GeneratedRegex(@"""guideTipsNum"": *""(\d+)""")]
    private static partial Regex LessonPattern();
}
