namespace LumoGame;

/// <summary>Wins fill the bank. Once it is full, there are two days to buy one or both of its packs.</summary>
public sealed class PiggyBankManager : MonoSingleton<PiggyBankManager>, IActivity
{
    public const int commonShopId = 25, highLevelShopId = 26;

    private const string SaveKey = "AmorelQuorvPiggyBankData";
    private const int DiamondsOfWin = 200, CoinsOfWin = 100;

    /// <summary>A film brings so many diamonds, and as many coins.</summary>
    public const int AdGift = 200;

    /// <summary>A win has filled the bank, and its dialog has yet to open.</summary>
    public bool afterFull;

    private readonly Saved<PiggyBankData> record = new(SaveKey,
        isSound: data => data.targetCoin == 0 || data is { levelGainCoin: > 0, levelGainDiamond: > 0 });

    public static List<RewardItem> AdFreeRewards =>
        [new(Constant.Item.Diamond, AdGift), new(Constant.Item.Coin, AdGift)];

    public PiggyBankData Data => record.Value;

    public bool WasBought => HasPurchasePiggyBank();

    public bool IsTurnOver => !IsOldData() || Data.full && Turns.IsTimeUp && (Data.hasShowLastBuyTips || WasBought);

    public bool IsLastChanceDue => IsOldData() && Data.full && Turns.IsTimeUp && !Data.hasShowLastBuyTips && !WasBought;

    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    /// <summary>The bank is still open.</summary>
    public bool IsOldData() => Data is { targetCoin: not 0, targetDiamond: not 0 };

    public bool HasPurchasePiggyBank() => Data.hasBuyCommonShop || Data.hasBuyHighLevelShop;

    public bool HasPurchasePiggyBankAll() => Data.hasBuyCommonShop && Data.hasBuyHighLevelShop;

    public bool WasPackBought(int shopId) =>
        shopId == highLevelShopId ? Data.hasBuyHighLevelShop : Data.hasBuyCommonShop;

    public bool CanShowPiggyBankEntry() =>
        Turns.Enable && Turns.ShowPiggyBankEntry && IsOldData() && !(Data.full && Turns.IsTimeUp);

    /// <summary>Without its shop row the bank has no targets, and its turn is over at once.</summary>
    public void StartActivity()
    {
        DebugLogUtils.Log("[FBAndPBManager]: 重置存钱罐数据");
        var savings = ShopManager.Instance.GetDRShop(commonShopId)?.Rewards() ?? [];
        record.Value = new PiggyBankData
        {
            commonShopId = commonShopId,
            highLevelShopId = highLevelShopId,
            targetDiamond = savings.AmountOf(Constant.Item.Diamond),
            targetCoin = savings.AmountOf(Constant.Item.Coin),
            levelGainDiamond = DiamondsOfWin,
            levelGainCoin = CoinsOfWin,
            endTime = -1,
            cycle = Data.cycle + 1,
        };
        record.Save();
    }

    /// <summary>Closes the bank, also after an unanswered last chance, so that the next turn starts afresh.</summary>
    public void EndActivity()
    {
        afterFull = false;
        record.Change(data =>
        {
            data.targetCoin = 0;
            data.targetDiamond = 0;
        });
    }

    public void EndCurrentCycle()
    {
        EndActivity();
        Turns.SetActivityIntevralTime();
    }

    public void LevelSuccessAddProgress()
    {
        if (Data.full || !IsOldData()) return;
        record.Value = Data.Fed();
        record.Save();
        if (!Data.full) return;
        Turns.SetActivityEndTime(TimeUtils.GetTimeStamp(true) + FBAndPBManager.PBDURATION * TimeUtils.DaySeconds);
        afterFull = true;
    }

    /// <summary>A pack that the store delivers only during a later turn leaves that turn's bank alone.</summary>
    public void MarkBought(int shopId)
    {
        if (!Data.full) return;
        Data.hasBuyCommonShop |= shopId == Data.commonShopId;
        Data.hasBuyHighLevelShop |= shopId == Data.highLevelShopId;
        record.Save();
        if (HasPurchasePiggyBankAll() || Turns.IsTimeUp) EndCurrentCycle();
        EventManager.Instance.NotifyEvent(Constant.Event.MoneyBoxStatusChanged);
    }

    public void ShowFirstActivityStart(Action answered)
    {
        if (CanShowPiggyBankEntry()) Open(PiggyBankDialog.FirstGuide, answered);
    }

    public void ShowLastBuyChance()
    {
        if (IsLastChanceDue) Open(PiggyBankDialog.LastBuyTips);
    }

    /// <summary>The dialog calls it as it opens: one that only waited in the queue comes again.</summary>
    public void MarkLastChanceShown() => record.Change(data => data.hasShowLastBuyTips = true);

    private static void Open(string source, Action? answered = null) =>
        GameEntry.UI.OpenUIForm(UIFormType.PiggyBankDialog, new PiggyBankDialog.Data(source), answered: answered);
}
