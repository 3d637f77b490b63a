namespace LumoGame;

/// <summary>A floor that can be begun, with its keeper before it.</summary>
public abstract class FloorOfferDialog : BaseDialog
{
    public DodOvavFloor Store = null!;
    public Figure Keeper = null!;
    public Button Btn_Go = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Go.Clicked.Add(OnClickGo);
    }

    /// <summary>Without a floor there is nothing to offer, and the dialog closes.</summary>
    protected void Show(DRDodOvavFloor? floor, DodOvavFloorState state, int progress = DodOvavManager.DefaultProgress)
    {
        if (floor is null)
        {
            Close(ignoreFade: true);
            return;
        }
        Store.Open(floor, state, progress);
        MallFigures.Show(Keeper, MallFigures.KeeperOf(floor.Id)?.Avatar ?? "");
    }

    protected abstract void OnClickGo();
}
