/*
 * Plays the chosen chapters in parallel and leaves pictures, a contact sheet per chapter and a
 * list of faults. Run builds one ChapterReading per number from Chapters, and each worker makes
 * its reading before laying out that reading's sheet. Reporting waits until the whole loop has
 * ended.
 */
namespace Tools;

internal sealed class Storybook : Command
{
    public override string Arguments =>
        "<folder> [chapter, or 2-5] [--seed N] [--size WxH] [--language NAME] [--threads N]";

    public override string About =>
        "plays chapters from their first talk to the gift, and leaves a picture of every rest and sheets of them";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var folder, .. var rest]) throw new Usage("Where shall the pictures go?");
        // The chapter is optional: a second argument starting with "--" already belongs to the
        // options, so nothing is skipped before parsing them.
        var which = rest is [var first, ..] && !first.StartsWith("--") ? first : "";
        var options = new Options(rest[(which == "" ? 0 : 1)..], "--seed", "--size", "--language", "--threads");
        var size = Options.Size(options["--size"] ?? "375x812");
        ChapterReading[] readings =
        [
            .. Chapters(which).Select(chapter => new ChapterReading(chapter, folder, size,
                options["--language"] ?? nameof(Language.English), options.Number("--seed", 1))),
        ];
        Directory.CreateDirectory(folder);
        var threads =
            new ParallelOptions { MaxDegreeOfParallelism = options.Number("--threads", Environment.ProcessorCount) };
        Parallel.ForEach(readings, threads, reading =>
        {
            reading.Make();
            ContactSheet.SaveAll(reading.Pictures, size, Path.Combine(folder, $"sheet-{reading.Chapter:00}"));
        });
        // Printing after the loop keeps the faults in chapter order, whichever thread finished
        // first.
        foreach (var reading in readings)
            reading.Faults.ForEach(fault => Console.WriteLine($"Chapter {reading.Chapter}: {fault}"));
        Console.WriteLine($"{readings.Sum(reading => reading.Pictures.Count)} pictures; the sheets are in {folder}");
        // A fault in any chapter makes the exit code 1, though the sheets are still written.
        return readings.Any(reading => reading.Faults.Count > 0) ? 1 : 0;
    }

    private static IEnumerable<int> Chapters(string which)
    {
        // File names must be whole numbers without their extension, or int.Parse throws.
        var written = new AssetFiles(AssetFiles.Locate()).List("story/chapters")
            .Select(file => int.Parse(Path.GetFileNameWithoutExtension(file)));
        if (which == "") return written.Order();
        // "2-5" gives ends 2 and 5, both included; "3" gives a single end that serves as both
        // bounds.
        var ends = which.Split('-').Select(Options.Number).ToArray();
        return written.Where(chapter => chapter >= ends[0] && chapter <= ends[^1]).Order();
    }
}
