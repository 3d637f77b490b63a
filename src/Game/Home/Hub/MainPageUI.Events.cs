namespace LumoGame;

/// <summary>A button of an event or offer in one of the hub's columns. It decides itself whether it is shown.</summary>
public interface IHomeEntry
{
    void Refresh(bool fromWin);
}

public partial class MainPageUI
{
    /// <summary>The rewards of a won level begin to be handed out.</summary>
    public void BlackToMain()
    {
        WeeklyCompetitionManager.Instance.TrySetRedHint();
        if (HomeBg.Instance is { } home) home.Cheer();
    }

    public void BlackToMainWhenGameFail() => RefreshEntries(fromWin: false);

    public void UpdateHomeBtns(bool fromWin = false)
    {
        UpdateLevelButton();
        RefreshEntries(fromWin);
    }

    public void CheckUpdateActsData()
    {
        FBAndPBManager.Instance.CheckAndSwitchActivity();
        ActivityLoopManager.Instance.OnShowMainUI();
    }

    private void OpenEvents()
    {
        EndlessTreasureManager.Instance.Init();
        AddEventListener(Constant.Event.FantasyPassInfoUpdate, _ => AmorelSeasonManager.Instance.CheckActivityEndAndStart());
        AddEventListener(Constant.Event.UIMainButtonRefresh, _ => RefreshEntries(fromWin: false));
        AddEventListener(Constant.Event.GetCommonBootServerData, _ => RefreshEntries(fromWin: false));
    }

    private void RefreshEntries(bool fromWin)
    {
        foreach (var entry in Node.FindAll<IHomeEntry>(withHidden: true)) entry.Refresh(fromWin);
    }
}
