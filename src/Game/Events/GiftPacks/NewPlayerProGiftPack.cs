namespace LumoGame;

/// <summary>The pack that follows the new player's gift.</summary>
public sealed class NewPlayerProGiftPack : GiftPackBasePage
{
    public FilmGift FilmGift = null!;

    protected override void UpdateUI(GiftPackData pack, DRShop row) => FilmGift.Offer(AdsTuKey.AD_new_gift_pro_free,
        static () => [new(Constant.Item.Diamond, 200), new(Constant.Item.Coin, 200)]);
}
