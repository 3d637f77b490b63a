/*
 * Shows the two pages that end the event. Both pass their rewards to Present, which fills the
 * sums, springs the parts up in turn and holds the close button back until the last has had its
 * time. The page for a finished plan only displays PlanRewards and closes at once. The other
 * claims as it opens, and lets the sums fly to the hub's counters before it closes.
 */
namespace LumoGame;

public sealed class FortuneBoostEndDialog : PanelDialog<FortuneBoostEndPanel>;

public sealed class FortuneBoostEndRewardDialog : PanelDialog<FortuneBoostEndRewardPanel>;

/// <summary>A page at the end of a turn, whose parts spring up one after another. Then any tap closes it.</summary>
public abstract class FortuneBoostFarewell : DialogPanel
{
    private const int RewardSound = 3009;
    private const float NextPart = .3f;

    public Node Page = null!;
    public Node[] Parts = [];
    public FortuneBoostSums Sums = null!;
    public Button CloseButton = null!;

    protected static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    protected void Present(List<RewardItem> rewards)
    {
        Page.Active = true;
        CloseButton.Interactable = false;
        Sums.Show(rewards);
        // Part n starts after n times .3 seconds. With four parts that is 0, .3, .6 and .9, and
        // the button wakes at 1.2.
        foreach (var (index, part) in Parts.Index()) part.PopIn(index * NextPart);
        After(Parts.Length * NextPart, () => CloseButton.Interactable = true);
        GameEntry.Sound.PlaySound(RewardSound);
    }
}

/// <summary>All steps are collected.</summary>
public sealed class FortuneBoostEndPanel : FortuneBoostFarewell
{
    private const string TextAll = "1024001";

    public Label Title = null!;

    public override void OnOpen(object? userData)
    {
        Title.Text = TextAll.ToLocalizedString(Boost.StepCount);
        Present(Boost.PlanRewards);
    }

    public override void OnCloseButton()
    {
        FBAndPBManager.Instance.SetActivityIntevralTime();
        GameEntry.UI.CloseUIForm(UIFormType.FortuneBoostMainDialog);
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateFortuneBoostEntry);
        Dialog.Close(ignoreFade: true);
    }
}

/// <summary>The time is up: what was reached and left lying is paid as the page opens.</summary>
public sealed class FortuneBoostEndRewardPanel : FortuneBoostFarewell
{
    private const float FlightsTime = 1.2f;

    public override void OnOpen(object? userData)
    {
        // The claim comes first because its result decides whether there is a page at all: an
        // empty list closes the dialog without calling Present.
        var rewards = Boost.Claim();
        FBAndPBManager.Instance.SetActivityIntevralTime();
        if (rewards.Count > 0) Present(rewards);
        else Dialog.Close(ignoreFade: true);
    }

    public override void OnCloseButton()
    {
        var counters = RewardCounters.OfHub();
        EffectMoveManager.ShowCurrency(Constant.Item.Diamond, Sums.Diamonds, counters.Diamond);
        EffectMoveManager.ShowCurrency(Constant.Item.Coin, Sums.Coins, counters.Coin);
        // With the page hidden and the button off, a second tap can't start the flights again in
        // the 1.2 seconds before the dialog closes.
        Page.Active = false;
        CloseButton.Interactable = false;
        After(FlightsTime, () => Dialog.Close());
    }
}
