/*
 * Hooks advertisements into the home screen: Join only registers handlers, and their work is done
 * when home runs its opening and popup steps.
 */
namespace LumoGame;

public sealed class AdsAtHome : IHomeFeature
{
    public void Join(HomeHooks home)
    {
        home.Opened.Add(MakeUpForCrash);
        home.Popups.Add(HomeStep.FirstInterstitial, () =>
        {
            if (InterAdUtils.ShouldShowInterAdGuide) InterAdUtils.ShowInterAdGuide("");
        });
        home.Popups.Add(HomeStep.RemoveAdsOffer, InterAdUtils.CheckShowADSOfferDialog);
    }

    private static void MakeUpForCrash()
    {
        var oops = OopsManage.Instance;
        if (!oops.CanOpenOops() || oops.GetOopsKey() is not { Length: > 0 } placement) return;
        // Forgotten before anything is given, so the same key does not bring a second apology.
        oops.ResetOopsKey();
        if (ABTestManager.Instance.AdCrashOptimizationExp == ExpGroup.Exp_2)
        {
            GameEntry.UI.OpenInTurn(static () => GameEntry.UI.OpenUIForm(UIFormType.OppsRewardDialog));
            TLog.adcrash_popup_show(placement);
        }
        // Coins do not depend on the experiment group; only the dialog does.
        if (oops.GetOopsRewardCount() == 0) return;
        ProxyManager.userProxy.AddCoin(oops.GetOopsRewardCount(), true);
        oops.ResetOopsRewardCount();
    }
}
