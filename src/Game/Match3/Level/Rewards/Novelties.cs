namespace LumoGame;

/// <summary>
/// The pieces, tools and features that won levels have opened. Each is presented once, on the way home, or at the next
/// start if the game was closed before.
/// </summary>
public sealed class Novelties : IHomeFeature
{
    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.Novelties, static () =>
    {
        foreach (var milestone in LevelRewardProcessManager.Milestones)
            if (FirstTimes.IsAwaited(KeyOf(milestone))) Present(milestone);
    });

    public static void Announce(DRLevelReward milestone) => FirstTimes.Set(KeyOf(milestone), isOver: false);

    /// <summary>True for a piece, which alone is waited for: only its dialog calls back.</summary>
    public static bool Present(DRLevelReward milestone, Action? closed = null)
    {
        FirstTimes.Set(KeyOf(milestone), isOver: true);
        var item = milestone.RewardItemID;
        switch ((LevelRewardType)milestone.RewardType)
        {
            case LevelRewardType.NewBooster:
                GameEntry.UI.OpenUIForm(UIFormType.IntroduceDialog, new IntroduceDialog.Data(false, item));
                return false;
            case LevelRewardType.NewActivity when item == LevelRewardProcessManager.BoardBoostersFeature:
                GameEntry.UI.OpenUIForm(UIFormType.IntroduceDialog, new IntroduceDialog.Data(true));
                return false;
            case LevelRewardType.NewActivity:
                LevelEvents.Instance.Introduce(item);
                return false;
            default:
                return GameEntry.UI.OpenUIForm(UIFormType.NewTileTipsDialog, new NewTileDlgData(item, closed))
                    is not null;
        }
    }

    private static string KeyOf(DRLevelReward milestone) => $"Novelty{milestone.Level}";
}
