namespace Engine;

/// <summary>The keys of one bone; they are added to its rest.</summary>
internal sealed record BoneKeys(int Bone, (float Time, BonePose Pose)[] Keys)
{
    public BonePose At(float time)
    {
        if (time <= Keys[0].Time) return Keys[0].Pose;
        for (var i = 1; i < Keys.Length; i++)
        {
            if (time >= Keys[i].Time) continue;
            var share = (time - Keys[i - 1].Time) / (Keys[i].Time - Keys[i - 1].Time);
            return BonePose.Mix(Keys[i - 1].Pose, Keys[i].Pose, share * share * (3 - 2 * share));
        }
        return Keys[^1].Pose;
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
        if (time <= Keys[0].Time) return Keys[0].Alpha;
        for (var i = 1; i < Keys.Length; i++)
        {
            if (time >= Keys[i].Time) continue;
            var share = (time - Keys[i - 1].Time) / (Keys[i].Time - Keys[i - 1].Time);
            return float.Lerp(Keys[i - 1].Alpha, Keys[i].Alpha, share * share * (3 - 2 * share));
        }
        return Keys[^1].Alpha;
    }
}

/// <summary>One named motion of a figure.</summary>
public sealed record FigureAnimation(string Name, float Duration, bool Loops, IReadOnlyList<Marker> Events)
{
    internal BoneKeys[] Bones { get; init; } = [];

    internal SlotKeys[] Slots { get; init; } = [];

    internal FadeKeys[] Fades { get; init; } = [];
}
