namespace LumoGame;

/// <summary>Keeps the story gift that the server offers, and whether the player has looked at it.</summary>
public sealed class StoryGiftProxy(string proxyName) : BaseProxy<StoryGiftConfigModel>(proxyName)
{
    public bool EntryIsClicked
    {
        get => Model.gift is { clicked: true };
        set => Change(model => model.gift?.clicked = value);
    }

    /// <summary>A gift at the same price counts as seen before.</summary>
    public void UpdateConfig(StoryGiftConfigModel sgConfig)
    {
        var (clicked, price) = (EntryIsClicked, Model.gift?.real_price ?? 0);
        Model = sgConfig.Clone();
        if (Model.gift is { } gift && gift.real_price == price) gift.clicked = clicked;
        Save();
    }

    public bool HasStoryGift() =>
        Model.gift is { purchase_id.Length: > 0 } gift && gift.purchased_num < gift.max_purchase_num;

    public void AddPurchaseNum()
    {
        Model.gift?.purchased_num += 1;
        Change(static model => model.countdown = 0);
        EventManager.Instance.NotifyEvent(Constant.Event.UIMainButtonRefresh);
    }
}

/// <summary>Keeps the special gift that the server offers.</summary>
public sealed class SpecialGiftProxy(string proxyName) : BaseProxy<SpecialGiftData>(proxyName)
{
    public void UpdateConfig(SpecialGiftData model)
    {
        Model = model.Clone();
        Save();
    }
}
