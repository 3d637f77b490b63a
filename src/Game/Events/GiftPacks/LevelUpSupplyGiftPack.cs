/*
 * Fills one level's page of the gift pack dialog from its shop row and the claim state kept in the
 * pack. Either button claims through the pack manager, and ShowClaimed then presents the returned
 * rewards and redraws both buttons. The claim comes before the showing, so a page that has gone
 * loses only the show.
 */
namespace LumoGame;

/// <summary>
/// A level's pack, with a free reward and one for an advertisement; both can be had without buying it.
/// </summary>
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
        Btn_FreeReward.AskNothing(() => ShowClaimed(pack, Packs.Claim(pack, forAd: false)), TextClaim);
        Btn_AdReward.ShowAd();
        ShowClaim(Btn_FreeReward, Obj_FreeRedDot, pack.FreeClaim);
        ShowClaim(Btn_AdReward, Obj_AdRedDot, pack.AdClaim);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Btn_AdReward.Button.Clicked.Add(OnClickAdReward);
    }

    private void OnClickAdReward()
    {
        // Without a pack there is nothing to claim, so no advertisement is started.
        if (Pack is not { } pack) return;
        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_supply_free_ads, () => Packs.Claim(pack, forAd: true),
            rewards => ShowClaimed(pack, rewards), RetryAdWhenNoCache: false);
    }

    private static void ShowClaim(PriceButton button, Node dot, int claim)
    {
        // Button and dot go together: both are on only while the reward is unclaimed, and any
        // other state puts the taken text on the button.
        button.Button.Interactable = dot.Active = claim == GiftPackData.Unclaimed;
        if (!dot.Active) button.ShowFree(TextTaken);
    }

    private bool ShowClaimed(GiftPackData pack, List<RewardItem> rewards)
    {
        // An advertisement may end after this page has gone.
        if (!ActiveAndEnabled) return false;
        // A pack that this claim has ended is still on its page, so the refresh that may remove
        // the page waits until the rewards are closed.
        UIManager.ShowGranted(rewards, closed: () =>
        {
            if (!pack.IsActive) EventManager.Instance.NotifyEvent(Constant.Event.RefreshGiftPackPage);
        });
        UpdateUI();
        return true;
    }
}
