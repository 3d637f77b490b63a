namespace LumoGame;

/// <summary>
/// The one door from the town's rules to its screens. Each call does nothing where its screen is not open.
/// </summary>
internal static class TownScreens
{
    private const float ChestShowTime = 1.8f;

    public static void BoardChanged()
    {
        TownletTaskPanel.TryRefresh();
        UIManager.RefreshTownletEntry();
    }

    public static void TasksChanged()
    {
        TownletPanel.TryUpdateNPC();
        BoardChanged();
    }

    public static void TaskReplaced(TownletTaskData old, TownletTaskData next)
    {
        TownletPanel.TryShowNpcChange(old, next, false);
        BoardChanged();
    }

    public static void LeaveTown()
    {
        GameEntry.UI.CloseUIForm(UIFormType.TownletTaskDialog);
        GameEntry.UI.CloseUIForm(UIFormType.TownletNpcTalkDialog);
        GameEntry.UI.CloseUIForm(UIFormType.TownletDialog);
    }

    public static void ShowProgress(TownletTaskData before, int amount)
    {
        // A win that is booked at the next start has no scene to be shown in.
        if (UIManager.TryGetMainPageUI(out _)) TrailPlayUI.Instance.ShowTaskItemProcess(before, amount);
    }

    public static void ShowChest(List<RewardItem> rewards)
    {
        TownletTaskPanel.TryRefresh();
        if (!UIManager.CheckHasUIForm(UIFormType.TownletDialog)) return;
        UIManager.BlockUser(ChestShowTime,
            () => DecorationManager.Instance.CheckShowPackReward(rewards, 0, TownletPanel.TryShowTaskChange));
        TownletPanel.TryShwoReward(rewards, null);
    }
}
