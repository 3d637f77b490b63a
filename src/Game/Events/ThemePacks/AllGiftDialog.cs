/*
 * Sells three single bundles beside one that holds them all, and takes one purchase per phase. The
 * base dialog checks the offer on opening, then calls Fill for goods and prices and ShowState for
 * what is bought; ShowState runs again after a purchase. Rows has the singles in card order and
 * the full bundle last, so cards and rows are matched by position.
 */
using static LumoGame.GiftCard.State;

namespace LumoGame;

/// <summary>One of three bundles, or all of them at once. One purchase ends the offer.</summary>
public sealed class AllGiftDialog : ThemeOfferDialog
{
    private const string TextChoose = "30954", TextChosen = "30955", TextThanks = "30956", TextBundle = "1022003";

    public PackFrame Frame = null!;
    public GiftCard[] Singles = [];
    public GiftCard All = null!;
    public Label txtTips = null!, txtDiscount = null!;

    protected override PackFrame OfferFrame => Frame;

    private DRShop AllRow => Rows[^1];

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        // Appending All gives it index 3, the last of the four rows. Rows and Phase are read at
        // the tap because the base sets them only in OnOpen.
        foreach (var (index, card) in Singles.Append(All).Index())
            card.BuyButton.Button.Clicked.Add(() =>
            {
                if (Phase.state) card.Refuse(TextChosen);
                else Buy(Rows[index]);
            });
    }

    protected override void Fill()
    {
        foreach (var (index, card) in Singles.Index())
        {
            card.Fill(Rows[index]);
            card.Title.Text = TextBundle.ToLocalizedString(index + 1);
        }
        All.Fill(AllRow);
        var popup = AllRow.DiscountStringPopup;
        txtDiscount.ShowMark(popup.Length > 0 ? popup : AllRow.DiscountStringEntrance);
    }

    protected override void ShowState()
    {
        txtTips.TextKey = Phase.state ? TextThanks : TextChoose;
        // Zip ends with the singles, which leaves out the full bundle's row. With rows 70 to 73,
        // buying 71 finishes the second card and locks the other two; buying 73 finishes all
        // three.
        foreach (var (card, row) in Singles.Zip(Rows))
        {
            var received = Phase.subBuyGiftId == row.Id || Phase.subBuyGiftId == AllRow.Id;
            card.Show(!Phase.state ? CanBuy : received ? Finished : Locked, grey: Phase.state);
        }
        All.Show(CanBuy);
        All.Node.Active = !Phase.state;
    }
}
