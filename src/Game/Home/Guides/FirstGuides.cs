using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>Sends a new player to the list of tasks: at first, and again with the first level's wages.</summary>
public sealed class FirstGuides : IHomeFeature
{
    private const int SecondTaskCoins = 100;

    public static bool CanShowThirstChapterTaskClickGuide
    {
        get => GameEntry.Setting.GetBool(nameof(CanShowThirstChapterTaskClickGuide), true);
        set => GameEntry.Setting.SetBool(nameof(CanShowThirstChapterTaskClickGuide), value);
    }

    private static UserProxy Player => ProxyManager.userProxy;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.TaskGuide, () =>
        {
            if (home.Hub.BottomMainPanel.Child("TaskBtn") is not { ActiveInTree: true }) return;
            if (IsDue(TastBtnClick)) NewPlayerGuideUI.ShowTaskGuide1();
            else if (IsDue(TaskBtnClick2) && Player.Model.CoinCount >= SecondTaskCoins)
                NewPlayerGuideUI.ShowTaskGuide2();
        });
        home.Popups.Add(HomeStep.RoomEndsGuide, () =>
        {
            if (Player.GetCurrentDRCharacter() is { IsHuman: 0 })
                NewPlayerGuideUI.CloseGuide(Completed, Dimen1, Dimen2);
        });
    }

    private static bool IsDue(int status) => Player.CheckNewUserGuideStatus(status, Dimen1, Dimen2);
}
