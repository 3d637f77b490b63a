/*
 * Fills its labels from one shop row and buys that row, telling the shop to refresh when the
 * reward comes rather than when the popup closes.
 */
namespace LumoGame;

/// <summary>The shop's offer to end the advertisements.</summary>
public sealed class RemoveADSOfferItem : ProductCell
{
    public Label txtOriginPrice = null!, tipsTxt = null!, numTxt = null!;

    public void RefreshUI(DRShop row)
    {
        ShowPrice(row);
        txtOriginPrice.ShowFormerPrice(row);
        tipsTxt.ShowMark(row.DiscountStringPopup);
        numTxt.Text = row.Rewards().FirstOrDefault().AmountText();
    }

    public override void OnPurchaseClick() => Buy(TellShop, source: RemoveADSOfferDialog.Source);
}
