namespace Engine;

internal enum WaitKind : byte { Frame, FrameEnd, Seconds, RealSeconds, Until, Routine, Tween, Task }

/// <summary>What a routine yields: when it wants to go on.</summary>
public readonly struct Wait
{
    /// <summary>The share of a frame by which summed times may be off.</summary>
    private const float Rounding = .01f;

    internal readonly WaitKind Kind;
    internal readonly float Time;
    internal readonly object? What;

    private Wait(WaitKind kind, float time = 0, object? what = null)
    {
        Kind = kind;
        Time = time;
        What = what;
    }

    public static Wait Frame => default;

    /// <summary>After everything of this frame is drawn.</summary>
    public static Wait FrameEnd => new(WaitKind.FrameEnd);

    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>As long as so many frames of a rule take, whatever the display's pace.</summary>
    public static Wait Frames(int count) => count <= 1 ? Frame : RealSeconds((count - Rounding) * Clock.CountedFrame);

    /// <summary>Until the condition holds; it is first asked in the next frame.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, 0, condition);

    public static Wait While(Func<bool> condition) => new(WaitKind.Until, 0, () => !condition());

    /// <summary>Until the routine has ended; none counts as ended.</summary>
    public static implicit operator Wait(Routine? routine) => new(WaitKind.Routine, 0, routine);

    /// <summary>Until work beside the game has ended, well or badly.</summary>
    public static implicit operator Wait(Task task) => new(WaitKind.Task, 0, task);

    /// <summary>Until the tween has ended or was killed.</summary>
    public static implicit operator Wait(Tween? tween) => new(WaitKind.Tween, 0, tween);
}
