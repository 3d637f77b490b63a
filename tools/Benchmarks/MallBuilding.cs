/*
 * Times a drawn frame while the finished, crowded mall scrolls. Prepare opens the mall through
 * played acts, takes the scroll view from the open dialog, and makes one untimed ride. Each Run
 * goes the whole way again from the start.
 */
using SkiaSharp;

namespace Tools;

internal sealed class MallBuilding : Benchmark
{
    private const int Frames = 60;

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(750, 1624, SKColorType.Rgba8888, SKAlphaType.Premul));
    private GameHost game = null!;
    private MemoryPainter painter = null!;
    private ScrollView building = null!;

    public override string About => "draws a frame of the whole mall with its street, while it scrolls from end to end";

    public override int Rounds => 3;

    public override Benchmark Against => new BusyScreen();

    public override void Prepare()
    {
        game = new GameHost("mall-done, residents 401 402 403 404 405 406 407 408").GoHome();
        game.Play("tap DodOvavBtn, wait 3, mall-crowd 60");
        painter = new MemoryPainter(game.App);
        // Single throws unless exactly one such dialog is open, so the acts above must have opened
        // it by now.
        building = GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.Scroll;
        Run();
    }

    public override void Run()
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            // Goes from 0 in the first frame to 59 / 59 = 1 in the last; the float divisor avoids
            // whole-number division.
            building.VerticalPosition = frame / (Frames - 1f);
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
