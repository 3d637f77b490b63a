/*
 * Measures the average time to step and draw one frame while a page scrolls. Prepare starts a game
 * in the subclass's situation, plays its acts to open a form, and only then asks FindPage for the
 * scroll view in it. Run moves that view over its range in 60 frames, and Time divides by as many.
 */
using SkiaSharp;

namespace Tools;

/// <summary>A frame of a page while it scrolls from end to end, beside the busy screen.</summary>
internal abstract class ScrollingPage(string situation, string acts) : Benchmark
{
    private const int Frames = 60;

    private readonly SKSurface surface =
        SKSurface.Create(new SKImageInfo(750, 1624, SKColorType.Rgba8888, SKAlphaType.Premul));
    private GameHost game = null!;
    private MemoryPainter painter = null!;
    private ScrollView page = null!;

    public override int Rounds => 3;

    public override Benchmark Against => new BusyScreen();

    public override void Prepare()
    {
        game = new GameHost(situation).GoHome();
        game.Play(acts);
        painter = new MemoryPainter(game.App);
        page = FindPage();
        // One whole scroll beforehand, so that work done only at first sight doesn't fall into
        // later runs.
        Run();
    }

    public override void Run()
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            // Dividing by 59 makes frame 0 give 0 and frame 59 give exactly 1; the f prevents an
            // integer division.
            page.VerticalPosition = frame / (Frames - 1f);
            game.Host.Step();
            painter.Draw(surface);
        }
    }

    public override double Time() => base.Time() / Frames;

    public override void CleanUp()
    {
        // The painter goes before the game whose App it was given.
        painter.Dispose();
        game.Dispose();
        surface.Dispose();
    }

    /// <summary>In the form that the acts have opened.</summary>
    protected abstract ScrollView FindPage();
}

internal sealed class TownMapScreen() : ScrollingPage("town", "open TownletDialog, wait 3")
{
    public override string About => "draws a frame of the town with its traffic, while it scrolls from end to end";

    protected override ScrollView FindPage() =>
        GameEntry.UI.GetForms<TownletDialog>().Single().Panel.nevigation.scrollRect!;
}

internal sealed class MallBuilding()
    : ScrollingPage("mall-done, residents 401 402 403 404 405 406 407 408", "tap DodOvavBtn, wait 3, mall-crowd 60")
{
    public override string About => "draws a frame of the whole mall with its street, while it scrolls from end to end";

    protected override ScrollView FindPage() => GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.Scroll;
}
