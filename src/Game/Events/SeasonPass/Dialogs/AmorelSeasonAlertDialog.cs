/*
 * Lists the pass rewards of the reached grades in cells taken from one template, and puts the
 * price of the pass on a button. Opening marks the reminder as shown, then fills the list and the
 * offer. A purchase, prompt or late, ends in Leave, which closes the form.
 */
namespace LumoGame;

/// <summary>The last call: lists what the pass would bring at once, and sells it.</summary>
public sealed class AmorelSeasonAlertDialog : BaseDialog
{
    private const int Source = 112;

    public CountdownLabel m_CountDown = null!;
    public ScrollView ScrollView = null!;
    public Node m_Root = null!;
    public AmorelSeasonReward m_Temp = null!;
    public PriceButton BuyButton = null!;

    private readonly SlotList<AmorelSeasonReward> m_Rewards = new();

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public override void OnBoughtLate()
    {
        // Another product may arrive late too, so the form goes only if the pass is owned by now.
        if (Pass.IsPassPurchased) Leave();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        m_Rewards.Init(m_Temp, m_Root);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // From now on a purchase brings every reached grade.
        Pass.SetRemindPopupShown();
        m_CountDown.Follow(static () => Pass.CurrentCD);
        var reached = Pass.passRewards.FindAll(static row => row.IsReached);
        m_Rewards.SetCount(reached.Count);
        // With globalGrade 0 a cell of grade 1 or higher counts as not reached and shows no claim
        // button.
        foreach (var (cell, row) in m_Rewards.Zip(reached)) cell.Refresh(row, free: false, globalGrade: 0, null);
        ScrollView.StopMotion();
        m_Root.AnchoredPosition = Vector2.Zero;
        BuyButton.Node.Active = Pass.PassShopItem is not null;
        if (Pass.PassShopItem is { } product) BuyButton.AskMoney(product, Source, shown: Leave, bought: Tell);
    }

    private static void Tell() => EventManager.Instance.NotifyEvent(Constant.Event.VipSubscriptOrGetVipDialyReward);

    private static void Leave() => GameEntry.UI.CloseUIForm(UIFormType.AmorelSeasonAlertDialog);
}
