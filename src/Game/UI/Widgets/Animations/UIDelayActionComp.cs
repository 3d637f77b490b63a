namespace LumoGame;

/// <summary>Something that happens a while after an element has come.</summary>
[StandsReady]
public sealed class UIDelayEvent : ISettingGroup
{
    public Listeners EventAction { get; } = new();

    public float DelayTime;

    /// <summary>Nothing happens if the element is hidden by then.</summary>
    public bool CancelInNotActive = true;
}

/// <summary>Tells some listeners a while after its first start, and others each time it is shown.</summary>
[StandsReady]
public sealed class UIDelayActionComp : Component
{
    public List<UIDelayEvent> StartEvents = [], OnEnableEvents = [];

    public void ForceRefreshUI() => Node.RebuildLayout();

    protected override void OnStarted() => Await(StartEvents);

    protected override void OnEnabled() => Await(OnEnableEvents);

    private void Await(List<UIDelayEvent> events)
    {
        foreach (var one in events)
            After(one.DelayTime, () =>
            {
                if (!one.CancelInNotActive || Node.ActiveInTree) one.EventAction.Tell();
            });
    }
}
