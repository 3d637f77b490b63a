namespace LumoGame;

/// <summary>The town's map. These calls do nothing while it is not open.</summary>
[NotBuilt]
public sealed class TownletPanel : Component
{
    public static void TryUpdateNPC() { }

    public static void TryUpdateUI() { }

    public static void TryShowNpcChange(TownletTaskData? oldTask, TownletTaskData? newTask, bool finished) { }

    public static void TryShowNpcTalk(TownletTaskData task, Action? closeAction) { }

    public static void TryShowTaskChange() { }

    public static void TryShwoReward(List<RewardItem> rewards, Action? completion) { }
}
