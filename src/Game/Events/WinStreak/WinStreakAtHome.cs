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
        // The guide goes second, or whatever waits behind it would open under the ladder.
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinDialog, isEnQueue: false);
        if (NewPlayerGuideUI.IsShowing) GameEntry.UI.CloseUIForm(UIFormType.NewUserGuideUI);
        Streak.EntranceGuideShown = true;
    }

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.WinStreakPreview, () => Streak.CheckShowPreviewDlg());
        home.Popups.Add(HomeStep.WinStreakCycle, () => Streak.CheckEndAndStart());
        home.Popups.AddOnce(HomeStep.WinStreakGuide, StreakWinManager.EntranceGuideKey,
            () => Streak.Enable && home.Hub.GetEntry(Slot) is { ActiveInTree: true },
            NewPlayerGuideUI.ShowWinStreakStartGuide);
    }
}
