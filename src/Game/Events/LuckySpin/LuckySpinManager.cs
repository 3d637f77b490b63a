namespace LumoGame;

/// <summary>The spins of one day.</summary>
public sealed class LuckySpinProInfoModel
{
    public int normal_count;

    /// <summary>The great wheel's cells that are won.</summary>
    public List<int> has_gain_index = [];
}

/// <summary>Where the wheel was opened, as the reports and the shop count it.</summary>
public enum SpinSource { Milestone = -1, Home = 1, MoreCoins = 2, ThemeCell = 3, ThemePreview = 4, TownTask = 5 }

/// <summary>Four spins a day, then the great wheel of coins. A prize is granted as it is drawn.</summary>
public sealed class LuckySpinManager : Singleton<LuckySpinManager>
{
    public enum SpinVersion { Normal, Pro }

    public const int ENABLE_LEVEL = 12, SPIN_COST_DIAMOND_COUNT = 300, Normal_Max = 4;
    public const string Source = "lucky_wheel";

    private const string AutoOpenKey = "AUTO_OPEN_TIME_STAMP", FirstSpinKey = "FirstPlayLuckySpin";
    private const string OwedKey = "LuckySpinOwed";
    private const int FirstProProduct = 45;

    private readonly Saved<LuckySpinProInfoModel> record = new("SPIN_PRO_KEY", isSound: static today =>
        today is { normal_count: >= 0 and <= Normal_Max, has_gain_index: not null });

    public LuckySpinProInfoModel SpinProInfo => record.Value;

    public bool IsSpinEnable => IAPManager.IAPEnable && PuzzleMatchManager.CurrentLevel >= ENABLE_LEVEL;

    public SpinVersion CurrentVersion => NormalSpinExistCount > 0 ? SpinVersion.Normal : SpinVersion.Pro;

    public int NormalSpinExistCount => Normal_Max - SpinProInfo.normal_count;

    public bool ProIsFull => SpinProInfo.has_gain_index.Count >= LuckySpinPrizes.Cells;

    public bool OnlyUseDiman => SpinProInfo.normal_count == 0 && FirstPlaySpin;

    public bool ShowFourClick => SpinProInfo.normal_count == 0 && !ShowADClick;

    /// <summary>How many the next payment on the normal wheel is for.</summary>
    public int SpinsAtOnce => ShowFourClick && !OnlyUseDiman ? Normal_Max : 1;

    public bool ShowADClick => !ProxyManager.userProxy.HasDiamonds(Normal_Max * SPIN_COST_DIAMOND_COUNT);

    /// <summary>Films can earn the great wheel's first spin.</summary>
    public bool ProTakesFilms =>
        SpinProInfo.has_gain_index.Count == 0 && AdRoasManger.Instance.CanShowAd(AdsTuKey.AD_coin_spin_free);

    /// <summary>The products that price the great wheel's spins, in their order.</summary>
    public static List<DRShop> ProProducts =>
        [.. GameEntry.DataTable.Rows<DRShop>().Where(static row => RankOf(row) is >= 0 and < LuckySpinPrizes.Cells)];

    /// <summary>The product that prices the great wheel's next spin.</summary>
    public int ProShopID => FirstProProduct + SpinProInfo.has_gain_index.Count;

    public bool FirstPlaySpin
    {
        get => GameEntry.Setting.GetBool(FirstSpinKey, true);
        set => GameEntry.Setting.SetBool(FirstSpinKey, value);
    }

    public int PlaySpinCount
    {
        get => GameEntry.Setting.GetInt(nameof(PlaySpinCount), 0);
        private set => GameEntry.Setting.SetInt(nameof(PlaySpinCount), value);
    }

    public bool AutoShowSpinDialogWhenToHome
    {
        get => GameEntry.Setting.GetBool(nameof(AutoShowSpinDialogWhenToHome), true);
        set => GameEntry.Setting.SetBool(nameof(AutoShowSpinDialogWhenToHome), value);
    }

    /// <summary>The wheel has not offered itself today. Setting it to false notes that it has.</summary>
    public bool NeedAutoOpen
    {
        get => IsSpinEnable && ServerTime >= 0
            && TimeUtils.DateDiff(App.Current.Store.GetLong(AutoOpenKey), ServerTime) != 0;
        set
        {
            if (!value && ServerTime >= 0) App.Current.Store.SetLong(AutoOpenKey, ServerTime);
        }
    }

    private static long ServerTime => VipServerTimeManager.Instance.GetServerTimeStamp();

    /// <summary>Gives the day's spins back.</summary>
    public void Restart()
    {
        record.Reset();
        RefreshEntry();
    }

    public void OpenUI(SpinSource source)
    {
        if (ProIsFull) return;
        var form = CurrentVersion == SpinVersion.Normal ? UIFormType.LuckySpinDialog : UIFormType.LuckySpinProDialog;
        GameEntry.UI.OpenUIForm(form, source);
    }

    /// <summary>Draws and grants so many of the day's spins as are left, and returns their prizes.</summary>
    public List<RewardItem> TakeSpins(int count) => GetSpinIndex(count).ConvertAll(LuckySpinPrizes.Normal);

    /// <summary>The same, told by the wheel's cells.</summary>
    public List<int> GetSpinIndex(int count)
    {
        List<int> cells = [];
        while (cells.Count < count && NormalSpinExistCount > 0)
        {
            FirstPlaySpin = false;
            cells.Add(LuckySpinPrizes.NormalLots(++PlaySpinCount).Draw(App.Current.Rules));
            record.Change(static today => today.normal_count++);
        }
        ItemManager.Instance.GetRewards(cells.ConvertAll(LuckySpinPrizes.Normal), Source);
        EventNews.AchievedUnseen(Achievement.NormalSpin, cells.Count);
        RefreshEntry();
        return cells;
    }

    /// <summary>
    /// Draws and grants the great wheel's spin of that rank, from 0, which was paid for by money or a film, and returns
    /// its cell. If its day is over, it brings the prize that its price stands for, and leaves the new day's wheel alone.
    /// </summary>
    public int GetProSpinIndex(int rank)
    {
        var isNext = CurrentVersion == SpinVersion.Pro && rank == SpinProInfo.has_gain_index.Count;
        var cell = (isNext ? DrawPro() : null) ?? LuckySpinPrizes.ProByRank(rank);
        ItemManager.Instance.GetReward(LuckySpinPrizes.Pro(cell), Source);
        return cell;
    }

    public static int RankOf(DRShop product) => product.Id - FirstProProduct;

    /// <summary>Versions before this one have stored some paid spins as owed.</summary>
    public static void PayOwedSpins() => RewardItemGroup.GainRecordReward(OwedKey);

    private int? DrawPro()
    {
        if (LuckySpinPrizes.DrawPro(SpinProInfo.has_gain_index, App.Current.Rules) is not { } cell) return null;
        record.Change(today => today.has_gain_index.Add(cell));
        RefreshEntry();
        return cell;
    }

    private static void RefreshEntry() => EventManager.Instance.NotifyEvent(Constant.Event.UIMainButtonRefresh);
}
