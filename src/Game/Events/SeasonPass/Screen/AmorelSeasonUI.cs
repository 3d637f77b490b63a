/*
 * Runs the season pass screen from opening to closing. OnOpen brings ladder, bar and footer to the
 * present state through Refresh, then either climbs from the progress in the dialog's data or
 * scrolls to the grade that LocateGrade names. Taps on rewards come back from the ladder through
 * its Tapped callback and open a tip over TipsMask. That mask has two roles: it closes an open
 * tip, and it shields the screen while CanOption is false.
 */
namespace LumoGame;

/// <summary>The main screen of the pass.</summary>
public sealed partial class AmorelSeasonUI : DialogPanel
{
    public const int CrownsForAd = 5;

    private const string CrownPlacement = AdsTuKey.AD_pass_crown_free;

    public CountdownLabel Countdown = null!;
    public PassProgressBar Process = null!;
    public PassLadder Ladder = null!;
    public PassFooter Footer = null!;
    public AmorelSeasonTips Tips = null!;
    public Button QuestionButton = null!, AdCrownButton = null!, TipsMask = null!;

    private AmorelSeasonDialog.Data? data;

    /// <summary>The screen, while it is open.</summary>
    public static AmorelSeasonUI? Instance =>
        GameEntry.UI.GetUIForm(UIFormType.AmorelSeasonUI) is AmorelSeasonDialog form ? form.Panel : null;

    /// <summary>
    /// While something moves by itself, the mask keeps taps away from all but the close button, and the back key
    /// presses that.
    /// </summary>
    public bool CanOption
    {
        get;
        private set
        {
            field = value;
            // The mask's BackKey works only while CanOption is true, when a visible mask belongs
            // to an open tip. Hiding the tip here keeps one from staying up when a show starts or
            // ends.
            TipsMask.Node.Active = !value;
            TipsMask.Get<BackKey>()!.Enabled = value;
            Tips.ShowHide(false);
        }
    }

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public override void OnOpen(object? userData)
    {
        data = userData as AmorelSeasonDialog.Data;
        Pass.SetLastOpenFantasyPassUI();
        Countdown.Follow(static () => Pass.CurrentCD);
        Refresh();
        // With Last.Grade 4 and CurrentLevel 5 the ladder climbs; with 5 and 5 it is merely
        // scrolled into place. User data of another type leaves data null and takes the second way
        // too.
        if (data is { playAni: true } && data.Last.Grade < Pass.CurrentLevel) Climb(data.Last, data.updateCallBack);
        else
        {
            Ladder.LocateTo(Pass.LocateGrade());
            ArmGuide();
        }
    }

    public override void OnCloseButton() => Dialog.Close();

    public override void OnClosed()
    {
        StopShow();
        // It may have been offered in the moment of the tap.
        GameEntry.UI.CloseUIForm(UIFormType.AmorelSeasonPurchaseUpdateDialog);
        Pass.ShowCrownCoins();
        data?.closeCallBack?.Invoke();
    }

    /// <summary>Shows where the pass stands, and ends whatever was on its way there.</summary>
    public void Refresh()
    {
        // Stopped first, so that a running show can't write over the state set below.
        StopShow();
        CanOption = true;
        Process.Show(Pass.Progress);
        Ladder.Show(Pass.CurrentLevel);
        RefreshOwnership();
    }

    /// <summary>Leaves the progress as it is: deluxe crowns fly in later.</summary>
    public void RefreshOwnership()
    {
        Ladder.RefreshRows();
        Footer.Refresh();
        AdCrownButton.Node.Active =
            Pass.CanUseAdGetCrown && AdRoasManger.Instance.CanShowAd(CrownPlacement, Pass.CurrentCycleCount);
    }

    protected override void OnCreated()
    {
        // Rows receive this callback when the ladder refreshes them, so it has to be set before
        // the ladder is first shown.
        Ladder.Tapped = OnClickRewardTips;
        QuestionButton.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonQuestionDialog));
        AdCrownButton.Clicked.Add(() => AdManager.Instance.ShowRewardedAD(CrownPlacement, AddFreeCrowns, ShowCrowns));
        TipsMask.Clicked.Add(() =>
        {
            // While a show runs the mask must stay up, so the tap is swallowed.
            if (!CanOption) return;
            Tips.ShowHide(false);
            TipsMask.Node.Active = false;
        });
    }

    private static List<RewardItem> AddFreeCrowns()
    {
        AdRoasManger.Instance.AddAdCount(CrownPlacement, Pass.CurrentCycleCount);
        Pass.AddCrownIfDataOutOfDate(CrownsForAd);
        // Empty, because the crowns have gone straight to the pass and no item is left to hand
        // out.
        return [];
    }

    private bool ShowCrowns(List<RewardItem> _)
    {
        // The screen may no longer be active when the ad is over; opening it again refreshes it
        // anyway.
        if (ActiveAndEnabled) Refresh();
        return true;
    }

    private void OnClickRewardTips(List<RewardItem>? rewards, string content, AmorelSeasonReward cell)
    {
        if (rewards is null && content.Length == 0) return;
        Tips.LoadSpriteByName(rewards is null ? null : cell.Row.box_image);
        Tips.ShowAt(cell.Node, rewards, content);
        TipsMask.Node.Active = true;
        PassGuide.Close(NewPlayerGuideStep.AmorelSeasonClickVip);
    }
}
