namespace LumoGame;

/// <summary>The server's settings of gifts and tasks.</summary>
public sealed class TasksDiamondConfigModel
{
    public StoryGiftConfigModel? story_gift;
    public CommonBootCoinTaskModel? coin_task;
    public Story_task_prop? story_task_prop;
    public SpecialGiftData? special_gift;
}

/// <summary>What locked tasks cost in diamonds.</summary>
public sealed record Story_task_prop(List<ConfigItem>? config);

/// <summary>The price of the unlockings from the first number to the second, both included.</summary>
public sealed record ConfigItem(int min, int max, int num);

/// <summary>When coins are offered for an advertisement: in a dialog, and on the task list.</summary>
public sealed record CommonBootCoinTaskModel(int interval, DressCoinTaskDialogItem? dialog, DressCoinTaskDialogItem? task);

public sealed record DressCoinTaskDialogItem(bool enable, int interval, int pop_limit, string? award_type, List<DressCoinTaskCoinItem>? coin);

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
}

public sealed class StoryGiftConfig : SpecialGiftContentModel
{
    public bool clicked;
}
