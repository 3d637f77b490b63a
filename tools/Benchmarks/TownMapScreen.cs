/*
 * Measures the average time to step and draw a frame of the town's map while it scrolls. Prepare
 * opens the dialog, finds its scroll view and scrolls through once, so that first-time work stays
 * out of later runs; Run repeats that scroll over 60 frames, and Time divides by them.
 */
using SkiaSharp;

namespace Tools;

internal sealed class TownMapScreen : Benchmark
{
    private const int Frames = 60;

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(750, 1624, SKColorType.Rgba8888, SKAlphaType.Premul));
    private GameHost game = null!;
    private MemoryPainter painter = null!;
    private ScrollView map = null!;

    public override string About => "draws a frame of the town with its traffic, while it scrolls from end to end";

    public override int Rounds => 3;

    public override Benchmark Against => new BusyScreen();

    public override void Prepare()
    {
        game = new GameHost("town").GoHome();
        game.Play("open TownletDialog, wait 3");
        painter = new MemoryPainter(game.App);
        map = GameEntry.UI.GetForms<TownletDialog>().Single().Panel.nevigation.scrollRect!;
        Run();
    }

    public override void Run()
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            // Frame 0 gives 0 and frame 59 gives 59 / 59 = 1, so both ends are reached.
            map.VerticalPosition = frame / (Frames - 1f);
            game.Host.Step();
            painter.Draw(surface);
        }
    }

    public override double Time() => base.Time() / Frames;

    public override void CleanUp()
    {
        painter.Dispose();
        game.Dispose();
        surface.Dispose();
    }
}
