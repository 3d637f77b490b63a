/*
 * Fills the mall's tab with a preview of the locked reception, its keeper and the level that opens
 * the mall, and gives way to the real mall dialog as soon as DodOvavManager is enabled.
 */
namespace LumoGame;

/// <summary>The page behind the mall's tab until the mall opens. The hub closes it.</summary>
public sealed class DodOvavComingSoonDialog : PanelDialog<DodOvavComingSoonPanel>, IHubPage
{
    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.DodOvav;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (!DodOvavManager.Instance.IsEnable) return;
        // This page closes first, then the mall's dialog is queued, so the two do not share the
        // tab.
        Close(ignoreFade: true);
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavDialog, null, isEnQueue: true);
    }
}

public sealed class DodOvavComingSoonPanel : DialogPanel
{
    private const string TextUnlock = "31418";

    public DodOvavFloor Store = null!;
    public Figure Person = null!;
    public Label Txt_Unlock = null!;

    public override void OnOpen(object? userData)
    {
        DodOvavSound.Play(DodOvavSound.ComingSoonHelp);
        Txt_Unlock.Text = TextUnlock.ToLocalizedString(DodOvavManager.UnlockLevel);
        if (GameEntry.DataTable.Row<DRDodOvavFloor>(DodOvavManager.ReceptionFloorId) is { } reception)
            Store.Open(reception, DodOvavFloorState.Locked, DodOvavManager.DefaultProgress);
        // A reception without a keeper passes an empty name, not null.
        MallFigures.Show(Person, MallFigures.KeeperOf(DodOvavManager.ReceptionFloorId)?.Avatar ?? "");
    }
}
