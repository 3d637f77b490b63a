namespace LumoGame;

/// <summary>All stores were finished, and there is another one.</summary>
public sealed class DodOvavNewStorePreviewDialog : BaseDialog
{
    public DodOvavFloor Store = null!;
    public Figure Keeper = null!;
    public Button Btn_Go = null!;

    private DialogData? data;

    /// <param name="OnGo">Called with the floor's id when the dialog has closed.</param>
    public sealed record DialogData(DRDodOvavFloor Floor, Action<int>? OnGo);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Go.Clicked.Add(OnCloseButton);
    }

    protected override void OnOpen(object? userData)
    {
        data = userData as DialogData;
        base.OnOpen(userData);
        if (data is null)
        {
            Close(ignoreFade: true);
            return;
        }
        Store.Open(data.Floor, DodOvavFloorState.Collecting, DodOvavManager.DefaultProgress + 1);
        if (MallFigures.Show(Keeper, MallFigures.KeeperOf(data.Floor.Id)?.Avatar ?? "")) MallFigures.Cheer(Keeper);
    }

    protected override void OnCloseButton()
    {
        (var closed, data) = (data, null);
        Close(ignoreFade: true);
        closed?.OnGo?.Invoke(closed.Floor.Id);
    }
}
