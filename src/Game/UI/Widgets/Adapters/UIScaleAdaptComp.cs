namespace LumoGame;

/// <summary>
/// A scale that follows the screen's shape: one for tall screens, one for wide ones, a curve between.
/// </summary>
[StandsReady]
public class UIScaleAdaptCompSetting : ISettingGroup
{
    /// <summary>The tall and the wide reference screen.</summary>
    public Vector2 sourceScreenRatio = new(375, 812), maxScreenRatio = new(2048, 2732);

    public float smallerScale = 1, biggerScale = .87f;

    /// <summary>From 0 at the tall screen to 1 at the wide one.</summary>
    public Curve scaleCurve = Curve.Line(0, 1);

    public float baseScaleRate = 1, scaleRateOffset = .14f, scaleCurveRate = -1;

    public virtual float GetScaleValue(Node target)
    {
        var (ratio, tall, wide) = (ScreenRatioUtils.GetScreenRatio(), sourceScreenRatio.X / sourceScreenRatio.Y,
            maxScreenRatio.X / maxScreenRatio.Y);
        if (ratio < tall) return smallerScale;
        if (ratio > wide) return biggerScale;
        return baseScaleRate + scaleCurveRate * scaleCurve.At((ratio - tall) / (wide - tall)) * scaleRateOffset;
    }
}

/// <summary>Scales its node, or another one, to the screen's shape.</summary>
[StandsReady]
public class UIScaleAdaptComp : ScreenFitter
{
    public Node? Target;
    public UIScaleAdaptCompSetting Setting = new();
    public bool MatchOnEnable = true;

    public void Match()
    {
        var target = Target.OrNone() ?? Node;
        target.Scale = Setting.GetScaleValue(target);
    }

    public override void Fit()
    {
        if (MatchOnEnable) Match();
    }
}

/// <summary>The same under the name that the town map asks for.</summary>
[StandsReady]
public sealed class UICureScaleComp : UIScaleAdaptComp;

/// <summary>The same for the mall.</summary>
[StandsReady]
public sealed class DodOvavUICureScaleComp : UIScaleAdaptComp;
