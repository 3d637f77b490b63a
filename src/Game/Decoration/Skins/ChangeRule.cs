namespace LumoGame;

/// <summary>How a change comes to its end.</summary>
internal enum Course
{
    /// <summary>It shows, and waits to be confirmed.</summary>
    Tried,

    AtOnce,

    /// <summary>With the end of the task's animation.</summary>
    Animated,

    /// <summary>With the end of its script; the animation plays beside it.</summary>
    Scripted,

    /// <summary>Its first step sees to everything.</summary>
    Own,
}

/// <summary>The sparks at the end of a care task.</summary>
[Flags]
internal enum Flourish { None = 0, Bling = 1, Ding = 2, Hair = 4, Eyes = 8, Lips = 16, Neck = 32, Body = 64 }

/// <summary>What some kinds of task do to a figure: at their start, while they run, and at their end.</summary>
internal sealed record ChangeRule(SkinKind[] Kinds, Course Course, Action<SkinChange>? First = null)
{
    public Action<SkinChange>? Last { get; init; }

    public Func<SkinChange, IEnumerable<Wait>>? Script { get; init; }

    public CareEffect? During { get; init; }

    public Flourish Flourish { get; init; }

    public CameraViewPortType? View { get; init; }

    public bool RaisesArm { get; init; }

    public bool NeedsOpenEyes { get; init; }
}
