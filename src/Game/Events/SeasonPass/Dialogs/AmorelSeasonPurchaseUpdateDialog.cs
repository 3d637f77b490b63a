/*
 * Compares the two passes and sells them, taking its amounts, products and ownership from the
 * season manager. OnOpen fills the labels and gives each button its product through Offer. A
 * purchase ends in Leave for the plain pass or in ShowDeluxe for the deluxe one, and OnBoughtLate
 * picks between the same two when the purchase arrives late.
 */
namespace LumoGame;

public sealed class AmorelSeasonPurchaseUpdateDialog : PanelDialog<AmorelSeasonPurchaseUpdatePanel>
{
    public static void Open() => GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonPurchaseUpdateDialog);
}

/// <summary>The pass and the deluxe pass side by side; to an owner of the first it sells the upgrade.</summary>
public sealed class AmorelSeasonPurchaseUpdatePanel : DialogPanel
{
    private const int Source = 111;

    public PriceButton Btn_PassPurchase = null!, Btn_DeluxePassPurchase = null!;
    public Label Txt_PassCoinNum = null!, Txt_DeluxeCoinNum = null!, Txt_BankCoinNum = null!, Txt_DeluxeCrownNum = null!,
        UpgradeCoins = null!, UpgradeDiamonds = null!;
    public Node Rect_DeluxeCoin = null!, Obj_PassPurchasedMask = null!, UpgradeTag = null!, UpgradeGoods = null!;
    public AmorelSeasonDailyRewardTips Daily = null!;

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public override void OnOpen(object? userData)
    {
        var owned = Pass.IsPassPurchased;
        // Both passes show the first pass reward of the first row; an empty ladder leaves the two
        // labels blank.
        var coins = Pass.passRewards.FirstOrDefault()?.pass_rewards.FirstOrDefault();
        Txt_PassCoinNum.Text = Txt_DeluxeCoinNum.Text = coins?.RewardString ?? "";
        Txt_DeluxeCrownNum.Text = AmorelSeasonManager.DELUXE_GIVE_CROWN.Gained();
        Txt_BankCoinNum.Text =
            $"{Pass.SavedAt(Pass.CurrentLevel)}/{AmorelSeasonManager.COIN_BANK_NUM}";
        Daily.RefreshUI(AmorelSeasonManager.DailyRewards);
        Rect_DeluxeCoin.Active = !owned;
        Obj_PassPurchasedMask.Active = UpgradeTag.Active = UpgradeGoods.Active = owned;
        var upgrade = Pass.UpDeluxePassShopItem?.Rewards() ?? [];
        UpgradeCoins.Text = $"{upgrade.AmountOf(Constant.Item.Coin)}";
        UpgradeDiamonds.Text = $"{upgrade.AmountOf(Constant.Item.Diamond)}";
        // Who owns the plain pass is offered the upgrade, everyone else the whole deluxe pass.
        var deluxe = owned ? Pass.UpDeluxePassShopItem : Pass.DeluxePassShopItem;
        Offer(Btn_PassPurchase, Pass.PassShopItem, Leave);
        Offer(Btn_DeluxePassPurchase, deluxe, ShowDeluxe);
        TLog.Pass_Confirm_Show(Pass.CurrentCycleCount);
    }

    public override void OnBoughtLate()
    {
        // Deluxe is tested first: after an upgrade both passes are owned, and the other order
        // would skip the crown animation.
        if (Pass.IsDeluxePassPurchased) ShowDeluxe();
        else if (Pass.IsPassPurchased) Leave();
    }

    public override void OnClosed() => TLog.Pass_Confirm_Close(Pass.CurrentCycleCount);

    protected override void OnCreated()
    {
        foreach (var price in (PriceButton[])[Btn_PassPurchase, Btn_DeluxePassPurchase])
            price.Button.Clicked.Add(static () => TLog.Pass_Confirm_Pay_Click(Pass.CurrentCycleCount));
    }

    private static void Offer(PriceButton price, DRShop? product, Action shown)
    {
        // A missing product, or one that HasUse turns down, hides its button, and no price is
        // asked for it.
        price.Node.Active = product is not null && ShopManager.Instance.HasUse(product);
        if (price.Node.Active) price.AskMoney(product!, Source, shown);
    }

    private static void Leave() => GameEntry.UI.CloseUIForm(UIFormType.AmorelSeasonPurchaseUpdateDialog);

    private static void ShowDeluxe()
    {
        // The form goes first, so that the crowns fly over an uncovered pass screen; without that
        // screen there is no animation.
        Leave();
        if (AmorelSeasonUI.Instance is { } screen) screen.DeluxeUpgradeAnimation();
    }
}
