/*
 * Visits each listed screen whose title holds the given part, once per language and size, and
 * saves a picture of every visit. The visits are laid out language by language, then screen by
 * screen, with the sizes innermost, so that equal chunks of them hold one screen in all its sizes.
 * Such a chunk is the unit of work that the threads share. Afterwards the pictures go onto contact
 * sheets and the faults that the visits gathered are printed; any fault makes the exit code 1.
 * With --rough, random acts are played on the screens instead, and neither sheets nor the check
 * for unlisted forms follow.
 */
using System.Collections.Concurrent;

namespace Tools;

internal sealed class Screens : Command
{
    /// <summary>
    /// The asset folder is looked for on first use, so creating the command or asking for its help
    /// text needs no assets.
    /// </summary>
    private readonly Lazy<AssetFiles> files = new(() => new AssetFiles(AssetFiles.Locate()));

    public override string Arguments =>
        "<folder> [part of a name] [--size WxH,WxH] [--language NAME,NAME or all] [--threads N] [--rough ACTS] "
        + "[--seed N]";

    public override string About => $"goes to every screen of {ListedScreen.Folder}, draws it, reads it and leaves it";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var folder, .. var rest]) throw new Usage("Where shall the pictures go?");
        // A second argument that does not begin with two dashes is the name filter, and the
        // options start after it: in "out shop --threads 4" the part is "shop". Without a filter
        // the options start at once.
        var part = rest is [var first, ..] && !first.StartsWith("--") ? first : "";
        var options =
            new Options(rest[(part == "" ? 0 : 1)..], "--size", "--language", "--threads", "--rough", "--seed");
        var sizes = (options["--size"] ?? "375x812").Split(',').Select(Options.Size).ToArray();
        var screens = ListedScreen.ReadAll(files.Value)
            .FindAll(screen => screen.Title.Contains(part, StringComparison.OrdinalIgnoreCase));
        // A filter that fits nothing ends here, as a run over no screens would otherwise count as
        // a success.
        if (screens.Count == 0) throw new Usage($"No screen has \"{part}\" in its name.");
        var languages = Languages(options["--language"] ?? nameof(Language.English));
        ScreenVisit[] visits =
        [
            .. from language in languages
               from screen in screens
               from size in sizes
               let place = Path.Combine(FolderOf(size), languages.Length > 1 ? language : "")
               select new ScreenVisit(screen, language, size,
                   Path.Combine(place, $"{screen.Subject}-{screen.Name}.png"))
               {
                   // The first size moves to the end: sizes A, B and C give B, C, A. A single size
                   // leaves the list empty.
                   Resizes = sizes.Length > 1 ? [.. sizes[1..], sizes[0]] : [],
               },
        ];
        foreach (var visit in visits) Directory.CreateDirectory(Path.GetDirectoryName(visit.Picture)!);
        var threads =
            new ParallelOptions { MaxDegreeOfParallelism = options.Number("--threads", Environment.ProcessorCount) };
        // Rough play returns from here, and its acts count is the value of --rough itself.
        if (options["--rough"] is { } acts)
            return PlayRough(visits, threads, Options.Number(acts), options.Number("--seed", 1));
        // The chunks are right only while size is the innermost loop of the query above. With two
        // sizes, visits 0 and 1 are the same screen in the same language.
        InTurn([.. visits.Chunk(sizes.Length)], threads, MakeAlike);
        // Pictures on a sheet share one size. With more languages than screens, say 12 against 1,
        // each screen gets a sheet of its languages; otherwise each subject gets one per language.
        foreach (var alike in visits.GroupBy(visit => visit.Size))
            SaveSheets([.. alike], byLanguage: languages.Length > screens.Count, alike.Key, FolderOf(alike.Key));

        // Forms are checked against the list only in an unfiltered run, since a filter leaves out
        // screens whose forms would then be reported. The visits must have been made by now, as
        // their faults and forms are read here.
        List<string> faults =
        [
            .. visits.SelectMany(visit =>
                visit.Faults.Select(fault => $"{visit.Title}: {fault}")),
            .. part == "" ? Unlisted(visits) : [],
        ];
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{visits.Length} screens, {faults.Count} faults; the sheets are in {folder}");
        return Math.Min(1, faults.Count);

        // Several sizes get a subfolder each, such as 375x812, which keeps pictures of equal names
        // apart; a single size goes straight into the folder.
        string FolderOf((int Width, int Height) size) =>
            sizes.Length > 1 ? Path.Combine(folder, $"{size.Width}x{size.Height}") : folder;
    }

    private static string[] Languages(string names) =>
        names == "all" ? [.. ProcedureLaunch.SupportedLanguages.Select(language => $"{language}")] : names.Split(',');

    /// <summary>One screen in all sizes.</summary>
    private static void MakeAlike(ScreenVisit[] visits)
    {
        // All sizes are made before the first is compared with each of the others. The places are
        // dropped last, because the visits themselves stay in memory until the run ends.
        foreach (var visit in visits) visit.Make();
        foreach (var other in visits[1..]) visits[0].Compare(other);
        foreach (var visit in visits) visit.Places.Clear();
    }

    /// <summary>
    /// Without buffering a thread takes one item at a time, so quick items don't wait in the queue
    /// of a thread that is busy with a slow one.
    /// </summary>
    private static void InTurn<T>(T[] visits, ParallelOptions threads, Action<T> make) =>
        Parallel.ForEach(Partitioner.Create(visits, EnumerablePartitionerOptions.NoBuffering), threads, make);

    private static int PlayRough(ScreenVisit[] listed, ParallelOptions threads, int acts, int seed)
    {
        var visits = Array.FindAll(listed, visit => visit.Screen.IsForPlayers);
        InTurn(visits, threads, visit =>
        {
            visit.MakeRough(acts, seed);
            // Only the first fault is printed, with a command line that repeats the acts from the
            // same seed.
            if (visit.Faults is not [var fault, ..]) return;
            Console.WriteLine($"{fault}\n    tools screens {Path.GetDirectoryName(visit.Picture)} {visit.Screen.Title} "
                + $"--language {visit.Language} --rough {acts} --seed {seed}");
        });
        var faulty = visits.Count(visit => visit.Faults.Count > 0);
        Console.WriteLine($"{visits.Length} screens, {acts} rough acts on each, {faulty} with faults");
        return Math.Min(1, faulty);
    }

    /// <summary>
    /// Compares the names of the form layouts with the forms that the visits met. Names that end in
    /// Canvas are left out.
    /// </summary>
    private IEnumerable<string> Unlisted(ScreenVisit[] visits) =>
        files.Value.List("layouts/forms").Where(file => file.EndsWith(".layout"))
            .Select(Path.GetFileNameWithoutExtension)
            .Where(name => !name!.EndsWith(nameof(Canvas))).Except(visits.SelectMany(visit => visit.Forms))
            .Select(form => $"The form {form} has no line in {ListedScreen.Folder}.");

    /// <summary>A sheet shows one subject, or one screen in many languages.</summary>
    private static void SaveSheets(ScreenVisit[] visits, bool byLanguage, (int Width, int Height) size, string folder)
    {
        var sheets = visits.GroupBy(visit => byLanguage
            ? $"{visit.Screen.Subject}-{visit.Screen.Name}"
            : $"{visit.Language}-{visit.Screen.Subject}");
        Parallel.ForEach(sheets, alike =>
            ContactSheet.SaveAll(alike.Select(OnSheet), size, Path.Combine(folder, $"sheet-{alike.Key}")));

        SheetPicture OnSheet(ScreenVisit visit) =>
            new(visit.Picture, byLanguage ? visit.Language : visit.Screen.Name, visit.Faults.Count > 0);
    }
}
