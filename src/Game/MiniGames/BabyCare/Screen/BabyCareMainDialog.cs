namespace LumoGame;

public sealed class BabyCareMainDialog : PanelDialog<BabyCareMainPanel>
{
    /// <summary>Past the time no hammer may be wasted, so a finger helps.</summary>
    public static void Open(bool isEnQueue = true)
    {
        if (GameEntry.UI.HasUIForm(UIFormType.BabyCareMainDialog)) return;
        var hasFinger = BabyCareManager.Instance is { IsOverTime: true, HasLastChance: true };
        var data = new BabyCareMainPanel.BabyCareMainPanelData(hasFinger);
        GameEntry.UI.OpenUIForm(UIFormType.BabyCareMainDialog, data, isEnQueue: isEnQueue);
    }
}
