namespace LumoGame;

public sealed partial class StreakStormManager
{
    private const string Source = "StreakStorm";
    private const int TextEndTitle = 31167, TextEndContent = 31148;

    /// <summary>For so long, who joins has endless lives.</summary>
    public static TimeSpan WelcomeLives => TimeSpan.FromHours(1);

    /// <summary>The first places, each of which wins a chest.</summary>
    public static int Chests => GameEntry.DataTable.Rows<DRStreakStormRankReward>().Count;

    /// <summary>The gifts that wait for the player's next look at the main panel.</summary>
    public int GetLevelRewardCount() => Data.currentLevel - Data.oldLevel;

    /// <summary>The ten gifts on the way, as this player gets them.</summary>
    public static RewardLadder GetLadder() =>
        new([.. GameEntry.DataTable.Rows<DRStreakStormScoreReward>().Select(StepOf)]);

    public static List<RewardItem> GetRewardsByRank(int rank) =>
        Filtered(GameEntry.DataTable.Rows<DRStreakStormRankReward>().FirstOrDefault(row => row.Rank == rank)?.Reward);

    /// <summary>Who has won no glove wins no prize either.</summary>
    public List<RewardItem> GetPrize() => Data.currentScore > 0 ? GetRewardsByRank(Data.currentRank) : [];

    /// <summary>Pays the gifts that were reached since the player last looked, and notes that she has looked.</summary>
    public StormNews TakeNews()
    {
        var gifts = GetLadder().Pay(Data.currentScore, [.. Enumerable.Range(0, Data.oldLevel - 1)], Source);
        var news =
            new StormNews(Math.Min(Data.oldRateIndex, Data.currentRateIndex), Data.oldScore, Data.oldRank, gifts);
        UpdateOldData();
        return news;
    }

    /// <summary>Pays the prize of the final place and the gifts that still wait, once.</summary>
    public StormResult? ClaimResult()
    {
        if (!IsResultDue) return null;
        CanShowStreakStormEnd = false;
        return new StormResult(Data.currentRank, Grant(GetPrize()), TakeNews().Gifts);
    }

    /// <summary>Shows gifts that have been granted.</summary>
    public static void ShowEndReward(List<RewardItem> rewardList, Action? callback = null, bool isEnQueue = false)
    {
        if (rewardList.Count == 0) return;
        GameEntry.UI.OpenUIForm(UIFormType.ActivityEndRewardDialog, new EndRewardPanelData
        {
            rewardList = rewardList,
            skipClaimReward = true,
            CloseAction = callback,
            style = new EndRewardPanelStyle
            {
                titleTextId = TextEndTitle,
                titleGradientBottomColor = Color.Parse("#81C1FF"),
                titleTextOutlineColor1 = Color.Parse("#1987F8"),
                contentTextId = TextEndContent,
            },
        }, isEnQueue);
    }

    internal static List<RewardItem> Grant(List<RewardItem> rewards)
    {
        ItemManager.Instance.GetRewards(rewards, Source);
        return rewards;
    }

    private static LadderStep StepOf(DRStreakStormScoreReward row)
    {
        var rewards = Filtered(row.Reward);
        return new LadderStep(row.NeedScores, rewards, rewards.Count > 1 ? RewardBoxes.SpriteOf(row.RewardIcon) : null);
    }

    private static List<RewardItem> Filtered(string? text)
    {
        var rewards = ItemManager.Instance.HandleRewardStr(text) ?? [];
        ItemManager.FilterRewards(rewards);
        return rewards;
    }
}
