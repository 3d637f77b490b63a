namespace Merge;

/// <summary>How new things fly onto the board; a layout may set other values.</summary>
public sealed class MergeExternalSpawnAnimationSettings : ISettingGroup
{
    /// <summary>How large a thing is when it leaves, at its largest, and when it lands.</summary>
    public float SpawnScale = .8f, PeakScale = 1.7f, NormalScale = 1;

    /// <summary>It is largest at this share of its path.</summary>
    public float PeakScalePathRatio = .75f;

    public float FlightDuration = .5f;

    /// <summary>It lands at this share of the straight way, and glides on from there.</summary>
    public float LandingRatio = .9f;

    /// <summary>Where the curve is pulled, as shares of the way to the landing.</summary>
    public float ControlPoint1Ratio = .3f, ControlPoint2Ratio = .7f;

    /// <summary>How far it swings out, in cells.</summary>
    public float CurveOffsetCellRatio = .25f;

    /// <summary>Beyond so many rows it swings less, but never less than the smallest factor.</summary>
    public float CurveReferenceRows = 3, MinCurveFactor = .55f;

    /// <summary>The second pull leans back by this share of the swing.</summary>
    public float ControlPoint2Correction = .1f;

    public float GlideDelay, GlideDuration = .25f;

    public bool IsValid =>
        SpawnScale >= 0 && PeakScale > 0 && NormalScale > 0 && PeakScalePathRatio is > 0 and < 1 && FlightDuration > 0
        && GlideDelay >= 0 && GlideDuration > 0 && LandingRatio is > 0 and <= 1 && CurveReferenceRows > 0;
}
