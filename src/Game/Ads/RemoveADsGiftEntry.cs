/*
 * Answers false to IsShown whatever the player owns, yet names the purchase events that refresh it
 * and the dialog for a click.
 */
namespace LumoGame;

[NotBuilt]
public sealed class RemoveADsGiftEntry : EventEntry<RemoveADsGiftEntry>
{
    protected override bool IsShown => false;

    protected override int[] RefreshedBy =>
        [Constant.Event.FetchVIPDataDone, Constant.Event.RemoveAdsOfferPurchased, Constant.Event.OnBuyVipSuccess];

    protected override void OnClick() => GameEntry.UI.OpenUIForm(UIFormType.RemoveADSOfferDialog);
}
