namespace LumoGame;

/// <summary>The bulb that a win would light, or the lit ball that a loss puts out.</summary>
public sealed class LightBallStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        if (SuperLightBallManager.Instance is not { Enable: true } ball) return;
        if (!ball.HasSuperLightBall())
        {
            stakes.AddCell(StakeCell.LightBall, "events/ball/ball");
            return;
        }
        stakes.HasActivity = true;
        stakes.AddPage<RetainContinueAnimItem>(StakePage.LightBall, "ball/StakePage",
            strip => strip.ShowUI(SuperLightBallManager.MasxSuccessCount, ActicityType.Super_LightBall));
    }
}
