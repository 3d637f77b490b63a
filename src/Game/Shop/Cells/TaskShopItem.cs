/*
 * Shows one offer in one of three styles and hides itself once that is bought.
 */
namespace LumoGame;

/// <summary>The offer at the foot of the task list.</summary>
public sealed class TaskShopItem : ProductCard
{
    public void RefreshUI(DRShop model)
    {
        var daily = model.Is(ShopType.daily_coin);
        var style = daily ? 1 : model.Is(ShopType.new_player_gift_progression) ? 2 : 0;
        // A daily coin row shows only currencies and limit_coin_up25; other rows show all their
        // goods.
        ShowCard(model, style, reward =>
            !daily || reward.IsCurrency() || reward.rewardID == Constant.Item.limit_coin_up25);
        offTxt.ShowMark(model.DiscountStringEntrance, model.Name3);
    }

    public override void OnPurchaseClick()
    {
        Buy(() =>
        {
            TellShop();
            // The reward may come after this cell is gone.
            if (this.Alive()) Node.Active = false;
        });
    }
}
