/*
 * Presents prizes that the player already has. ShowReward fills the cells and sets the ways out: a
 * tap or a doubling film where doubling is allowed, otherwise a tap alone. Both meet in
 * ShowGetBaseReward, which plays the doubling if there is one, sends the prizes flying, hides the
 * panel and then calls back. Buttons.Active tells whether the choice is still open.
 */
namespace LumoGame;

/// <summary>Shows the prizes that the wheel has granted, and offers them once more for an advertisement.</summary>
public sealed class LuckySpinRewardPanel : Component
{
    private const string TextDouble = "1007904";
    private const int ShowSound = 3009;
    private const float FlightTime = .8f, DoubleInterval = .2f, SingleScale = 1.7f;

    public LuckySpinCell[] luckySpinRewards = [];
    public Node m_RewardGo = null!, baseRewardGroup = null!, Buttons = null!;
    public PriceButton m_SpinDoubleButton = null!;
    public Button m_TapToGetBtn = null!, m_clickRewardBtn = null!;

    private List<RewardItem> base_rewards = [];
    private Action? m_after_show_all;
    private Sequence? collecting;

    private IEnumerable<LuckySpinCell> Shown => luckySpinRewards.Take(base_rewards.Count);

    public void ShowReward(List<RewardItem> rewards, Action after_show_all, bool canDoublebyAd)
    {
        Dissolve.Begin();
        base_rewards = rewards;
        m_after_show_all = after_show_all;
        Node.Active = true;
        Buttons.Active = true;
        foreach (var (index, cell) in luckySpinRewards.Index()) cell.Node.Active = index < rewards.Count;
        foreach (var (cell, reward) in luckySpinRewards.Zip(rewards)) cell.Refresh(reward);
        baseRewardGroup.Scale = rewards.Count == 1 ? SingleScale : 1;
        m_SpinDoubleButton.Node.Active = m_TapToGetBtn.Node.Active = canDoublebyAd;
        m_clickRewardBtn.Node.Active = !canDoublebyAd;
        // The draw has granted the prizes once, so granting the same list again is what doubles
        // them.
        m_SpinDoubleButton.AskAd(AdsTuKey.AD_lucky_spin,
            () => ItemManager.Instance.Grant(rewards, LuckySpinManager.Source), ShowDoubled, TextDouble);
        m_RewardGo.Scale = 0;
        m_RewardGo.ScaleTo(1, .3f).Ease(Ease.OutBack);
        GameEntry.Sound.PlaySound(ShowSound);
    }

    public void Close()
    {
        // A sequence left running could still call m_after_show_all after the panel is closed.
        collecting?.Kill();
        Node.Active = false;
    }

    protected override void OnCreated()
    {
        m_TapToGetBtn.Clicked.Add(() => ShowGetBaseReward(fromAd: false));
        m_clickRewardBtn.Clicked.Add(() => ShowGetBaseReward(fromAd: false));
    }

    private bool ShowDoubled(List<RewardItem> rewards)
    {
        // A film may end after the prizes were collected, or while another list is shown. The
        // lists are compared as instances, not by their contents.
        if (!ActiveAndEnabled || !Buttons.Active || rewards != base_rewards) return false;
        ShowGetBaseReward(fromAd: true);
        return true;
    }

    private void ShowGetBaseReward(bool fromAd)
    {
        if (!Buttons.Active) return;
        // From here on a second tap, or a film that ends late, is turned away.
        Buttons.Active = false;
        // Doublings start .2 seconds apart, so the fourth begins at .6. The flight follows them,
        // and the panel stays for FlightTime before it hides.
        collecting = Motion.Sequence().OwnedBy(this);
        if (fromAd)
            foreach (var (index, cell) in Shown.Index())
                collecting.Insert(DoubleInterval * index, cell.ShowDoubleAnima());
        collecting.Call(Fly).Wait(FlightTime).OnComplete(() =>
        {
            Dissolve.Begin();
            Node.Active = false;
            m_after_show_all?.Invoke();
        });
    }

    private void Fly()
    {
        foreach (var cell in Shown)
        {
            if (cell.Reward.rewardID == Constant.Item.Coin)
                EffectMoveManager.ShowCurrency(Constant.Item.Coin, cell.m_Icon.Node, RewardCounters.OfHub().Coin);
            else EffectMoveManager.ShowBoosterAnim(cell.m_Icon.Node, FlightTime, cell.m_Icon, normal: true);
        }
    }
}
