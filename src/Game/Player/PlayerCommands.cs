/*
 * Console commands that change the player's coins, diamonds, lives and silver, and what the game
 * takes for her first day, country and first version. Setting coins or diamonds means adding the
 * difference to what she has, through the same methods as the adding commands. Lives and the first
 * day are written as the text of a Situation, whose words PlayerWords carries out. Input that
 * fails a check here throws a FormatException before anything is changed.
 */
using System.Globalization;
using static LumoGame.DebugDialog;

namespace LumoGame;

/// <summary>What the console can do to the player's purse and to who she is.</summary>
internal static class PlayerCommands
{
    private const int Most = 999999, Plenty = 10000, Silver = 1000, Crystals = 3000, FiveMinutes = 300;
    private const int ShownAmount = 2000;
    private const string Source = "debug", DateForm = "yyyy-MM-dd";

    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>
    /// With 800 coins in the purse, 500 becomes an addition of -300. Held limits the wish, not the
    /// difference.
    /// </summary>
    [Command("coins", "Set coins", ResourcesGroup)]
    private static void SetCoinNumber(int amount) => AddCoinByInput(Held(amount) - Player.Model.CoinCount);

    [Command("diamonds", "Set diamonds", ResourcesGroup)]
    private static void SetDiamondNumber(int amount) => AddDiamondByInput(Held(amount) - Player.Model.DiamondCount);

    [Command("addcoin", "Add coins", ResourcesGroup)]
    private static void AddCoinByInput(int amount = Plenty)
    {
        Player.AddCoin(amount);
        Player.AddMoney(amount);
    }

    [Command("adddiamond", "Add diamonds", ResourcesGroup)]
    private static void AddDiamondByInput(int amount = Plenty)
    {
        Player.AddDiamond(amount);
        TLog.diamond_gain(Source, amount, 0, 0);
    }

    /// <summary>
    /// Goes through the situation's word for lives, so the console and a written situation set them
    /// in the same way.
    /// </summary>
    [Command("lives", "Set lives", ResourcesGroup)]
    private static void SetLiveNumber(int amount) => new Situation($"lives {Held(amount)}").ApplyNow();

    [Command("addlife", "Add a life", ResourcesGroup)]
    private static void Add1Live() => SetLiveNumber(Player.Model.LiveCount + 1);

    /// <summary>Seconds with a minus shorten the time that runs.</summary>
    [Command("livetime", "Endless lives", ResourcesGroup)]
    private static void SetNoConsume(int seconds = FiveMinutes)
    {
        var lives = EnergyCDManager.Instance;
        // Zero or a minus is passed on only while unlimited lives are running; otherwise there is
        // no time to shorten.
        if (seconds > 0 || lives.IsInNoConsumeStatus()) lives.StartLifeNotConsumeCountDown(seconds);
        Calendar.Instance.Look();
    }

    [Command("addsilver", "Silver, crystals", ResourcesGroup)]
    private static void Add1000SliverCoin()
    {
        Player.AddSliverCoin(Silver);
        Player.AddCrystal(Crystals);
    }

    /// <summary>
    /// Ids are parted by a bar: two ids show two rewards of 2000 each. One unknown id throws while
    /// the list is built, so nothing is shown.
    /// </summary>
    [Command("CommonReward", "Show rewards", ResourcesGroup, Closes = true)]
    private static void OpenCommonReward(string idsWithBars) => UIManager.PopRewards("Fantasy Pass Rewards",
        [.. idsWithBars.Split('|').Select(static id => new OldItemData { id = ItemId(id), num = ShownAmount })], null);

    /// <summary>
    /// Shortens the running time by 999999 seconds, about eleven and a half days, and does nothing
    /// when none is running.
    /// </summary>
    [Command("clearlivetime", "End endless lives")]
    private static void ClearLiveTime() => SetNoConsume(-Most);

    [Command("clearcoin", "No coins")]
    private static void ClearCoins() => SetCoinNumber(0);

    [Command("cleardiamond", "No diamonds")]
    private static void ClearDiamonds() => SetDiamondNumber(0);

    /// <summary>
    /// Ends the unlimited time but leaves the count of lives, which Empty then sets to 0.
    /// </summary>
    [Command("clearall", "Nothing but lives")]
    private static void ClearAll()
    {
        BoosterCommands.ClearAll();
        ClearLiveTime();
        ClearCoins();
        ClearDiamonds();
    }

    [Command("empty", "Empty all", ResourcesGroup, Deletes = true)]
    private static void Empty()
    {
        ClearAll();
        SetLiveNumber(0);
    }

    [Command("firstday", "First day", UserLayerGroup)]
    private static string SetActivityDay(string date)
    {
        if (!DateTime.TryParseExact(date, DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var first))
            throw new FormatException($"Write the date as {DateForm}");
        // Day 1 is the first day itself, hence the 1 added: a date two days back gives day 3. Day
        // in PlayerWords reckons the other way, going back by the number less 1.
        new Situation($"day {(TimeUtils.Now.Date - first).Days + 1}").ApplyNow();
        return $"The first day was {date}";
    }

    [Command("country", "Country", UserLayerGroup)]
    private static string SetUserCountry(string letters)
    {
        // Checks the form only, not whether such a country exists. Small letters are accepted and
        // stored as capitals.
        if (letters.Length != 2 || !letters.All(char.IsAsciiLetter))
            throw new FormatException("Write a country in two letters, such as PL or US");
        UserStateHelper.TestCountry = letters.ToUpperInvariant();
        UserStateHelper.usingTestCountry = true;
        // Asked after the test country is in place, so that the answer is worked out with it set.
        var events = TLog.ShouldReportForCurrentRegion() ? "are reported" : "are not reported";
        return $"Country {UserStateHelper.TestCountry}: events {events}";
    }

    [Command("firstversion", "First version", UserLayerGroup)]
    private static string SetActivityVersion(string version)
    {
        // Version.TryParse alone would also take two or four numbers, so the dots are counted to
        // insist on three.
        if (version.Count('.') != 2 || !Version.TryParse(version, out _))
            throw new FormatException("Write a version as 1.2.3");
        PrefsUtils.SetString(UserStateHelper.FirstVersionKey, version);
        return $"Installed with {version}";
    }

    /// <summary>
    /// A minus becomes 0, but too much is refused rather than cut: -5 gives 0, while 1000000
    /// throws.
    /// </summary>
    private static int Held(int amount) =>
        amount <= Most ? Math.Max(0, amount) : throw new FormatException($"At most {Most}");

    /// <summary>
    /// Both a text that is no number and a number without an item end in the same message.
    /// </summary>
    private static int ItemId(string text) =>
        int.TryParse(text, out var id) && ItemManager.Instance.GetItem(id) is not null
        ? id
        : throw new FormatException($"There is no item \"{text}\"");
}
