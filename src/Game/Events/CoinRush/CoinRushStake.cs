/*
 * Shows what a loss would cost while a run is on, and opens the ladder of the failed run once the
 * level is given up.
 */
namespace LumoGame;

/// <summary>The run that a loss ends.</summary>
public sealed class CoinRushStake : ILevelStake
{
    private const string TextWinsNeeded = "31240";

    public void AddTo(LevelStakes stakes)
    {
        var rush = CoinRushManager.Instance;
        if (rush.ShowInMatchGame) stakes.AddPage<RetainPage>(StakePage.CoinRush, "rush/StakePage", Drain);
        // Added even without a run: CheckFailShowDialog tests that itself, and returns false also
        // when a pot is owed, so the banner stays.
        stakes.GivenUp += () =>
        {
            if (rush.CheckFailShowDialog(null)) AdManager.Instance.HideBanner();
        };
    }

    private static void Drain(RetainPage page)
    {
        var rush = CoinRushManager.Instance;
        page.tip.Text = TextWinsNeeded.ToLocalizedString(rush.Current_Max_Level - rush.CurrentLevel);
        var type = rush.RushType == CoinRushType.Coin ? ActicityType.Coin_Rush : ActicityType.Gem_Rush;
        page.Get<LookSwitch>()!.Show((int)rush.RushType);
        page.strip!.ShowUI(rush.CurrentLevel, type);
    }
}
