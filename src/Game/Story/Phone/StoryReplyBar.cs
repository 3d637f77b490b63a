/*
 * Takes the player's part in a conversation. Draft or Offer sets Waits, the caller polls it, and a
 * tap passes through Pick, which reports a chosen reply and returns the bar to rest, so that Waits
 * falls. A priced first reply goes through Pay before Pick. Withdraw clears the waiting state
 * without reporting anything.
 */
namespace LumoGame;

/// <summary>
/// The lower end of a conversation: at rest, with a message to send, or with two replies to pick from.
/// </summary>
public sealed class StoryReplyBar : Component
{
    private const float FadeSeconds = .2f;
    private const string TextTooFewDiamonds = "712001";
    private const int PaidSound = 4013;

    public Node bgObj = null!, selectUI = null!, Cost = null!;
    public Button SendBtn = null!, UpBtn = null!, DownBtn = null!;
    public ShowOffEmoji DraftText = null!, selectStrText1 = null!, selectStrText2 = null!;
    public Image DraftImg = null!;
    public Label selectDiamondText = null!;

    /// <summary>
    /// Null while a message is merely to be sent; this tells the two waiting states apart, for
    /// Covered and for the taps.
    /// </summary>
    private (StoryMessageTalkContent First, StoryMessageTalkContent Second,
        Action<StoryMessageTalkContent> Picked)? offer;
    private bool showsDiamonds;

    /// <summary>Only meanwhile do taps count.</summary>
    public bool Waits { get; private set; }

    /// <summary>How much of the screen it hides.</summary>
    public float Covered => (offer is null ? bgObj : selectUI).Height;

    public void Rest()
    {
        Withdraw();
        SendBtn.Node.Active = false;
        if (selectUI.Active) selectUI.Vanish(FadeSeconds);
    }

    public void Withdraw()
    {
        // Closed only if this bar opened it, and before the flag is cleared, so calling Withdraw
        // again does nothing more.
        if (showsDiamonds) GameEntry.UI.CloseUIForm(UIFormType.SimpleValueAreaUI);
        Waits = false;
        offer = null;
        showsDiamonds = false;
    }

    public void Draft(string text, Sprite? picture)
    {
        Waits = true;
        DraftImg.Sprite = picture;
        DraftImg.Node.Active = picture is not null;
        SendBtn.Node.Appear(FadeSeconds);
        DraftText.SetText(text);
    }

    /// <summary>Only the first may have a price.</summary>
    public void Offer(StoryMessageTalkContent first, StoryMessageTalkContent second,
        Action<StoryMessageTalkContent> picked)
    {
        var price = PriceOf(first);
        Waits = true;
        offer = (first, second, picked);
        Cost.Active = price > 0;
        selectDiamondText.Text = $"{price}";
        selectUI.Appear(FadeSeconds);
        // Ends the first text short of the price: a Cost 60 wide takes 56 off its right edge.
        // Without a price both texts end alike.
        selectStrText1.Node.OffsetMax =
            selectStrText2.Node.OffsetMax - new Vector2(Cost.Active ? Cost.Width - 4 : 0, 0);
        selectStrText1.SetText(first.LocalizationContent);
        selectStrText2.SetText(second.LocalizationContent);
        showsDiamonds = price > 0;
        if (showsDiamonds)
            GameEntry.UI.OpenUIForm(UIFormType.SimpleValueAreaUI,
                new SimpleValueAreaUI.Data(SimpleValueAreaUI.ShowCellType.Diamond));
    }

    public void OnSelectUpBtn()
    {
        // Without an offer nothing is charged, and Pick gets null. If Pay refuses, the offer
        // stands and the player can still take the other reply.
        if (offer is not { First: var reply } || Pay(reply)) Pick(offer?.First);
        else UIManager.ToastLocalized(TextTooFewDiamonds);
    }

    public void OnSelectDownBtn() => Pick(offer?.Second);

    protected override void OnCreated()
    {
        UpBtn.Clicked.Add(OnSelectUpBtn);
        DownBtn.Clicked.Add(OnSelectDownBtn);
        // Sending can share this handler: a draft has no offer, so Pick gets null and just puts
        // the bar to rest.
        SendBtn.Clicked.Add(OnSelectDownBtn);
    }

    /// <summary>
    /// A score of 30 costs 30 until its paymentId is marked as paid, and 0 from then on.
    /// </summary>
    private static int PriceOf(StoryMessageTalkContent reply) =>
        reply.score > 0 && !StoryMemory.IsPaid(reply.paymentId) ? reply.score : 0;

    private static bool Pay(StoryMessageTalkContent reply)
    {
        var price = PriceOf(reply);
        if (price == 0) return true;
        // Checked before anything is changed, so a refusal leaves both diamonds and memory as they
        // were.
        if (!ProxyManager.userProxy.HasDiamonds(price)) return false;
        ProxyManager.userProxy.AddDiamond(-price);
        StoryMemory.MarkPaid(reply.paymentId);
        GameEntry.Sound.PlaySound(PaidSound);
        return true;
    }

    private void Pick(StoryMessageTalkContent? reply)
    {
        // Turns down a second tap while the panel is still fading out.
        if (!Waits) return;
        if (reply is not null && offer is var (first, second, picked))
        {
            StoryMemory.Keep(reply.keep, [first.keep, second.keep]);
            // Comes before Rest, which clears Waits: the caller must have the reply before its
            // wait ends.
            picked(reply);
        }
        Rest();
    }
}
