namespace LumoGame;

public partial class MainPageUI
{
    public ClickMatchButton ThreeMatchBtn = null!;

    public void UpdateLevelButton() => ThreeMatchBtn.UpdateUI(PuzzleMatchManager.CurrentLevel);

    public void ClickThreeMatchBtn()
    {
        NewPlayerGuideUI.CloseGuide(NewPlayerGuideStep.MatchGameEntry1, NewPlayerGuideStep.Dimen1,
            NewPlayerGuideStep.Dimen2);
        ThreeMatchUtils.JumpTosThreeMatch(GetSourceType());
        TLog.level_entrance();
        EventManager.Instance.NotifyEvent(Constant.Event.UIMainButtonRefresh);
    }

    /// <summary>As if the player had closed a dialog or a page and pressed the level's button at once.</summary>
    public static void LeaveForLevel(Action leave)
    {
        leave();
        if (UIManager.TryGetMainPageUI(out var hub)) hub.ClickThreeMatchBtn();
    }
}
