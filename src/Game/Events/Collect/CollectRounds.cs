namespace LumoGame;

/// <summary>Rounds of five days follow one another; one that is complete gives way to the next sooner.</summary>
public sealed class CollectRounds : ITimed
{
    private static TileCollectManager Collect => TileCollectManager.Instance;

    public long? Ends => Collect.EndTime;

    public IReadOnlyList<UIFormType> Pages { get; } =
    [
        UIFormType.LuckyGatheringDialog, UIFormType.LuckyGatheringRewardDialog, UIFormType.LuckyGatheringUITipsDialog,
    ];

    public void Turn() => Collect.StartNextRound();

    public void BeginDay()
    {
        if (Collect.HasCollectAll) Collect.StartNextRound();
    }
}
