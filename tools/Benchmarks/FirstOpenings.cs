using System.Diagnostics;

namespace Tools;

/// <summary>Walks the list of screens in one running game, and tells how long each form held a frame when it first opened.</summary>
internal static class FirstOpenings
{
    /// <summary>A form may do more in the frames after its first.</summary>
    private const int Frames = 8;

    /// <summary>Often enough to have the pictures of what lies under a new form.</summary>
    private const int DrawsEvery = 30;

    private sealed record Opening(string Form, string Screen)
    {
        public double Longest { get; set; }

        public double ForPictures { get; set; }
    }

    /// <summary>Prints the slowest first. The time of putting pixels on the screen is left out.</summary>
    public static int Run(string part)
    {
        using var game = new GameHost(printed: LogLevel.Off).GoHome();
        using var painter = new MemoryPainter(game.App, live: true);
        var openings = new Dictionary<string, Opening>();
        foreach (var screen in ListedScreen.ReadAll(game.App.Files))
            if (!screen.NeedsOwnGame && screen.Title.Contains(part, StringComparison.OrdinalIgnoreCase)) Visit(screen, game.Host, painter, openings);
        foreach (var opening in openings.Values.OrderByDescending(static opening => opening.Longest))
            Console.WriteLine($"{opening.Longest,6:0} ms, {opening.ForPictures,3:0} for pictures: {opening.Form} ({opening.Screen})");
        return 0;
    }

    private static void Visit(ListedScreen screen, HeadlessHost host, MemoryPainter painter, Dictionary<string, Opening> openings)
    {
        var (script, fresh, left) = (new Script(host, screen.InSameWindow), new List<Opening>(), 0);
        script.Step();
        for (var frame = 0; !script.IsOver || left > 0; frame++, script.Step())
        {
            var start = Stopwatch.GetTimestamp();
            host.Step();
            var (time, waited) = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, 0d);
            foreach (var form in GameEntry.UI.GetAllLoadedUIForms())
            {
                var opening = new Opening(form.Logic.GetType().Name, screen.Title);
                if (!openings.TryAdd(form.UIFormAssetName, opening)) continue;
                fresh.Add(opening);
                left = Frames;
            }
            if (left > 0 || frame % DrawsEvery == 0)
            {
                painter.Draw().Dispose();
                waited = painter.Waited.TotalMilliseconds;
            }
            foreach (var opening in fresh)
                if (time + waited > opening.Longest) (opening.Longest, opening.ForPictures) = (time + waited, waited);
            if (left > 0 && --left == 0) fresh.Clear();
        }
    }
}
