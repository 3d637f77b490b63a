namespace Tools;

/// <summary>
/// Walks the list of screens in one running game, and tells how much work each form's first opening put into one
/// frame.
/// </summary>
internal static class FirstOpenings
{
    /// <summary>A form may do more in the frames after its first.</summary>
    private const int Frames = 8;

    /// <summary>Often enough to have the pictures of what lies under a new form.</summary>
    private const int DrawsEvery = 30;

    /// <summary>What is loaded ahead there is ready for most players.</summary>
    private const string RestAtHome = "wait 3";

    private sealed record Opening(string Form, string Screen)
    {
        public double Work { get; set; }

        public double Wait { get; set; }
    }

    /// <summary>Prints the slowest first. The time of putting pixels on the screen is left out.</summary>
    public static int Run(string part)
    {
        using var game = new GameHost(printed: LogLevel.Off).GoHome();
        using var painter = new MemoryPainter(game.App, live: true) { TakesScreens = false };
        var openings = new Dictionary<string, Opening>();
        foreach (var screen in ListedScreen.ReadAll(game.App.Files))
            if (!screen.NeedsOwnGame && screen.Title.Contains(part, StringComparison.OrdinalIgnoreCase))
                Visit(screen, game.Host, painter, openings);
        foreach (var opening in openings.Values.OrderByDescending(static opening => opening.Work))
            Console.WriteLine($"{opening.Work,4:0} ms, and {opening.Wait,3:0} of waiting for pictures: "
                + $"{opening.Form} ({opening.Screen})");
        return 0;
    }

    private static void Visit(ListedScreen screen, HeadlessHost host, MemoryPainter painter,
        Dictionary<string, Opening> openings)
    {
        var (arrive, others) = (screen.InSameWindow.First(), screen.InSameWindow.Skip(1));
        var (script, fresh, left) = (new Script(host, [arrive, RestAtHome, .. others]), new List<Opening>(), 0);
        script.Step();
        for (var frame = 0; !script.IsOver || left > 0; frame++, script.Step())
        {
            var start = ProcessorTime.OfThread();
            host.Step();
            var (work, wait) = ((ProcessorTime.OfThread() - start).TotalMilliseconds, 0d);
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
                wait = painter.Waited.TotalMilliseconds;
            }
            foreach (var opening in fresh)
            {
                opening.Work = Math.Max(opening.Work, work);
                opening.Wait = Math.Max(opening.Wait, wait);
            }
            if (left > 0 && --left == 0) fresh.Clear();
        }
    }
}
