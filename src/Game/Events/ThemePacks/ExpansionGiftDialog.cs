/*
 * Sells three bundles strictly in order, with receiveGiftCount as both the number bought and the
 * index of the next one for sale. Taps and ShowState compare each card's index with that count. A
 * red dot, kept per game, tells the hub entry that a purchase has opened a further stage; opening
 * the dialog clears it.
 */
using static LumoGame.GiftCard.State;

namespace LumoGame;

/// <summary>Three bundles, each unlocked by the one before.</summary>
public sealed class ExpansionGiftDialog : ThemeOfferDialog
{
    private const string TextInTurn = "30957", TextThanks = "30956", TextNotYet = "30958", TextBundle = "1022102";

    private static readonly PerGame<bool> redDot = new();

    public PackFrame Frame = null!;
    public GiftCard[] Stages = [];
    public Label txtTips = null!;

    /// <summary>The last visit has unlocked a bundle that is still to be had.</summary>
    public static bool hasRedDot => redDot.Value;

    protected override PackFrame OfferFrame => Frame;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        foreach (var (index, card) in Stages.Index())
            card.BuyButton.Button.Clicked.Add(() =>
            {
                // With one stage received, card 0 does nothing, card 1 is bought and card 2 is
                // refused. The dot is set from the record when the reward callback runs, so the
                // last stage leaves none.
                if (index > Phase.receiveGiftCount) card.Refuse(TextNotYet);
                else if (index == Phase.receiveGiftCount) Buy(Rows[index], () => redDot.Value = Phase.CanBuy());
            });
    }

    protected override void Fill()
    {
        redDot.Value = false;
        foreach (var (index, card) in Stages.Index())
        {
            card.Fill(Rows[index]);
            card.Title.Text = TextBundle.ToLocalizedString(index + 1);
        }
    }

    protected override void ShowState()
    {
        var bought = Phase.receiveGiftCount;
        txtTips.TextKey = Phase.CanBuy() ? TextInTurn : TextThanks;
        foreach (var (index, card) in Stages.Index())
            card.Show(index < bought ? Finished : index == bought ? CanBuy : Locked);
    }

    /// <summary>
    /// Fill and Buy change the red dot without telling the hub; this event makes VibeGiftEntry read
    /// it again.
    /// </summary>
    protected override void AfterAnimationClose() =>
        EventManager.Instance.NotifyEvent(Constant.Event.SalesDialogPurchased);
}
