namespace LumoGame;

/// <summary>
/// The pieces, tools and features that won levels have opened. They are presented on the way home, and at each coming
/// home until the player has answered.
/// </summary>
public sealed class Novelties : IHomeFeature
{
    public static string KeyOf(DRLevelReward milestone) => $"Novelty{milestone.Level}";

    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.Novelties, Present);

    public static void Announce(DRLevelReward milestone) => FirstTimes.Set(KeyOf(milestone), isOver: false);

    public static void Present()
    {
        foreach (var milestone in LevelRewardProcessManager.Milestones)
            if (FirstTimes.IsAwaited(KeyOf(milestone)))
                Open(milestone, () => FirstTimes.Set(KeyOf(milestone), isOver: true));
    }

    private static void Open(DRLevelReward milestone, Action answered)
    {
        var item = milestone.RewardItemID;
        if (LevelEvents.Instance.All.Exists(feature => feature.Introduce(item, answered))) return;
        (UIFormType Form, object Data) dialog = (LevelRewardType)milestone.RewardType switch
        {
            LevelRewardType.NewBooster => (UIFormType.IntroduceDialog, new IntroduceDialog.Data(false, item)),
            LevelRewardType.NewActivity => (UIFormType.IntroduceDialog, new IntroduceDialog.Data(true)),
            _ => (UIFormType.NewTileTipsDialog, new NewTileDlgData(item)),
        };
        GameEntry.UI.OpenUIForm(dialog.Form, dialog.Data, answered: answered);
    }
}
