/*
 * Ties the win streak to the home screen: Join registers two popup steps and a one-time guide, and
 * ClickWinStreak answers a tap with the preview while wins do not count yet, or with the ladder
 * dialog afterwards.
 */
namespace LumoGame;

public sealed class WinStreakAtHome : IHomeFeature
{
    private const string Slot = "WinStreakCell";

    private static StreakWinManager Streak => StreakWinManager.Instance;

    /// <summary>What a tap on the entry does.</summary>
    public static void ClickWinStreak()
    {
        if (!Streak.Enable)
        {
            GameEntry.UI.OpenUIForm(UIFormType.StreakWinPreview);
            return;
        }
        if (NewPlayerGuideUI.IsShowing) GameEntry.UI.CloseUIForm(UIFormType.NewUserGuideUI);
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinDialog);
        Streak.EntranceGuideShown = true;
    }

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.WinStreakPreview, () => Streak.CheckShowPreviewDlg());
        home.Popups.Add(HomeStep.WinStreakCycle, () => Streak.CheckEndAndStart());
        // The cell must be active on the hub, because the guide points at it.
        home.Popups.AddOnce(HomeStep.WinStreakGuide, StreakWinManager.EntranceGuideKey,
            () => Streak.Enable && home.Hub.GetEntry(Slot) is { ActiveInTree: true },
            NewPlayerGuideUI.ShowWinStreakStartGuide);
    }
}
