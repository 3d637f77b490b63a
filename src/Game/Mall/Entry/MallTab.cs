/*
 * Opens and closes the mall as a tab of the hub, and adjusts the mall's sound and the home button
 * whenever the bar changes.
 */
namespace LumoGame;

public sealed class MallTab() : HubTab(MainPageUI.BottomIconIndex.DodOvav, UIFormType.DodOvavDialog)
{
    private bool chosen;

    public override void Open() => DodOvavManager.Instance.OpenDodOvavEntry();

    public override void Close()
    {
        DodOvavDialog.PrepareForMainBottomSwitch();
        base.Close();
        GameEntry.UI.CloseUIForm(UIFormType.DodOvavComingSoonDialog);
        GameEntry.UI.CloseUIForm(UIFormType.DodOvavCollectionDialog);
        MergeMainDialog.CloseForMainBottomSwitch();
    }

    public override void OnBarChanged(HubTabs bar)
    {
        // The flag flips only when this tab is entered or left, so other bar changes don't repeat
        // the sound call.
        if (chosen != (bar.Current == Index))
            DodOvavSound.SetMallTabActive(chosen = !chosen, DodOvavManager.Instance.IsEnable);
        // The home button may not exist, and then there is nothing to refresh.
        if (DodOvavEntry.Instance is not { } entry) return;
        if (!bar.IsHomeActive)
        {
            entry.HideMergeTips();
            return;
        }
        entry.RefreshGiftBoxRedHint();
        entry.RefreshMergeTips();
    }
}
