namespace LumoGame;

/// <summary>A level's pack, with a free reward and one for an advertisement; both can be had without buying it.</summary>
public sealed class LevelUpSupplyGiftPack : GiftPackBasePage
{
    private const string TextTitle = "1025902", TextClaim = "20144", TextTaken = "10499";

    public LiveReward FreeGoods = null!, AdGoods = null!;
    public PriceButton Btn_FreeReward = null!, Btn_AdReward = null!;
    public Node Obj_FreeRedDot = null!, Obj_AdRedDot = null!;

    protected override void UpdateUI(GiftPackData pack, DRShop row)
    {
        Bundle.Frame.Title.Text = TextTitle.ToLocalizedString(row.UnlockLevel);
        FreeGoods.RefreshUI(ShopManager.Instance.HandleRewardStr(row.FreeReward) ?? []);
        AdGoods.RefreshUI(ShopManager.Instance.HandleRewardStr(row.ADReward) ?? []);
        Btn_FreeReward.AskNothing(() => Claim(pack, forAd: false), TextClaim);
        Btn_AdReward.AskAd(AdsTuKey.AD_supply_free_ads, () => Claim(pack, forAd: true));
        ShowClaim(Btn_FreeReward, Obj_FreeRedDot, pack.FreeClaim);
        ShowClaim(Btn_AdReward, Obj_AdRedDot, pack.AdClaim);
    }

    private static void ShowClaim(PriceButton button, Node dot, int claim)
    {
        button.Button.Interactable = dot.Active = claim == GiftPackData.Unclaimed;
        if (!dot.Active) button.ShowFree(TextTaken);
    }

    // An advertisement may end after this page has gone.
    private void Claim(GiftPackData pack, bool forAd)
    {
        Packs.Claim(pack, forAd, () =>
        {
            if (!pack.IsActive) RefreshPages();
        });
        if (this.Alive()) UpdateUI();
    }
}
