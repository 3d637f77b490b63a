namespace LumoGame;

/// <summary>Shows what events change. It hears of them while it is enabled, and refreshes each time it is.</summary>
public abstract class EventView(params int[] changedBy) : Component
{
    public abstract void Refresh();

    protected virtual void OnShown() => Refresh();

    protected override void OnEnabled()
    {
        foreach (var id in changedBy) EventManager.Instance.AddEventListener(id, OnChange);
        OnShown();
    }

    protected override void OnDisabled()
    {
        foreach (var id in changedBy) EventManager.Instance.RemoveEventListener(id, OnChange);
    }

    private void OnChange(object?[]? _) => Refresh();
}
