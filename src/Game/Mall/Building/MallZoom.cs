namespace LumoGame;

/// <summary>
/// How large the building is drawn and which part of it is seen: by the wheel with Ctrl, by two fingers, or by the
/// game. It lies on the viewport, so the wheel reaches it before the scroll view.
/// </summary>
public sealed partial class MallZoom : MallPart, IPointerWheel
{
    /// <summary>Holds the scale as a share of the way from the overview to the default view.</summary>
    private const string SavedKey = "DodOvav.LastViewScaleNormalized";

    /// <summary>The bubbles over the stores keep their form until the scale is so far beyond the middle.</summary>
    private const float Middle = .5f, Hysteresis = .08f;

    private const float TransitionTime = .35f, Least = .001f;

    public float DefaultScale = .7f, OverviewScale = .5f;

    private Tween? transition;
    private float viewportHeight;

    /// <summary>Nothing was decided yet.</summary>
    private bool? showsOverview;

    public float Scale => Building.Scale;

    /// <summary>So much of the building is hidden below the view.</summary>
    public float Lift => -Building.AnchoredPosition.Y;

    public bool IsDefault => MathF.Abs(Scale - DefaultScale) < Least;

    private Node Building => Panel.Floors.Node;

    private float HighestLift => Math.Max(0, Building.Height * Scale - Node.Height);

    public float GetDefaultViewScale() => DefaultScale;

    public float GetOverviewViewScale() => OverviewScale;

    /// <summary>As the player has left it; until then from afar.</summary>
    public void InitializeViewScale()
    {
        StopViewScaleTransition();
        var saved = GameEntry.Setting.GetFloat(SavedKey, 0);
        ApplySystemViewScale(float.IsFinite(saved) ? ScaleAt(Math.Clamp(saved, 0, 1)) : OverviewScale);
    }

    public void ApplySystemViewScale(float scale, bool? forceOverviewView = null)
    {
        EndViewScaleInput(commitCurrentScale: false);
        ApplyViewScale(scale);
        CommitViewScale(forceOverviewView);
    }

    public void PlayViewScaleTransition(float targetScale, bool forceOverviewView, Action? completed) =>
        PlayViewScaleTransition(targetScale, forceOverviewView, TransitionTime, completed);

    public void PlayViewScaleTransition(float targetScale, bool forceOverviewView, float duration, Action? completed)
    {
        StopViewScaleTransition();
        EndViewScaleInput(commitCurrentScale: false);
        if (duration <= 0 || MathF.Abs(Scale - targetScale) < Least) Finish();
        else transition = Motion.Float(Scale, targetScale, duration, ApplyViewScale).Ease(Ease.OutCubic).RealTime()
            .OwnedBy(this).OnComplete(Finish);

        void Finish()
        {
            transition = null;
            ApplySystemViewScale(targetScale, forceOverviewView);
            completed?.Invoke();
        }
    }

    public void StopViewScaleTransition()
    {
        transition?.Kill();
        transition = null;
    }

    /// <summary>Chosen by the player, and remembered.</summary>
    public void SetViewScale(float scale)
    {
        StopViewScaleTransition();
        ApplySystemViewScale(scale);
        SaveViewScale();
    }

    /// <summary>As near as it goes, at the floor that is being built.</summary>
    public void SetDefaultView()
    {
        SetViewScale(DefaultScale);
        Panel.Floors.FocusCollectingFloor();
    }

    public void SetOverviewView() => SetViewScale(GetOverviewViewScale());

    /// <summary>
    /// Brings the middle of something in the building to the middle of the view, as far as the building reaches.
    /// </summary>
    public void Centre(Node thing)
    {
        Panel.Scroll.StopMotion();
        Show(thing.BoundsIn(Building).Center.Y, Node.Height / 2);
        Panel.ViewChanged();
    }

    /// <summary>The same as a motion.</summary>
    public Tween GlideTo(Node thing, float seconds) => Motion.Shape(seconds, () =>
    {
        var (from, to) = (HeightAt(Node.Height / 2), thing.BoundsIn(Building).Center.Y);
        return share => Show(float.Lerp(from, to, share), Node.Height / 2);
    }).Ease(Ease.OutCubic).RealTime().OwnedBy(this);

    public override void Stop()
    {
        StopViewScaleTransition();
        EndViewScaleInput(commitCurrentScale: true);
    }

    // Another shape of the window shows the same part of the building.
    protected override void OnRectChanged()
    {
        var hidden = Building.Height * Scale - viewportHeight;
        var share = hidden > 0 ? Lift / hidden : 0;
        viewportHeight = Node.Height;
        Building.AnchoredPosition = new Vector2(0, -share * HighestLift);
    }

    /// <summary>Scales around the middle of the view.</summary>
    private void ApplyViewScale(float scale) => ApplyViewScale(scale, HeightAt(Node.Height / 2), Node.Height / 2);

    /// <summary>A height of the building stays at a height of the view.</summary>
    private void ApplyViewScale(float scale, float height, float at)
    {
        Building.Scale = Math.Clamp(scale, OverviewScale, DefaultScale);
        Show(height, at);
        var growth = DefaultScale / Scale;
        foreach (var floor in Panel.Floors.All) floor.RefreshProductionViewScale(growth);
        Panel.MergeEntryGuide.RefreshMergeEntryGuideScale(Scale, DefaultScale);
    }

    private float HeightAt(float viewHeight) => (viewHeight + Lift) / Scale;

    private void Show(float height, float at) =>
        Building.AnchoredPosition = new Vector2(0, -Math.Clamp(height * Scale - at, 0, HighestLift));

    private void CommitViewScale(bool? forceOverviewView = null)
    {
        var overview = forceOverviewView ?? ResolveOverviewView();
        showsOverview = overview;
        foreach (var floor in Panel.Floors.All) floor.RefreshProductionViewMode(overview);
        Panel.Scroll.StopMotion();
        Panel.Floors.RefreshCloudBoundary();
        Panel.CarController.RefreshVisibleBounds();
        Panel.ViewChanged();
    }

    private bool ResolveOverviewView() => showsOverview switch
    {
        null => Share < Middle - Least,
        true => Share < Middle + Hysteresis,
        false => Share <= Middle - Hysteresis,
    };

    private float Share => (Scale - OverviewScale) / (DefaultScale - OverviewScale);

    private float ScaleAt(float share) => float.Lerp(OverviewScale, DefaultScale, share);

    private void SaveViewScale() => GameEntry.Setting.SetFloat(SavedKey, Share);
}
