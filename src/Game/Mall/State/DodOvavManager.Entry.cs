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
        if (!IsNewPlayerGuideCompleted) NewPlayerGuideUI.CloseCustomGuide(HomeEntryGuideKey);
        if (GameEntry.UI.OpenUIForm(UIFormType.DodOvavDialog, openMergeDirectly ? new DodOvavDialog.Data(OpenMergeDirectly: true) : null) is not { } serialId)
            return false;
        if (openMergeDirectly) DirectMergeEntry.Track(serialId);
        return true;
    }
}
