namespace LumoGame;

/// <summary>A place, turn and scale that a layout keeps for later.</summary>
[StandsReady]
public sealed class TransformData : ISettingGroup
{
    public Vector2 localPosition, localScale = Vector2.One;

    /// <summary>The world is flat, so one angle is all.</summary>
    public float localEulerAngles;
}

[StandsReady]
public sealed class TransformDataGroup : ISettingGroup
{
    public TransformData[] Array = [];
}
