using System.Globalization;

namespace LumoGame;

public sealed class DailyLoginData
{
    public int version = 1;
    public bool isOpen;

    /// <summary>When a day last began.</summary>
    public string lastLoginTime = "";

    /// <summary>The day of the week of gifts that is claimed next, from 0.</summary>
    public int sevenLoginDays;

    public int totalRewardRounds = 1, totalLoginDays;
}

/// <summary>What a claimed day has brought; the chest is empty on most days.</summary>
public sealed record DailyClaim(int Day, List<RewardItem> Gifts, List<RewardItem> Chest);

/// <summary>A gift for every day of the network's clock on which the player comes, and four chests in thirty.</summary>
public sealed class DailyLoginManager : MonoSingleton<DailyLoginManager>
{
    public const string DAILY_LOGIN_DATA = "DAILY_LOGIN_DATA";
    public const int START_LEVEL = 26, SEVEN_DAYS = 7, TOTAL_DAYS = 30, ALL_ROUNDS_TOTAL_DAYS = 750,
        TOTAL_REWARD_COUNT = 4;

    private const string Source = "DailyLoginGiftPack", DueKey = "DailyLoginTodayCanPop";
    private const string TimeForm = "yyyy-MM-dd HH:mm:ss";

    private readonly Saved<DailyLoginData> record = new(DAILY_LOGIN_DATA, isSound: static data => data is
    {
        lastLoginTime: not null, sevenLoginDays: >= 0 and < SEVEN_DAYS, totalRewardRounds: > 0, totalLoginDays: >= 0,
    });

    public DailyLoginData DailyLoginData => record.Value;

    public bool IsOpen => DailyLoginData.isOpen || PuzzleMatchManager.CurrentLevel >= START_LEVEL;

    /// <summary>None before the first.</summary>
    public DateTime? LastLogin
    {
        get => DateTime.TryParseExact(DailyLoginData.lastLoginTime, TimeForm, CultureInfo.InvariantCulture, default,
            out var time)
            ? time
            : null;
        set => record.Change(data => data.lastLoginTime = $"{value?.ToString(TimeForm, CultureInfo.InvariantCulture)}");
    }

    /// <summary>A day is due and has not been claimed.</summary>
    public bool TodayCanPop
    {
        get => GameEntry.Setting.GetBool(DueKey, false);
        set => GameEntry.Setting.SetBool(DueKey, value);
    }

    /// <summary>The days that were claimed before this round. The last round stays when all are done.</summary>
    public int RoundStart =>
        Math.Min(TOTAL_DAYS * DailyLoginData.totalRewardRounds, ALL_ROUNDS_TOTAL_DAYS) - TOTAL_DAYS;

    public IEnumerable<DRTotalDays> Chests =>
        GameEntry.DataTable.Rows<DRTotalDays>().OfRound(RoundStart / TOTAL_DAYS + 1);

    public void Init()
    {
        var written = DailyLoginData.lastLoginTime;
        if (written.Length == 0 || LastLogin is not null) return;
        // What no language can read counts as today.
        LastLogin = written.TryParseDateInAll(out var time) ? time : TimeUtils.Now;
    }

    public void BeginDay()
    {
        TodayCanPop = true;
        record.Change(static data => data.isOpen = true);
    }

    /// <summary>Shows a due day to a player who is at home.</summary>
    public void CheckShowDailyLoginDialog()
    {
        if (TodayCanPop && !TileEntryManager.InTileGame)
            GameEntry.UI.OpenInTurn(static () => GameEntry.UI.OpenUIForm(UIFormType.DailyLoginActivityDialog));
    }

    public static List<RewardItem> GetSevenLoginDaysReward(int day) =>
        GameEntry.DataTable.Rows<DRSevenDays>().ElementAtOrDefault(day) is { } row
            ? Rewards(row.RewardFor(HasAlbum))
            : [];

    public static List<RewardItem> GetTotalDaysReward(DRTotalDays row) => Rewards(row.RewardFor(HasAlbum));

    /// <summary>Grants the day that is due, and the chest that it reaches.</summary>
    public DailyClaim? Claim()
    {
        if (!TodayCanPop) return null;
        TodayCanPop = false;
        var (day, total) = (DailyLoginData.sevenLoginDays, DailyLoginData.totalLoginDays + 1);
        var chest = Chests.FirstOrDefault(row => row.TotalDays == total) is { } reached
            ? GetTotalDaysReward(reached)
            : [];
        var claim = new DailyClaim(day, GetSevenLoginDaysReward(day), chest);
        ItemManager.Instance.GetRewards([.. claim.Gifts, .. chest], Source);
        SetDays(total, day + 1);
        return claim;
    }

    public void SetDays(int total, int ofWeek) => record.Change(data =>
    {
        data.totalLoginDays = total;
        data.sevenLoginDays = ofWeek % SEVEN_DAYS;
        data.totalRewardRounds = total / TOTAL_DAYS + 1;
    });

    private static bool HasAlbum => DecorationManager.Instance.IsDecorationUnLock();

    private static List<RewardItem> Rewards(string text) => text.Length > 0 ? ItemManager.String2RewardList(text) : [];
}
