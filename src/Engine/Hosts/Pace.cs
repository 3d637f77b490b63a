namespace Engine;

/// <summary>
/// Decides how many frames a second are worth making: fewer while nobody acts and only idle motion runs.
/// </summary>
public sealed class Pace(App app)
{
    private const double Resting = 30, Dozing = 20, Unfocused = 12;
    private const double AfterInput = 3, AfterMotion = .25, DozesAfter = 20;

    private double lastInput, lastMotion;
    private bool covered, cut;

    public bool Focused { get; set; } = true;

    /// <summary>The seconds of a frame that may go to work which could also wait for the next.</summary>
    public double SpareTime { get; set; } = .008;

    /// <summary>The most frames a second; none while the display sets the pace.</summary>
    public double? Limit
    {
        get
        {
            if (Now < lastInput + AfterInput) return null;
            if (Now < lastMotion + AfterMotion) return IsAway ? Resting : null;
            if (!Focused) return Unfocused;
            return IsAway ? Dozing : Resting;
        }
    }

    /// <summary>How long the player has done nothing, also while the machine slept.</summary>
    public TimeSpan Idle => TimeSpan.FromSeconds(Now - lastInput);

    /// <summary>Then even motion with an end is mostly idle: a button that wiggles now and then.</summary>
    internal bool IsAway => !Focused || Now > lastInput + DozesAfter;

    private double Now => app.Clock.Uptime.TotalSeconds;

    /// <summary>
    /// Something moves in this frame that the player follows. Tweens that have an end say so themselves.
    /// </summary>
    public void Stir() => lastMotion = Now;

    /// <summary>The screen is covered in this frame, so nobody would see the game stop for a moment.</summary>
    public void NoteCovered() => covered = true;

    /// <summary>The whole screen changes in this frame, and one that comes late soon after it is hardly seen.</summary>
    public void NoteCut() => cut = true;

    internal bool TakeCovered() => Take(ref covered);

    internal bool TakeCut() => Take(ref cut);

    private static bool Take(ref bool note)
    {
        var was = note;
        note = false;
        return was;
    }

    internal void NoteInput() => lastInput = Now;
}
