namespace LumoGame;

/// <summary>Frees what nobody refers to any more, then tells.</summary>
[StandsReady]
public sealed class GCHelper : Component
{
    private Action? callback;

    public void UnloadUnusedAssets(Action? callback)
    {
        this.callback = callback;
        GC.Collect();
    }

    protected override void OnUpdate()
    {
        var done = callback;
        callback = null;
        done?.Invoke();
        Destroy();
    }
}
