namespace LumoGame;

/// <summary>A pack of diamonds; until its first purchase a badge tells what that adds.</summary>
public sealed class GemCell : ProductCell
{
    private const float TurnTime = .5f, Stay = 3.5f;

    public Image Heap = null!;
    public Label showTxt = null!, giveTxt = null!, tipsTxt = null!;

    /// <summary>A second text, which can take turns with the amount on the badge.</summary>
    public Label? mcText;

    public void RefreshUI(DRShop model)
    {
        ShowPrice(model);
        var diamonds = model.Rewards().FirstOrDefault();
        tipsTxt.ShowMark(model.RightDiscountString, model.Name3);
        showTxt.Text = diamonds.AmountText();
        if (diamonds is not null) Heap.Sprite = ShopPictures.Heap(diamonds);
        var gift = ShopManager.Instance.FirstGiftOf(model);
        giveTxt.ShowTag(gift > 0 ? gift.Gained() : "");
    }

    public override void OnPurchaseClick() => Buy(null, TellShop);

    public void ShowGiveText() => TakeTurn(giveTxt, ShowMCText);

    public void ShowMCText() => TakeTurn(mcText, ShowGiveText);

    public void ShowText(int turns) => After(turns * TurnTime, ShowMCText);

    private void TakeTurn(Label? text, Action next)
    {
        if (!text.Alive()) return;
        Motion.Sequence().OwnedBy(Node, endWithHiding: true)
            .Append(text.Node.ScaleTo(1, TurnTime)).Wait(Stay).Append(text.Node.ScaleTo(0, TurnTime))
            .OnComplete(next);
    }
}
