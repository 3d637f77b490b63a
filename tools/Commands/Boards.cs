/*
 * Starts each requested level on a board, saves a picture of it, and joins the pictures on contact
 * sheets. Several workers take levels from one queue until it is empty, and the sheets are made
 * only after all of them have finished.
 */
using System.Collections.Concurrent;

namespace Tools;

internal sealed class Boards : Command
{
    private const string Size = "375x812";

    public override string Arguments =>
        "folder [--from 1] [--to 1000] [--step 1] [--only 12,34] [--sight withoutRed or withoutGreen] "
            + "[--situation LINE] [--threads n]";

    public override string About => "shows how levels begin, side by side on sheets, also to colour-blind eyes";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var folder, .. var rest]) throw new Usage("Where shall the sheets go?");
        var options = new Options(rest, "--from", "--to", "--step", "--only", "--sight", "--situation", "--threads");
        if (!Enum.TryParse(options["--sight"] ?? nameof(ColourSight.Full), ignoreCase: true, out ColourSight sight))
            throw new Usage($"\"{options["--sight"]}\" is no way to see.");

        var levels = options.Levels(usualEnd: 1000).ToList();
        var (waiting, size) = (new ConcurrentQueue<int>(levels), Options.Size(Size));
        string PictureOf(int level) => Path.Combine(folder, $"{level:0000}.png");
        Directory.CreateDirectory(folder);
        Parallel.For(0, options.Number("--threads", Environment.ProcessorCount), _ =>
        {
            // Each worker keeps one board of its own and starts level after level on it.
            using var board = new BoardHost(situation: options["--situation"] ?? "");
            board.App.Screen.Fit(size.Width, size.Height);
            while (waiting.TryDequeue(out var level))
            {
                // The level is its own seed, so level 12 begins alike in each run and lands in
                // 0012.png.
                board.Start(level, seed: level).SavePicture(PictureOf(level));
                if (sight != ColourSight.Full) sight.Repaint(PictureOf(level));
            }
        });
        // Built from the list, since the queue is empty by now; this also keeps the order asked
        // for.
        var pictures = levels.Select(level => new SheetPicture(PictureOf(level), $"{level}"));
        ContactSheet.SaveAll(pictures, size, Path.Combine(folder, "sheet"));
        return 0;
    }
}
