/*
 * Opens the mall's dialog, or the coming-soon dialog while the mall is not enabled. Both public
 * entries share one method and differ in whether the dialog is told to open merging directly.
 */
namespace LumoGame;

public sealed partial class DodOvavManager
{
    public const string HomeEntryGuideKey = "DodOvav.HomeEntry";

    public void OpenDodOvavEntry() => OpenDodOvavEntry(openMergeDirectly: false);

    public bool OpenDodOvavMergeEntry() => OpenDodOvavEntry(openMergeDirectly: true);

    private bool OpenDodOvavEntry(bool openMergeDirectly)
    {
        if (!IsEnable)
        {
            GameEntry.UI.OpenUIForm(UIFormType.DodOvavComingSoonDialog);
            return false;
        }
        TryRecordDodOvavEntered();
        var serialId = GameEntry.UI.OpenUIForm(UIFormType.DodOvavDialog,
            openMergeDirectly ? new DodOvavDialog.Data(OpenMergeDirectly: true) : null);
        if (!IsNewPlayerGuideCompleted) NewPlayerGuideUI.CloseCustomGuide(HomeEntryGuideKey);
        // Without a serial id no form was opened: nothing is tracked, and the caller gets false.
        if (openMergeDirectly && serialId is { } id) DirectMergeEntry.Track(id);
        return serialId is not null;
    }
}
