/*
 * Sells a full set of lives, either for diamonds or for watching an ad. The paid refill has two
 * stages: the click checks the purse and starts the diamond animation, and Refill, handed over as
 * its callback, takes the diamonds and grants the lives. ShowingAnimation spans both stages and
 * keeps a second click from paying twice.
 */
namespace LumoGame;

public partial class GetLifeDialog
{
    /// <summary>Lives are unlimited for so long after a refill for diamonds.</summary>
    public static readonly TimeSpan FreeTime = TimeSpan.FromMinutes(10);

    private const int DiamondNeedAmount = 500, ShopSource = 2;
    private const string Placement = AdsTuKey.AD_fill_live;

    public Button refillButton = null!, adButton = null!;
    public Label DiamondText = null!, fullLives = null!;
    public Node DiamondIcon = null!;

    private bool ShowingAnimation;

    private static bool CanPay => ProxyManager.userProxy.HasDiamonds(DiamondNeedAmount);

    public void OnRefillClick()
    {
        if (ShowingAnimation) return;
        if (!CanPay)
        {
            UIManager.OfferDiamonds(DiamondNeedAmount, new ShopDialog.Data { source_type = ShopSource });
            Report(Step.Refill);
            return;
        }
        ShowingAnimation = true;
        Report(Step.Refill, DiamondNeedAmount);
        // The animation starts at the dialog's own bar if it is shown, else at the main page's;
        // without a main page the own bar serves even while hidden.
        var bar = !valueArea.Active && UIManager.TryGetMainPageUI(out var hub) ? hub.ValueArea : valueArea;
        TrailPlayUI.Instance.ShowDiamond(bar.Child("DiamondCurrentCell/Diamond")!, DiamondIcon, consume: true, Refill);
    }

    public void OnAdClick()
    {
        AdManager.Instance.ShowRewardedAD(Placement, () =>
        {
            FillLives();
            EnergyCDManager.Instance.ResetNoFullCountDown();
            return [];
        });
        Report(Step.Advertisement);
    }

    private void Refill()
    {
        // Cleared before the check, so that a refill given up below does not block the next click.
        ShowingAnimation = false;
        // While the diamonds fly, they may be spent elsewhere, and the last missing life may come back by itself.
        if (!CanPay || !AreWanting) return;
        TLog.diamond_cost("hp_show", DiamondNeedAmount);
        ProxyManager.userProxy.AddDiamond(-DiamondNeedAmount);
        TLog.diamond_use("free_lives_gain", DiamondNeedAmount);
        FillLives();
        SoundManager.instance.PlaySound("heart-in");
        EnergyCDManager.Instance.StartLifeNotConsumeCountDown((int)FreeTime.TotalSeconds);
    }

    /// <summary>
    /// Adds just the difference: were the maximum 5, a player with 3 lives would get 2. The bound
    /// of 0 keeps a surplus from being taken away.
    /// </summary>
    private static void FillLives() => ProxyManager.userProxy.AddLive(Math.Max(0, UserModel.MAX_LIVE_POINT - Lives));
}
