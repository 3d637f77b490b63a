namespace LumoGame;

/// <summary>All stores were finished, and there is another one.</summary>
public sealed class DodOvavNewStorePreviewDialog : FloorOfferDialog
{
    private DialogData? data;

    /// <param name="OnGo">Called with the floor's id when the dialog has closed.</param>
    public sealed record DialogData(DRDodOvavFloor Floor, Action<int>? OnGo);

    protected override void OnOpen(object? userData)
    {
        data = userData as DialogData;
        base.OnOpen(userData);
        Show(data?.Floor, DodOvavFloorState.Collecting, DodOvavManager.DefaultProgress + 1);
        MallFigures.Cheer(Keeper);
    }

    protected override void OnClickGo() => OnCloseButton();

    protected override void OnCloseButton()
    {
        var closed = data;
        data = null;
        Close(ignoreFade: true);
        closed?.OnGo?.Invoke(closed.Floor.Id);
    }
}
