namespace Engine;

file static class Smooth
{
    /// <summary>
    /// The keys around a moment and the eased share of the way between them; before and after, all is still.
    /// </summary>
    public static (T From, T To, float Share) Between<T>((float Time, T Value)[] keys, float time)
    {
        if (time <= keys[0].Time) return (keys[0].Value, keys[0].Value, 0);
        for (var i = 1; i < keys.Length; i++)
        {
            if (time >= keys[i].Time) continue;
            var share = (time - keys[i - 1].Time) / (keys[i].Time - keys[i - 1].Time);
            return (keys[i - 1].Value, keys[i].Value, share * share * (3 - 2 * share));
        }
        return (keys[^1].Value, keys[^1].Value, 0);
    }
}

/// <summary>The keys of one bone; they are added to its rest.</summary>
internal sealed record BoneKeys(int Bone, (float Time, BonePose Pose)[] Keys)
{
    public BonePose At(float time)
    {
        var (from, to, share) = Smooth.Between(Keys, time);
        return share == 0 ? from : BonePose.Mix(from, to, share);
    }
}

/// <summary>The states that one slot shows, each from its moment on.</summary>
internal sealed record SlotKeys(int Slot, Marker[] Keys)
{
    public string? At(float time)
    {
        for (var i = Keys.Length - 1; i >= 0; i--)
            if (Keys[i].Time <= time) return Keys[i].Name;
        return null;
    }
}

/// <summary>How much of one slot is seen over time.</summary>
internal sealed record FadeKeys(int Slot, (float Time, float Alpha)[] Keys)
{
    public float At(float time)
    {
        var (from, to, share) = Smooth.Between(Keys, time);
        return float.Lerp(from, to, share);
    }
}

/// <summary>One named motion of a figure.</summary>
public sealed record FigureAnimation(string Name, float Duration, bool Loops, IReadOnlyList<Marker> Events)
{
    internal BoneKeys[] Bones { get; init; } = [];

    internal SlotKeys[] Slots { get; init; } = [];

    internal FadeKeys[] Fades { get; init; } = [];
}
