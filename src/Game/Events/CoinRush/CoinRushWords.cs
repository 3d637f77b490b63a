/*
 * Debug words that bring the rush into a wanted state. They build on each other: Run calls Open,
 * and Open calls Allow. All work on the real saved record.
 */
using static LumoGame.CoinRushManager;

namespace LumoGame;

internal static class CoinRushWords
{
    private static CoinRushManager Rush => CoinRushManager.Instance;

    [SituationWord("rush-due", "the rush unlocks by its rule, and explains itself")]
    private static void Allow()
    {
        Sleeper.CoinRush.Wake();
        Rush.CheckEnable();
    }

    [SituationWord("rush-open", "a run of that kind can be started: Gem or Coin; needs level 37. So many pots of "
        + "diamonds are taken today")]
    private static void Open(CoinRushType kind = CoinRushType.Gem, int taken = 0)
    {
        Allow();
        GameEntry.Setting.SetBool(CoinRushDlgPanel.GuideKey, true);
        // Must come before the kind and the count are written, as it clears the counts and may pay
        // an owed pot, which chooses a kind.
        Rush.ReStartCoinRush();
        Rush.Record.rushType = kind;
        Rush.Record.rewardGetCount = taken;
        Rush.Save();
    }

    [SituationWord("rush", "a run of that kind is on, with so many wins")]
    private static void Run(int wins = 0, CoinRushType kind = CoinRushType.Gem)
    {
        Open(kind);
        // StartCoinRush would return silently here, so the failure is reported first.
        if (!Rush.CanStart) throw new FormatException($"The rush needs level {Coin_Rush_Start_Level} and day 2");
        Rush.StartCoinRush();
        // Wins beyond the ladder's end are ignored by AddLevel.
        for (var won = 0; won < wins; won++) Rush.AddLevel();
    }

    [Command("rush-theme", "Rush's theme", DebugDialog.ActivityGroup)]
    private static void SetTheme(int turn) => Rush.SetTheme(turn);
}
