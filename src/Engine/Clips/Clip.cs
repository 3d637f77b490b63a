namespace Engine;

/// <summary>A named moment inside a clip or a figure's animation; written "seconds name".</summary>
public readonly record struct Marker(float Time, string Name)
{
    public static Marker Parse(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var time, var name]
        ? new Marker(LayoutValues.Float(time), name)
        : throw new FormatException($"\"{text}\" is not seconds and a name");
}

/// <summary>Holds while one of an animator's integers has a value; written "Status=1".</summary>
public readonly record struct ClipCondition(string Integer, int Value)
{
    public static ClipCondition Parse(string text) =>
        text.Split('=', StringSplitOptions.TrimEntries) is [var name, var value]
        ? new ClipCondition(name, (int)LayoutValues.Float(value))
        : throw new FormatException($"\"{text}\" is not name=number");
}

/// <summary>One named motion of an <see cref="Animator"/>.</summary>
public sealed class Clip : ISettingGroup
{
    public string Name = "";

    /// <summary>The trigger that starts it, where that is not its name.</summary>
    public string? Trigger;

    /// <summary>All must hold. A clip with conditions and no trigger starts as soon as they do.</summary>
    public ClipCondition[] When = [];

    public bool Loop;

    /// <summary>The clip that follows; without one the last pose stays.</summary>
    public string? Next;

    /// <summary>Makes it longer than its last key and event.</summary>
    public float Seconds;

    public ClipTrack[] Tracks = [];

    public Marker[] Events = [];

    public float Length
    {
        get
        {
            var length = Seconds;
            foreach (var track in Tracks) length = MathF.Max(length, track.Length);
            foreach (var marker in Events) length = MathF.Max(length, marker.Time);
            return length;
        }
    }
}
