/*
 * Counts updates and, once more than half a second of real time has passed, writes the mean rate
 * into the Label and begins the next count.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>Writes the frames of a second into the label beside it.</summary>
public sealed class Fps : Component
{
    private const float f_UpdateInterval = .5f;

    private static readonly Color Slow = new(1, .92157f, .01569f), VerySlow = new(1, 0, 0);

    private static readonly PerGame<Node?> overlay = new();

    private double f_LastInterval;
    private int i_Frames;

    /// <summary>Whether one stands over everything.</summary>
    public static bool IsShown
    {
        get => overlay.Value.Alive();
        set
        {
            // The standing overlay goes first, so setting true twice still leaves one.
            if (overlay.Value.Alive()) overlay.Value.Destroy();
            overlay.Value = value ? App.Current.Templates.Make("console/FrameInfo", null) : null;
        }
    }

    protected override void OnStarted() => f_LastInterval = Node.App.Clock.RealNow;

    protected override void OnUpdate()
    {
        i_Frames++;
        var (now, passed) = (Node.App.Clock.RealNow, Node.App.Clock.RealNow - f_LastInterval);
        // Without a label neither the count nor the start time is reset, so both keep growing
        // together.
        if (passed <= f_UpdateInterval || Get<Label>() is not { } label) return;
        var rate = i_Frames / passed;
        i_Frames = 0;
        f_LastInterval = now;
        label.Text = "FPS:" + rate.ToString("0.00", CultureInfo.InvariantCulture);
        // Exactly 30 is already Slow, and exactly 15 VerySlow.
        label.Color = rate > 30 ? Color.White : rate > 15 ? Slow : VerySlow;
    }
}
