/*
 * Leads to the dialog that sells the removal of advertisements, from level 12 on, while buying is
 * enabled and the shop still returns the regular offer.
 */
namespace LumoGame;

public sealed class RemoveADsGiftEntry : EventEntry<RemoveADsGiftEntry>
{
    private const int FirstLevel = 12;
    private const string TextCaption = "710006";

    protected override bool IsShown => IAPManager.IAPEnable && PuzzleMatchManager.CurrentLevel >= FirstLevel
        && ShopManager.Instance.GetRemoveADSOfferInOrigin() is not null;

    protected override int[] RefreshedBy =>
        [Constant.Event.FetchVIPDataDone, Constant.Event.RemoveAdsOfferPurchased, Constant.Event.OnBuyVipSuccess];

    protected override void Fill() => View.ShowCaption(TextCaption.ToLocalizedString());

    /// <summary>
    /// Opens without data, so the dialog has no close callback to run.
    /// </summary>
    protected override void OnClick() => GameEntry.UI.OpenUIForm(UIFormType.RemoveADSOfferDialog);
}
