/*
 * Checks which events the input manager raises for presses and moves, and in what order. The
 * constructor subscribes to them and writes each one as a word into told, which the tests compare
 * as a whole.
 */
namespace Game.Tests;

public sealed class InputTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly List<string> told = [];

    public InputTests()
    {
        var input = InputManager.Instance;
        input.mouseDown += () => told.Add("down");
        input.doubleClick += () => told.Add("double");
        input.mouseDragStart += () => told.Add("start");
        input.mouseDrag += way => told.Add($"drag {way.X:0}");
        input.mouseSlide += way => told.Add($"slide {way.X:0}");
        input.mouseUp += () => told.Add("up");
        host.Run(1);
    }

    // Two pixels make one unit.
    private static Vector2 At(float x) => new(2 * x, 400);

    /// <summary>
    /// The pause comes before the tap, so after is the time since the previous press.
    /// </summary>
    private void Press(float x, float after)
    {
        host.Run(after);
        host.Tap(At(x));
    }

    [Fact]
    public void A_third_quick_press_begins_anew()
    {
        Press(100, 1);
        Press(110, .2f);
        Press(110, .1f);
        Assert.Equal(["down", "up", "double", "up", "down", "up"], told);
    }

    [Theory]
    [InlineData(0, "down start drag 60 slide 1 up")]
    [InlineData(.5f, "down up")]
    public void Only_a_quick_move_drags(float wait, string expected)
    {
        host.App.Input.Press(At(100));
        host.Run(.02f + wait);
        host.App.Input.Move(At(160));
        // One step per change lets the manager see them one at a time. The first move only raises
        // start, the second gives drag 60 (220 - 160), and the slide reports 1 rather than the 120
        // units covered.
        host.Step();
        host.App.Input.Move(At(220));
        host.Step();
        host.App.Input.Release(At(220));
        host.Step();
        Assert.Equal(expected, string.Join(' ', told));
    }

    public void Dispose() => host.Dispose();
}
