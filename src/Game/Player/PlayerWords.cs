/*
 * Carries out the words of a situation: each method marked with a word puts one part of the
 * player's state where the text wants it. Purse amounts are reached by adding the difference to
 * the current count, so the same word said twice changes nothing more. The console's commands for
 * lives and the first day arrive here too.
 */
using static LumoGame.SituationMoment;

namespace LumoGame;

/// <summary>What a situation says of the player's way and purse.</summary>
internal static class PlayerWords
{
    private static UserProxy Player => ProxyManager.userProxy;

    [Settled(Records, FirstMinutes = true)]
    private static void StartAtHome() => Player.SetSceneStatus(UserModel.Status.DressUp);

    [SituationWord("level", "the level that is played next", Records)]
    private static void Level(int number)
    {
        PuzzleMatchManager.instance.GoToLevel(number);
        // One below the level to be played: for level 12 it is 11.
        PuzzleMatchManager.instance.NoRepeatMaxCrossLevel = number - 1;
    }

    [SituationWord("losses", "how often the next level was lost; it comes after level", Records)]
    private static void Losses(int count) =>
        PuzzleMatchManager.FailTime = PuzzleMatchManager.CurrentLevelFailTime = count;

    [SituationWord("day", "days played: 1 is the day of the first start", Records)]
    private static void Day(int number)
    {
        // Day 1 goes back by 0 days and day 5 by 4. The same moment feeds the active day, the
        // activation date and the first opening, which must agree.
        var first = TimeUtils.Now.AddDays(1 - number);
        GameEntry.Setting.SetString(UserProxy.ActiveDayKey, SavedRecord.Write(first.Date));
        // Comes after the new day is written, so that a day cached before does not outlive it.
        Player.ClearActiveDayCache();
        TimeUtils.SaveDate(Constant.Setting.ActivateDate, first);
        App.Current.Store.SetString(PuzzleMatchManager.FirstOpenKey, TimeUtils.DayKey(first));
        // Whoever has been here before passes the launch page without a tap, which would count as the first.
        GameEntry.Setting.SetBool(Constant.Setting.EULA, true);
        // Reckoned from the UTC clock, unlike the dates above, which follow TimeUtils.Now.
        var registered = App.Current.Clock.UtcNow.AddDays(1 - number);
        GameEntry.Setting.SetString("registTime", $"{TimeUtils.GetTimeStamp(registered, true)}");
    }

    [SituationWord("coins", "exactly so many", Records)]
    private static void Coins(int count) => Player.AddCoin(count - Player.Model.CoinCount);

    [SituationWord("diamonds", "exactly so many", Records)]
    private static void Diamonds(int count) => Player.AddDiamond(count - Player.Model.DiamondCount);

    /// <summary>
    /// With 5 lives, 2 is reached by adding -3.
    /// </summary>
    [SituationWord("lives", "exactly so many")]
    private static void Lives(int count) => Player.AddLive(count - Player.Model.LiveCount);

    [SituationWord("items", "granted as rewards, by id and amount: 4:3 101:1800")]
    private static void Items(string[] rewards)
    {
        // All rewards are read and checked before any is granted, so one unknown id leaves the
        // player without the others too.
        List<RewardItem> items = [.. rewards.Select(ItemManager.String2Reward)];
        if (items.Find(static item => item.DRItem is null) is { } unknown)
            throw new FormatException($"There is no item {unknown.rewardID}");
        ItemManager.Instance.GetRewards(items, nameof(Situation), notify: true);
    }
}
