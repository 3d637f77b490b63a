namespace LumoGame;

public enum CoinRushType { Gem, Coin }

/// <summary>The saved run, and the pots of the day. Times are Unix seconds.</summary>
public sealed class CoinRushData
{
    public bool hasStart;

    /// <summary>The wins of the run. A run that has all of them and is still on is owed its pot.</summary>
    public int level;

    /// <summary>0 until the event is unlocked.</summary>
    public long startTime;

    /// <summary>Pots of diamonds today.</summary>
    public int rewardGetCount;

    public int players;
    public long lastGetRewardTime;

    /// <summary>The players before the last win.</summary>
    public int lastPlayer;

    public int Version = 1;
    public int currentTheme;
    public long themeStartDay;
    public CoinRushType rushType;
    public int coinRewardGetCount;

    public static bool IsSound(CoinRushData data) =>
        data is { level: >= 0, players: >= 0, rushType: CoinRushType.Gem or CoinRushType.Coin }
        && (!data.hasStart || data.level <= CoinRushKind.Of(data.rushType).Length)
        && IsDate(data.lastGetRewardTime) && IsDate(data.themeStartDay);

    private static bool IsDate(long seconds) => seconds is >= 0 and < 100L * int.MaxValue;
}

/// <summary>What tells a run for diamonds from one for coins.</summary>
/// <param name="PlayersRange">How many are left after each win, both ends included.</param>
/// <param name="Themes">The looks that take turns, by the numbers under which the town knows them.</param>
public sealed record CoinRushKind(
    int ItemId, int Pot, int PotsADay, int Players, Achievement Achieved, CoinRushTexts Texts,
    IReadOnlyList<(int Min, int Max)> PlayersRange, IReadOnlyList<int> Themes)
{
    private static readonly CoinRushKind Gem = new(
        Constant.Item.Diamond, Pot: 10000, PotsADay: 3, Players: 100, Achievement.GemRushPot,
        new(Invitation: "30638", Steps: "30643", Pot: "30645", PotsADay: "30646"),
        [(65, 75), (40, 45), (30, 40), (26, 30), (23, 26), (20, 23), (8, 15)], Themes: [3]);

    private static readonly CoinRushKind Coin = new(
        Constant.Item.Coin, Pot: 15000, PotsADay: 1, Players: 150, Achievement.CoinRushPot,
        new(Invitation: "30938", Steps: "30940", Pot: "30941", PotsADay: "30942"),
        [(110, 120), (89, 99), (74, 85), (59, 69), (49, 56), (40, 45), (30, 38), (26, 30), (22, 26), (10, 20)],
        Themes: [2]);

    public int Length => PlayersRange.Count;

    public static CoinRushKind Of(CoinRushType type) => type == CoinRushType.Coin ? Coin : Gem;
}

/// <summary>The keys of the texts that tell its numbers.</summary>
public sealed record CoinRushTexts(string Invitation, string Steps, string Pot, string PotsADay);
