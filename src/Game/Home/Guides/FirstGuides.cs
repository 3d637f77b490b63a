using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>
/// Leads a new player to her first task, to the first level, and with its wages to the second task. Where she stands is
/// worked out from what she has done, so that a lesson which was cut short begins anew.
/// </summary>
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
            if (home.Hub.BottomMainPanel.Child("TaskBtn") is { ActiveInTree: true }) ShowNext();
        });
        home.Popups.Add(HomeStep.RoomEndsGuide, () =>
        {
            if (Player.GetCurrentDRCharacter() is { IsHuman: 0 })
                NewPlayerGuideUI.CloseGuide(Completed, Dimen1, Dimen2);
        });
    }

    public static void ShowNext()
    {
        var reached = Player.Model.newUserGuideStatus % Dimen2;
        if (reached >= Completed) return;
        var next = StepAfter(reached);
        Player.SetNewUserGuideStatus(Player.Model.newUserGuideStatus - reached + next);
        if (next == TastBtnClick) NewPlayerGuideUI.ShowTaskGuide1();
        else if (next == MatchGameEntry1) NewPlayerGuideUI.ShowThreeMatchGuide1();
        else if (next == TaskBtnClick2 && Player.Model.CoinCount >= SecondTaskCoins) NewPlayerGuideUI.ShowTaskGuide2();
    }

    private static int StepAfter(int reached)
    {
        var tasksDone = StoryLineManager.Instance.IsFirstChapter() ? Player.Model.FinishTaskIDs.Count : int.MaxValue;
        if (tasksDone == 0) return TastBtnClick;
        // A level that was lost has taught its button too.
        if (reached <= MatchGameEntry2 && PuzzleMatchManager.CurrentLevel == 1) return MatchGameEntry1;
        return tasksDone == 1 ? TaskBtnClick2 : Completed;
    }
}
