namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>Tilts the colours of the refill, once a level, as far as this player is helped.</summary>
    public void CalculatePromoteComboWeight()
    {
        if (!IsBonusLevel() && GroupHelp is { } rate) new ColorTilt(level, rate).Apply();
    }

    public static float ShoudldUpHigtRate(int levelPosition) => AssistRates.For(
        new PlayerHistory(PuzzleMatchManager.CurrentLevel, PuzzleMatchManager.CurrentLevelFailTime)
        {
            ColorHelp = LevelEvents.Instance.AskPerks().ColorHelp,
            LastPurchaseLevel = IAPManager.LastPurchaseLevel,
            Diamonds = ProxyManager.userProxy.Model.DiamondCount,
            InStrategyGroup = ABExperimentManager.Instance.GetLevelStrategyGroup() > 0,
        }, levelPosition);
}
