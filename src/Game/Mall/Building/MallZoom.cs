namespace LumoGame;

/// <summary>How large the building is drawn: by the wheel with Ctrl, by two fingers, or by the game.</summary>
[NotBuilt]
public sealed class MallZoom : MallPart
{
    public float Scale => 1;

    public float GetDefaultViewScale() => 1;

    public float GetOverviewViewScale() => 1;

    public void GetScreenScaleProfile(out float defaultScale, out float overviewScale) => defaultScale = overviewScale = 1;

    public void ApplySystemViewScale(float scale, bool? forceOverviewView = null) { }

    public void PlayViewScaleTransition(float targetScale, bool forceOverviewView, Action? completed) => completed?.Invoke();

    public void PlayViewScaleTransition(float targetScale, bool forceOverviewView, float duration, Action? completed) => completed?.Invoke();

    public void StopViewScaleTransition() { }

    /// <summary>Ends what the player's fingers do.</summary>
    public void EndViewScaleInput(bool commitCurrentScale) { }
}
