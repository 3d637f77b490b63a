namespace LumoGame;

/// <summary>The saved record of one season.</summary>
public sealed class PassStateData
{
    public const int CurrentVersion = 2;

    public int grade, crown_num = 1;
    public bool coin_bank_claimed;

    /// <summary>The last second of the season, counted from 1970 on the player's wall clock.</summary>
    public long end_time;

    public int end_notice_gap;
    public bool has_show_start_popup, has_show_remind_popup, has_buy_pass, has_buy_deluxe_pass;

    /// <summary>The season before has ended, and the player has not heard of it.</summary>
    public bool is_goodbye_due;

    /// <summary>Unix seconds of the day that has brought the last daily reward.</summary>
    public long today_login_time;

    public int Version = CurrentVersion;
    public List<int> claim_ids = [], bonus_claim_ids = [], pass_claim_ids = [];

    public static bool IsSound(PassStateData data) => data is
    {
        grade: >= 0, crown_num: >= 0, end_time: > 0 and <= uint.MaxValue, today_login_time: >= 0 and <= uint.MaxValue,
        claim_ids: not null, bonus_claim_ids: not null, pass_claim_ids: not null,
    };
}

/// <summary>A grade, and the crowns gathered of those that the next one needs.</summary>
public readonly record struct PassProgress(int Grade, int Crown, int Total);

/// <summary>One grade of the ladder, seen through the record of its season.</summary>
public sealed class AmorelSeasonGradeReward(DRPassReward row, int totalCrowns, PassStateData season)
{
    public PassStateData Season => season;

    public int grade => row.Id;

    public int need_crown => row.NeedCrown;

    /// <summary>The crowns at which it is reached.</summary>
    public int total_crown_num => totalCrowns;

    public string? box_image => row.PassRewardIcon is "" or "-1" ? null : row.PassRewardIcon;

    public RewardItem? free_reward { get; } = Read(row.FreeReward).FirstOrDefault();

    public RewardItem? bonus_reward { get; } = Read(row.BonusReward).FirstOrDefault();

    public List<RewardItem> pass_rewards { get; } = Read(row.PassReward);

    public bool free_claim => season.claim_ids.Contains(grade);

    public bool bonus_claim => season.bonus_claim_ids.Contains(grade);

    public bool pass_claim => season.pass_claim_ids.Contains(grade);

    public bool IsReached => grade <= season.grade;

    public bool FreeWaits => IsReached && free_reward is not null && !free_claim;

    public bool BonusWaits => IsReached && bonus_reward is not null && !bonus_claim;

    public bool PassWaits => IsReached && season.has_buy_pass && pass_rewards.Count > 0 && !pass_claim;

    public bool AnyWaits => FreeWaits || BonusWaits || PassWaits;

    /// <summary>How many of its rewards are not claimed; those of the pass count only for who has paid.</summary>
    public int Untaken
    {
        get
        {
            var free = free_reward is not null && !free_claim;
            var bonus = bonus_reward is not null && !bonus_claim;
            var pass = season.has_buy_pass && pass_rewards.Count > 0 && !pass_claim;
            return ((bool[])[free, bonus, pass]).Count(static waits => waits);
        }
    }

    private static List<RewardItem> Read(string text) => ItemManager.Instance.HandleRewardStr(text) ?? [];
}
