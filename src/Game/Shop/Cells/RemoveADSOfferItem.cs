namespace LumoGame;

/// <summary>The shop's offer to end the advertisements.</summary>
public sealed class RemoveADSOfferItem : ProductCell
{
    public Label txtOriginPrice = null!, tipsTxt = null!, numTxt = null!;

    public override void OnPurchaseClick() => Buy(TellShop, source: RemoveADSOfferDialog.Source);

    protected override void OnEnabled()
    {
        // The gallery and the checks have no game around them.
        if (!GameEntry.UI.Alive() || ShopManager.Instance.GetRemoveADSOfferInOrigin() is not { } row) return;
        ShowPrice(row);
        txtOriginPrice.ShowFormerPrice(row, tipsTxt);
        numTxt.Text = row.Rewards().FirstOrDefault().AmountText();
    }
}
