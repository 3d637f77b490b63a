namespace LumoGame;

/// <summary>The player's stock of boosters, and those chosen for the next level.</summary>
public static partial class BoosterHelper
{
    public const string kHasRewardNewUserBoardBooster = nameof(kHasRewardNewUserBoardBooster),
        kUsingBoardBooster = nameof(kUsingBoardBooster);

    public static readonly IReadOnlyList<BoosterType> boosterTypeForGameBottom =
        [BoosterType.Lollipop, BoosterType.Bomb, BoosterType.Switch, BoosterType.ColorBomb, BoosterType.MagicWand];

    public static readonly IReadOnlyList<BoosterType> startDialogTypes =
        [BoosterType.BoardHorizontalBomb, BoosterType.BoardRoundBomb, BoosterType.BoardColorBomb];

    public const int LastLevelWithoutBoardBoosters = 5;

    private const string FreeKey = "FreeBoardBoosters";
    private const int NewUserGift = 3;

    private static readonly PerGame<List<BoosterType>> spawnList = new(() => []), timedList = new(() => []);
    private static readonly PerGame<bool> addStep5 = new();

    /// <summary>What comes along into the level that starts next. See <see cref="TakeAlong"/>.</summary>
    public static List<BoosterType> SpawnBoardBoosterList => spawnList.Value;

    /// <summary>Everything that is laid on the next board.</summary>
    public static List<BoosterType> BoardBoosters => [.. SpawnBoardBoosterList, .. FreeBoardBoosters];

    /// <summary>A film has brought some that still wait for a board.</summary>
    public static bool HasFreeBoardBoosters => FreeBoardBoosters.Count > 0;

    /// <summary>The level that starts now gets five more moves.</summary>
    public static bool AddStep5Booster { get => addStep5.Value; set => addStep5.Value = value; }

    // Earned in one run, they may be laid in another.
    private static List<BoosterType> FreeBoardBoosters
    {
        get => GameEntry.Setting.GetObject<List<BoosterType>>(FreeKey) ?? [];
        set => GameEntry.Setting.SetObject(FreeKey, value);
    }

    private static Store Store => App.Current.Store;

    /// <summary>How many the player owns, whether or not the booster is free for a time.</summary>
    public static int GetStock(BoosterType type) => Store.GetInt(StockKey(type));

    /// <summary>The stock; a booster that is free for a time counts as one.</summary>
    public static int GetBoosterCount(BoosterType type) => GetTimelimitBoardBooster(type) > 0 ? 1 : GetStock(type);

    public static bool IsAllBoosterEmpty() => boosterTypeForGameBottom.All(static type => GetStock(type) <= 0);

    /// <summary>Gives the new stock, which is never below 0.</summary>
    public static int AddAmount(BoosterType boosterType, int amount, string source, bool notify = false,
        int costDiamondCount = 0)
    {
        if (amount == 0) return GetStock(boosterType);
        ChangeStock(boosterType, amount);
        TLog.booster_gain(GetLogType(boosterType), PuzzleMatchManager.CurrentLevel, source, amount, costDiamondCount);
        if (notify) EventManager.Instance.NotifyEvent(Constant.Event.CandyBoosterNumUpdate);
        return GetStock(boosterType);
    }

    /// <summary>Adds one that a film has paid for, and returns it to be shown.</summary>
    public static List<RewardItem> Earn(BoosterType type)
    {
        AddAmount(type, 1, "ad", notify: true);
        return [new RewardItem(GetItemIdByBoosterType(type), 1)];
    }

    /// <summary>
    /// Earlier versions also gave the upright line, which no start dialog offers. Whoever owns some gets as many of the
    /// lying one.
    /// </summary>
    public static void ExchangeUprightLines()
    {
        var stock = GetStock(BoosterType.BoardVerticalBomb);
        if (stock == 0) return;
        ChangeStock(BoosterType.BoardVerticalBomb, -stock);
        ChangeStock(BoosterType.BoardHorizontalBomb, stock);
    }

    /// <summary>Takes one that was used from the stock, and tells nobody.</summary>
    public static void Consume(BoosterType type) => ChangeStock(type, -1);

    public static bool IsUnlockBoardBooster() =>
        PuzzleMatchManager.instance.lastSelectedLevel > LastLevelWithoutBoardBoosters;

    public static bool IsUsingBoardBooster(BoosterType type) =>
        GetTimelimitBoardBooster(type) > 0 || Store.GetBool(UsingKey(type));

    public static void SetBoardBoosterIsUsing(BoosterType type, bool isUsing) => Store.SetBool(UsingKey(type), isUsing);

    /// <summary>
    /// Settles what comes along into the level that starts now, and what of it is free: its time may end before the
    /// board takes it.
    /// </summary>
    public static void TakeAlong(IEnumerable<BoosterType> chosen)
    {
        SpawnBoardBoosterList.Clear();
        SpawnBoardBoosterList.AddRange(chosen);
        timedList.Value = [.. SpawnBoardBoosterList.Where(IsFreeNow)];
        AddStep5Booster = IsFreeNow(BoosterType.Step5);
    }

    /// <summary>For a level that starts without its dialog: what is free comes along, and nothing of the stock.</summary>
    public static void TakeFreeAlong() => TakeAlong(startDialogTypes.Where(IsFreeNow));

    /// <summary>Lays a booster on the next board, whenever that is, without taking it from the stock.</summary>
    public static void AddFreeBoardBooster(BoosterType type) => FreeBoardBoosters = [.. FreeBoardBoosters, type];

    /// <summary>Charges the boosters that were laid on the board, but for the free ones.</summary>
    public static void UseBoardBooster()
    {
        foreach (var type in SpawnBoardBoosterList)
            if (!timedList.Value.Contains(type)) Consume(type);
        SpawnBoardBoosterList.Clear();
        FreeBoardBoosters = [];
    }

    /// <summary>The gift that comes with the board boosters, once.</summary>
    public static void AutoAddNewUserBoardBooster()
    {
        if (!IsUnlockBoardBooster() || Store.GetBool(kHasRewardNewUserBoardBooster)) return;
        Store.SetBool(kHasRewardNewUserBoardBooster, true);
        foreach (var type in startDialogTypes) AddAmount(type, NewUserGift, "first_time_free_guide");
    }

    /// <summary>0 for a booster that is no item.</summary>
    public static int GetItemIdByBoosterType(BoosterType type) =>
        type <= BoosterType.BoardColorBomb ? Constant.Item.BottomBarHorizontalBomb + (int)type : 0;

    public static int GetLogType(BoosterType type) => type switch
    {
        BoosterType.Lollipop => TLog.Constant.Booster_BottomBar_HorizontalBomb,
        BoosterType.Bomb => TLog.Constant.Booster_BottomBar_RoundBomb,
        BoosterType.Switch => TLog.Constant.Booster_BottomBar_VerticalBomb,
        BoosterType.ColorBomb => TLog.Constant.Booster_BottomBar_ColorBomb,
        BoosterType.MagicWand => TLog.Constant.Booster_BottomBar_MagicWand,
        BoosterType.BoardHorizontalBomb => TLog.Constant.Booster_Board_HorizontalBomb,
        BoosterType.BoardVerticalBomb => TLog.Constant.Booster_Board_VerticalBomb,
        BoosterType.BoardRoundBomb => TLog.Constant.Booster_Board_RoundBomb,
        BoosterType.BoardColorBomb => TLog.Constant.Booster_Board_ColorBomb,
        _ => 0,
    };

    private static bool IsFreeNow(BoosterType type) => GetTimelimitBoardBooster(type) > 0;

    private static void ChangeStock(BoosterType type, int amount) =>
        Store.SetInt(StockKey(type), Math.Max(0, GetStock(type) + amount));

    private static string StockKey(BoosterType type) => $"num_candy_boosters_{type:D}";

    private static string UsingKey(BoosterType type) => $"{kUsingBoardBooster}_{type:D}";
}
