namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>The coin rush helps during so many of its first levels.</summary>
    private const int HelpedRushLevels = 2;

    /// <summary>Tilts the colours of the refill, once a level, as far as this player is helped.</summary>
    public void CalculatePromoteComboWeight()
    {
        if (IsBonusLevel() || TestMode && !TestConfig.UsePromoteCombo) return;
        new ColorTilt(level, TestMode ? TestConfig.PromoteComboWeight : ShoudldUpHigtRate(level.position)).Apply();
    }

    public static float ShoudldUpHigtRate(int levelPosition) => AssistRates.For(
        new PlayerHistory(PuzzleMatchManager.CurrentLevel, PuzzleMatchManager.CurrentLevelFailTime)
        {
            LastLightBallLevel = SuperLightBallManager.Instance.LastActiveLevel,
            LastPurchaseLevel = IAPManager.LastPurchaseLevel,
            CoinRushJustBegun = CoinRushManager.Instance is { HasStart: true, CurrentLevel: < HelpedRushLevels },
            Diamonds = ShopManager.Instance.EarnedDiamonds,
            InStrategyGroup = ABExperimentManager.Instance.GetLevelStrategyGroup() > 0,
        }, levelPosition);
}
