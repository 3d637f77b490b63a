/*
 * Fills the bubble for one of two questions, told apart by whether bubble data is given: keep or
 * pop with a price and a countdown, or sell with a list of rewards. Open sets up all the parts
 * anew each time, then places the bubble at the anchor and pops it in.
 */
using Merge;

namespace LumoGame;

/// <summary>The speech bubble of <see cref="MergeBubbleDialog"/>, in the store's colour.</summary>
public sealed class MergeBubblePanel : TipBubble
{
    private const string TextKeep = "1028901", TextSell = "31585";
    private const float Gap = 2, Margin = 8;

    public CountdownLabel Countdown = null!;
    public Node Gifts = null!, ForBubble = null!, ForSale = null!;
    public Button BuyButton = null!;
    public Button[] RemoveButtons = [];
    public Label Price = null!;
    public BoxRewardItemCell Gift = null!;

    private readonly SlotList<BoxRewardItemCell> gifts = new();

    public void Open(MergeBubbleDialog.PositionData question)
    {
        var bubble = question.Bubble;
        Dye(MallArt.ToneOf(question.ShopAssetPrefix));
        Text_Tips.TextKey = bubble is null ? TextSell : TextKeep;
        Countdown.Node.Active = ForBubble.Active = bubble is not null;
        ForSale.Active = bubble is null;
        if (bubble is not null)
        {
            Price.Text = $"{bubble.NeedCoin}";
            // ExpireSeconds is a UTC time in Unix seconds: expiry at 1000 and a clock at 940 leave
            // 60.
            Countdown.Follow(() => bubble.ExpireSeconds - new MergeSystemTimeSource().GetUtcNowUnixSeconds());
        }
        gifts.Init(Gift, Gifts, hidePrefab: false);
        // The count must be set before the pairing below, so that each reward has a cell; a
        // question without rewards leaves 0.
        gifts.SetCount(question.Rewards.Count);
        foreach (var (cell, reward) in gifts.Zip(question.Rewards)) cell.Refresh(reward);
        StandAt(Node.Parent!.ToLocal(question.AnchorWorldPosition), over: true, Gap, Margin, question.ContentScale);
        Node.PopIn(scale: question.ContentScale);
    }
}
