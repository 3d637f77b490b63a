/*
 * Runs the end of the competition: the bottom button, the claim and the move to the next week.
 * OnClickBtn takes the rewards from the week's manager, then ShowReward locks the main tabs and
 * lets the case jump from the podium. HandOver sends the items flying, SlideToNextWeek swaps the
 * weeks, and EndClaim unlocks. The steps follow one another through callbacks, and isAnimating
 * holds from the first to the last.
 */
namespace LumoGame;

// The week's end: the case jumps from the podium, and the next week slides in. All is paid before anything moves.
public sealed partial class WeeklyCompetitionPanel
{
    private const string TextClaim = "30183", TextOk = "30053";
    private const float JumpPower = 200, moveTime = .5f, AngleOfReward = 34;

    public Node topRect = null!, btnAreaRect = null!;
    public Button btnClaim = null!;
    public Label btnLocalization = null!;
    public JumpRewardEffect jumpRewardEffect = null!;

    /// <summary>The room between podium and tabs, which the list shares with the button.</summary>
    public Node ListArea = null!;

    private bool isAnimating;

    /// <summary>Grants a place's reward and plays its way to the player, in any week.</summary>
    public void TestJumpRewardEffectAnima(int userIndex)
    {
        if (isAnimating || WeeklyCompetitionManager.GetReward(userIndex) is not { Count: > 0 } rewards) return;
        ItemManager.Instance.GetRewards(rewards, WeeklyCompetitionManager.Source, notify: true);
        ShowReward(userIndex, rewards);
    }

    private void UpdateBottom()
    {
        btnAreaRect.Active = Week.IsOver;
        btnLocalization.TextKey = Week.UserHasReward() ? TextClaim : TextOk;
        Ranking.Node.OffsetMin = new Vector2(0, Week.IsOver ? btnAreaRect.Height : 0);
        UIManager.SetMainBottomRedHint(MainPageUI.BottomIconIndex.Rank, Week.IsOver);
    }

    private void OnClickBtn()
    {
        // The rank is read before Claim, so it belongs to the week being paid, whatever Claim does
        // to it.
        var rank = Week.GetUserRank();
        if (isAnimating || Week.Claim() is not { } rewards) return;
        UIManager.SetMainBottomRedHint(MainPageUI.BottomIconIndex.Rank, false);
        ShowReward(rank, rewards);
    }

    private void ShowReward(int rank, List<RewardItem> rewards)
    {
        motion?.Kill(complete: true);
        isAnimating = true;
        btnAreaRect.Active = false;
        UIManager.SetMainBottomInteraction(false);
        // Without rewards there is no case to open, so the podium isn't indexed, which suits a
        // rank that has no place on it.
        if (rewards.Count == 0)
        {
            SlideToNextWeek();
            return;
        }
        var box = Podium[rank].Box;
        // One item gives 0, three give 68.
        jumpRewardEffect.fireAngleMax = AngleOfReward * (rewards.Count - 1);
        jumpRewardEffect.ShowJumpBox(box, JumpPower, "Idle", "Open", "Opened", rewards, () => HandOver(rewards));
        box.Node.Active = false;
    }

    private void HandOver(List<RewardItem> rewards)
    {
        var flights = TrailPlayUI.Instance;
        flights.ShowGainItems(flights.PlaceOf(ListArea), rewards, () =>
            DecorationManager.Instance.CheckShowPackReward(rewards, 0, SlideToNextWeek));
    }

    private void SlideToNextWeek()
    {
        // A callback that comes after EndClaim finds the flag down and stops here.
        if (!isAnimating) return;
        motion = Motion.Sequence().OwnedBy(this)
            .Append(topRect.MoveXTo(-Node.Width, moveTime, Space.Anchored).Ease(Ease.InBack)).Join(Ranking.SlideOut())
            .OnComplete(SlideIn);

        void SlideIn()
        {
            // The new week is filled in while the head is off to the left; then the head jumps to
            // the right edge and slides in.
            ShowWeek();
            topRect.SetAnchoredPosX(Node.Width);
            motion = Motion.Sequence().OwnedBy(this)
                .Append(topRect.MoveXTo(0, moveTime, Space.Anchored).Ease(Ease.OutBack)).Join(Ranking.SlideIn())
                .OnComplete(EndClaim);
        }
    }

    private void EndClaim()
    {
        // Asked before the flag falls: the tabs are given back if ShowReward took them.
        if (isAnimating) UIManager.SetMainBottomInteraction(true);
        isAnimating = false;
    }
}
