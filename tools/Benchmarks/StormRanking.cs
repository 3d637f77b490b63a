/*
 * Measures the storm's ranking in two ways over one base, which readies a game, a painter and the
 * surface, and whose Frame steps the game and draws it. OpenStorm builds, opens and destroys a
 * page within each Run. ScrollStorm opens the dialog once in Prepare and only scrolls it in Run,
 * so its Time divides by the frames.
 */
using SkiaSharp;

namespace Tools;

/// <summary>The target has one pixel, so that all work of a frame counts but the filling of pixels.</summary>
internal abstract class StormRanking : Benchmark
{
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1, 1));
    private MemoryPainter painter = null!;

    protected GameHost Game { get; private set; } = null!;

    public override void Prepare()
    {
        Game = new GameHost("level 40, day 3, storm 8, storm-robots 20").GoHome();
        Game.Host.Run(1);
        painter = new MemoryPainter(Game.App);
    }

    public override void CleanUp()
    {
        painter.Dispose();
        Game.Dispose();
        surface.Dispose();
    }

    protected void Frame()
    {
        Game.Host.Step();
        painter.Draw(surface);
    }

    protected static void Open() =>
        GameEntry.UI.OpenUIForm(UIFormType.StreakStormMainDialog, new StreakStormMainData());
}

internal sealed class OpenStorm : StormRanking
{
    public override string About => "makes the storm's page anew, opens its ranking of 50, and lives a frame with it";

    public override void Run()
    {
        var page = Game.App.Templates.Make("panels/StreakStormMainPanel", GameEntry.UI.InstanceRoot);
        page.Get<StreakStormMainPanel>()!.OnOpen(new StreakStormMainData());
        Frame();
        // Otherwise each Run would leave a page under InstanceRoot, and later frames would carry
        // it too.
        page.Destroy();
    }
}

internal sealed class ScrollStorm : StormRanking
{
    private const int Frames = 30;

    private ScrollView list = null!;

    public override string About => $"one of the {Frames} frames in which the storm's 50 rows fly by";

    public override void Prepare()
    {
        // Comes first, since opening the dialog and finding its list need the game that this
        // starts.
        base.Prepare();
        Open();
        Game.Host.Run(3);
        list = GameEntry.UI.GetForms<StreakStormMainDialog>().Single().Panel.Ranking.Scroll;
    }

    public override void Run()
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            // Goes from 1 down to 0: frame 0 gives 1, and frame 29 gives 1 - 29/29 = 0.
            list.VerticalPosition = 1 - frame / (Frames - 1f);
            Frame();
        }
    }

    public override double Time() => base.Time() / Frames;
}
