namespace LumoGame;

/// <summary>The wins in a row that fill the gift.</summary>
public sealed class GiftBarStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        var gift = ConsecutiveSuccessHelper.Instance;
        if (!gift.ConsecutiveSuccessBonusEnable(stakes.Level) || gift.ConsecutiveSuccessCount < 1) return;
        stakes.AddPage<ConsecutiveSuccessContinue>(StakePage.GiftBar, "match3/dialogs/GiftPage",
            bar => bar.RefreshUI());
    }
}
