/*
 * Sells one bundle and hands out a second one free once the first is paid for. Fill sets the
 * goods, and ShowState derives both cards from the phase's record. A free tap goes to
 * VibeThemeManager, which books and grants the gift and calls ShowChange when the reward popup has
 * closed.
 */
using static LumoGame.GiftCard.State;

namespace LumoGame;

/// <summary>One bundle that is paid for, and unlocks a free one.</summary>
public sealed class DoubleGiftDialog : ThemeOfferDialog
{
    private const string TextBuyFirst = "30953";

    public PackFrame Frame = null!;
    public GiftCard Paid = null!, Free = null!;
    public Node Unlocked = null!;

    protected override PackFrame OfferFrame => Frame;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Paid.BuyButton.Button.Clicked.Add(() => Buy(Rows[0]));
        Free.BuyButton.Button.Clicked.Add(OnFreeClick);
    }

    protected override void Fill()
    {
        Paid.Fill(Rows[0]);
        Free.Fill(Phase.FreeGift());
        Free.BuyButton.ShowFree();
    }

    protected override void ShowState()
    {
        Paid.Show(Phase.state ? Finished : CanBuy);
        // Three steps: locked before the purchase, to be had while the gift is owed, finished once
        // receiveGiftCount is 2.
        Free.Show(!Phase.state ? Locked : Phase.OwesFreeGift() ? CanBuy : Finished);
        Unlocked.Active = Phase.OwesFreeGift();
    }

    private void OnFreeClick()
    {
        // A tap after the gift was taken also gets here; the manager returns early when nothing is
        // owed, so it is granted once.
        if (Phase.state) VibeThemeManager.Instance.SuccessGainFreeGift(Phase, ShowChange);
        else Free.Refuse(TextBuyFirst);
    }
}
