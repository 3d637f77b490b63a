/*
 * Opens the storm's page in one of two modes. While the storm runs, OnOpen takes the news from the
 * manager, which pays the reached gifts, and DoAnimation plays from the old values to the current
 * ones. At the end FinallyRefreshReward shows the final place, and OnClickClaim collects the
 * result. Both modes share the field for the opening motion, which is killed when the page closes
 * or turns to the result.
 */
namespace LumoGame;

/// <param name="isEnd">The storm is over, and the dialog shows its result.</param>
public sealed record StreakStormMainData(bool isEnd = false);

public sealed class StreakStormMainDialog : PanelDialog<StreakStormMainPanel>;

/// <summary>
/// The storm's page. It plays what has changed since the player last looked, or shows the final ranking.
/// </summary>
public sealed class StreakStormMainPanel : DialogPanel
{
    private const string TextClaim = "30183", TextDone = "30249";
    private const float Pause = .1f, PauseBeforeClimb = .2f, TipsDelay = .6f;

    public Button CloseButton = null!, Btn_Tips = null!, Btn_ScoreReward = null!, Btn_Claim = null!;
    public CountdownLabel Txt_Time = null!;
    public StormRates Obj_Rate = null!;
    public StormGiftBar Obj_ProgressBar = null!;
    public RankingList Ranking = null!;
    public Node Obj_RateFinished = null!, Obj_AnimationMask = null!, Festive = null!;
    public Label Txt_FinfishRank = null!, Txt_FinishedBtn = null!;
    public Image Img_FinishBox = null!;

    private StreakStormMainData data = new();
    private Sequence? opening;
    /// <summary>
    /// Gifts that are already paid but not yet shown; ShowGifts empties the list.
    /// </summary>
    private List<RewardItem> unseenGifts = [];

    private static StreakStormManager Storm => StreakStormManager.Instance;

    public override void OnOpen(object? userData)
    {
        data = userData as StreakStormMainData ?? new();
        // The page may be asked for when it no longer applies: nobody has joined, or the result is
        // not due or already claimed.
        if (!Storm.IsMatching || (data.isEnd && !Storm.IsResultDue))
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        Obj_Rate.Node.Active = Btn_ScoreReward.Node.Active = CloseButton.Node.Active = !data.isEnd;
        Obj_RateFinished.Active = data.isEnd;
        Obj_AnimationMask.Active = !data.isEnd;
        Txt_Time.Follow(static () => Storm.GetLeftTime().TotalSeconds);
        Ranking.Show(Storm.GetRankList(), StreakStormManager.GetRewardsByRank);
        Ranking.Rewind();
        // TakeNews overwrites the saved old values, so the animation has to work from the record
        // that it returns; a second call would find nothing new.
        if (data.isEnd) FinallyRefreshReward();
        else DoAnimation(Storm.TakeNews());
    }

    public override void OnCloseButton() => Dialog.Close();

    public override void OnClosed()
    {
        // Killing the motion also drops the call at its end that shows the gifts, so they are
        // shown here. If they have been shown already, the list is empty and nothing opens.
        opening?.Kill();
        ShowGifts();
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateStreakStormEntry);
    }

    /// <summary>The storm's end finds its page open, which goes on to the result.</summary>
    public override void OnTurned()
    {
        if (!Storm.IsResultDue)
        {
            Dialog.AnimaClose();
            return;
        }
        // The page is reused without OnClosed, so gifts that the cut motion had not shown stay in
        // unseenGifts until the page closes.
        opening?.Kill();
        OnOpen(new StreakStormMainData(isEnd: true));
    }

    protected override void OnCreated()
    {
        Btn_Tips.Clicked.Add(OnClickTips);
        Btn_ScoreReward.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.StreakStormScoreRewardDialog));
        Btn_Claim.Clicked.Add(OnClickClaim);
        Img_FinishBox.Get<Button>()!.Clicked.Add(() => UIManager.ShowBoxTips(Storm.GetPrize(), Img_FinishBox.Node));
    }

    private static void OnClickTips() => GameEntry.UI.OpenUIForm(UIFormType.StreakStormTipsDialog);

    private void DoAnimation(StormNews news)
    {
        unseenGifts = news.Gifts;
        // A smaller number is a better place. From 50 to 12 the own row is first put at 50, slides
        // in with the list and then climbs; after a fall or no change the list just slides in at
        // the current places.
        var climbs = Storm.GetCurrentRank() < news.OldRank;
        if (climbs) Ranking.StandAtPlace(news.OldRank);
        var ranking = Ranking.SlideIn();
        if (climbs) ranking.Wait(PauseBeforeClimb).Append(Ranking.Climb());
        opening = Motion.Sequence().OwnedBy(this)
            .Insert(Pause, Obj_Rate.Run(news.OldRateIndex, Storm.GetCurrentRateIndex()))
            .Insert(Pause, Obj_ProgressBar.Run(news.OldScore, Storm.GetCurrentScore()))
            .Insert(Pause, ranking)
            .Call(() =>
            {
                Obj_AnimationMask.Active = false;
                ShowGifts();
            });
        // The flag means that the rules have been shown, so they open by themselves only on the
        // first look after a storm begins.
        if (Storm.CanShowStreakStormTips) return;
        Storm.CanShowStreakStormTips = true;
        After(TipsDelay, OnClickTips);
    }

    private void ShowGifts()
    {
        // TakeNews has granted these gifts, so the popup must not claim them again.
        if (unseenGifts.Count > 0) UIManager.PopRewards("", "", unseenGifts, skipClaimReward: true);
        unseenGifts = [];
    }

    private void FinallyRefreshReward()
    {
        // The prize is empty without a score or for a place without a reward; the box and the
        // festive node are then hidden. Gifts that still wait are enough for the claim text.
        var (rank, wins) = (Storm.GetCurrentRank(), Storm.GetPrize().Count > 0);
        Txt_FinfishRank.Text = Storm.GetCurrentScore() > 0 ? $"#{rank}" : "–";
        Img_FinishBox.Node.Active = Festive.Active = wins;
        Img_FinishBox.Sprite = Ranking.Own.Case.Sprite;
        Txt_FinishedBtn.TextKey = wins || Storm.GetLevelRewardCount() > 0 ? TextClaim : TextDone;
        opening = Ranking.SlideIn().OwnedBy(this);
    }

    private void OnClickClaim()
    {
        // ClaimResult pays and clears its own condition, so a second click gets null, shows
        // nothing and just closes the page. With a prize, the gifts follow as the chest's
        // callback; without one, they are shown at once.
        var result = Storm.ClaimResult();
        if (result is { Prize.Count: > 0 })
            UIManager.ShowChestReward(result.Prize, "", ChestOf(result.Rank), ShowLastGifts);
        else ShowLastGifts();
        Dialog.Close(ignoreFade: true);

        void ShowLastGifts() => StreakStormManager.ShowEndReward(result?.Gifts ?? []);
    }

    private static ChestBoxType ChestOf(int rank) => rank switch
    {
        1 => ChestBoxType.Gold,
        2 => ChestBoxType.Copper,
        3 => ChestBoxType.Silver,
        _ => ChestBoxType.Jadeite,
    };
}
