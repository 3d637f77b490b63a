namespace LumoGame;

/// <summary>The server's settings of gifts and tasks.</summary>
public sealed class TasksDiamondConfigModel
{
    public StoryGiftConfigModel? story_gift;
    public CommonBootCoinTaskModel? coin_task;
    public Story_task_prop? story_task_prop;
    public ComeBackGift? back_gift;
    public SpecialGiftData? special_gift;
    public ThirtyDaySignInData? sign_in;
}

/// <summary>What locked tasks cost in diamonds.</summary>
public sealed record Story_task_prop(List<ConfigItem>? config);

/// <summary>The price of the unlockings from the first number to the second, both included.</summary>
public sealed record ConfigItem(int min, int max, int num);

/// <summary>When coins are offered for an advertisement: in a dialog, and on the task list.</summary>
public sealed record CommonBootCoinTaskModel(int interval, DressCoinTaskDialogItem? dialog,
    DressCoinTaskDialogItem? task);

public sealed record DressCoinTaskDialogItem(bool enable, int interval, int pop_limit, string? award_type,
    List<DressCoinTaskCoinItem>? coin);

/// <summary>An amount of coins and its chance, from 0 to 1.</summary>
public sealed record DressCoinTaskCoinItem(int num, double rate);

/// <summary>A gift that is offered at a place of the story.</summary>
public sealed class StoryGiftConfigModel
{
    public bool enable;
    public int level, line_id, line_sequence, coin_num, countdown;
    public bool need_recommend;
    public double live_num;
    public StoryGiftConfig? gift;

    public StoryGiftConfigModel Clone() => (StoryGiftConfigModel)MemberwiseClone();
}

/// <summary>A gift that is offered for a limited time.</summary>
public sealed class SpecialGiftData
{
    public bool enable;
    public int level, countdown, pop_num;
    public SpecialGiftContentModel? gift;

    public SpecialGiftData Clone() => (SpecialGiftData)MemberwiseClone();
}

/// <summary>What a gift holds and costs.</summary>
public class SpecialGiftContentModel
{
    public string purchase_id = "", name = "";
    public int discount, purchased_num, max_purchase_num;
    public double original_price, real_price;
    public List<OldItemData> prizes = [];

    public SpecialGiftContentModel Clone() => (SpecialGiftContentModel)MemberwiseClone();
}

public sealed class StoryGiftConfig : SpecialGiftContentModel
{
    public bool clicked;
}

/// <summary>The gifts for a player who comes back.</summary>
public sealed record ComeBackGift(bool enable, bool sign_in_enable, ComeBackGiftSignIn? sign_in, string? type,
    List<OldItemData>? prizes);

public sealed record ComeBackGiftSignIn(bool can_sign, int countdown, List<ComeBackGiftItem>? gift, int round,
    int sign_day);

public sealed record ComeBackGiftItem(bool can_sign, int day, List<OldItemData>? prizes);

/// <summary>Thirty days of rewards, on a free and a paid track.</summary>
public sealed class ThirtyDaySignInData
{
    public bool enable;
    public int cur_day;
    public bool has_pro;
    public SignInProInfo? pro_info;
    public int pro_countdown;
    public List<int>? get_more_day;
    public List<ThirtyDaySignInRewardData>? reward_list;

    public ThirtyDaySignInData Clone() => (ThirtyDaySignInData)MemberwiseClone();
}

public sealed record ThirtyDaySignInRewardData(int day, List<IAPRewardsItem>? free_reward_list,
    List<IAPRewardsItem>? pro_reward_list,
    bool can_get_more, bool has_signin_free, bool has_signin_pro);

public sealed record SignInProInfo(string? name, string? purchase_id, float real_price);

[StandsReady]
public sealed record GoldenSpecialSynsModel(int round, int ticket_num);
