/*
 * Reads the chapters in the order of their file names and treats the talks of each as a graph.
 * Next gives the edges, Reached walks them, and Check derives from both which talks are cut off or
 * can never end. One set of kept names is handed from chapter to chapter, so the order of the
 * files decides which conditions can be met.
 */
using System.Text.RegularExpressions;

namespace Tools;

/// <summary>
/// Every chapter reads without a fault, every talk can be reached, and the dictionary says what the file says.
/// </summary>
internal sealed partial class StoryCheck : CheckSection
{
    public override IEnumerable<string> Errors()
    {
        using var preview = new Preview();
        var (files, errors, kept) = (preview.App.Files, new List<string>(), new HashSet<string>());
        foreach (var file in files.List("story/chapters", "*.json").Order())
            errors.AddRange(Check(file, files.ReadText(file), kept));
        return errors;
    }

    /// <summary>The set holds what earlier chapters can keep, and gets what this one can.</summary>
    public static List<string> Check(string file, string json, HashSet<string> kept)
    {
        var asked = new HashSet<string>();
        // The reader asks this for each condition. Answering true records the name and lets the
        // condition hold.
        var reader = new ChapterReader(file, name =>
        {
            asked.Add(name);
            return true;
        });
        // A chapter that cannot be read gives only the reader's faults and adds nothing to the
        // kept names.
        if (reader.Read(json) is not { } part) return [.. reader.Faults];
        StoryTalk[] talks = [.. part.scenes.SelectMany(scene => scene.talks)];
        var reached = Reached(talks);
        // A talk can end if some talk reachable from it, itself included, has null among its Next.
        // A loop with one way out passes, a closed one does not.
        List<string> errors =
        [
            .. reader.Faults,
            .. from name in asked.Except(kept)
               select $"{file}: \"if\" asks for \"{name}\", which no earlier chapter keeps.",
            .. from talk in talks.Except(reached) select $"{file}, talk {talk.name}: nothing leads to it.",
            .. from talk in reached where !Reached(talks, talk).Any(later => Next(talks, later).Contains(null))
               select $"{file}, talk {talk.name}: the story never ends from here.",
            .. from talk in talks where talk.OffersChoices && talk.selections.All(choice => choice.coinCost > 0)
               select $"{file}, talk {talk.name}: no choice is free.",
            .. from text in reader.Texts let known = DesignData.Read.Words.GetValueOrDefault($"{text.Key}")
               where known is null || AsWritten(known) != text.Value.Text
               select $"{text.Value.Place}: "
                   + $"the dictionary {(known is null ? "lacks" : "has other words for")} text {text.Key}.",
        ];
        // Added after the checks, so a chapter cannot meet its own conditions, only those of later
        // ones.
        kept.UnionWith(talks.SelectMany(Keeps).OfType<string>());
        return errors;
    }

    private static IEnumerable<string?> Keeps(StoryTalk talk) =>
    [
        .. talk.selections.Select(choice => choice.keep),
        .. from message in (talk.foreground.prefabData as StoryMessage)?.talkList ?? []
           from reply in message.talkContent
           select reply.keep,
    ];

    /// <summary>Every talk that may follow one; none stands for the story's end.</summary>
    private static IEnumerable<StoryTalk?> Next(StoryTalk[] talks, StoryTalk talk)
    {
        // The next talk in the file, across scenes; null after the last one, which is the story's
        // end. It is used only where no explicit target is given: a choice tries its own nextTalk,
        // then the talk's, then this.
        var following = talks.ElementAtOrDefault(Array.IndexOf(talks, talk) + 1);
        return talk.foreground.prefabData is StoryImageSelections pick
            ? pick.Selections.Select(option => option.nextTalk ?? following)
            : talk.OffersChoices ? talk.selections.Select(choice => choice.nextTalk ?? talk.nextTalk ?? following)
            : [talk.nextTalk ?? following];
    }

    /// <summary>
    /// The starting talk belongs to the result. Add returns false for a talk already met, which is
    /// what ends the walk in a loop.
    /// </summary>
    private static HashSet<StoryTalk> Reached(StoryTalk[] talks, StoryTalk? from = null)
    {
        var (reached, waiting) = (new HashSet<StoryTalk>(), new Stack<StoryTalk?>([from ?? talks[0]]));
        while (waiting.TryPop(out var talk))
            if (talk is not null && reached.Add(talk))
                foreach (var next in Next(talks, talk)) waiting.Push(next);
        return reached;
    }

    /// <summary>
    /// Brings a dictionary text into the form of the chapter file:
    /// "&lt;color=red&gt;hi&lt;/color&gt;" becomes "*hi*", and \U followed by eight hex digits
    /// becomes the character with that code.
    /// </summary>
    private static string AsWritten(string text) =>
        SmallPicture().Replace(Colour().Replace(text, "*"),
            code => char.ConvertFromUtf32(Convert.ToInt32(code.Groups[1].Value, 16)));

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex Colour();

    /// <summary>
    /// Exactly eight digits, with capital letters only; other forms stay as they are and then
    /// differ from the file.
    /// </summary>
    [GeneratedRegex(@"\\U([0-9A-F]{8})")]
    private static partial Regex SmallPicture();
}
