using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

// What moves by itself: the climb after a win, the deluxe crowns, and the tour for a new player.
public sealed partial class AmorelSeasonUI
{
    private const float OpeningPause = .3f, GuideDelay = .5f, TourTime = 5;

    public Node FlyingCrown = null!;

    private Sequence? show;

    /// <summary>
    /// Flies the bought crowns into the bar, from what the screen still shows to where the pass stands. Then it shows the
    /// coins for those that found no room.
    /// </summary>
    public void DeluxeUpgradeAnimation()
    {
        if (Process.Shown == Pass.Progress)
        {
            Pass.ShowCrownCoins();
            return;
        }
        var (flight, from) = (Begin(), Process.Shown);
        FlyingCrown.Active = true;
        FlyingCrown.Scale = 1;
        FlyingCrown.WorldPosition = Footer.Ticket.Node.WorldPosition;
        flight.Append(FlyingCrown.FlyTo("crown", Process.Crown.WorldPosition))
            .Insert(.1f, FlyingCrown.ScaleTo(0, flight.Length).Ease(Ease.InCubic));
        var reached = flight.Length + PassProgressBar.TimeToFill(from);
        flight.Append(Process.RunTo(Pass.Progress)).OnComplete(() =>
        {
            Refresh();
            Pass.ShowCrownCoins();
        });
        if (Pass.CurrentLevel > from.Grade) flight.Insert(reached, Ladder.Climb(Pass.CurrentLevel, toEnd: true));
    }

    /// <param name="byTap">The step before was closed by a tap, or the screen has just opened.</param>
    public void CheckGuide(bool byTap)
    {
        if (PassGuide.IsDue(AmorelSeasonFirstReward)) Tour();
        else if (PassGuide.IsDue(AmorelSeasonBeatLevel) && byTap)
            NewPlayerGuideUI.ShowFantasyPassBeatLevelGuide(UIFormType.AmorelSeasonUI);
        else if (PassGuide.IsDue(AmorelSeasonClickVip))
        {
            // A climb would carry the lit prize away.
            Refresh();
            Ladder.LocateTo(0);
            NewPlayerGuideUI.ShowFantasyPassClickVipGuide(UIFormType.AmorelSeasonUI);
        }
    }

    private void ArmGuide()
    {
        // Whoever has left the invitation at once has come here all the same.
        PassGuide.Begin();
        if (PassGuide.IsDue(AmorelSeasonFirstReward))
        {
            Ladder.LocateTo(Pass.MaxGrade);
            CanOption = false;
        }
        After(GuideDelay, () => CheckGuide(byTap: true));
    }

    private void Tour() => Begin().Wait(GuideDelay).Append(Ladder.Slide(Pass.MaxGrade, 0, TourTime)).OnComplete(() =>
    {
        CanOption = true;
        NewPlayerGuideUI.ShowFantasyPassFirstRewardGuide(UIFormType.AmorelSeasonUI);
    });

    /// <param name="done">What it leads to must not meet a dialog that the player has opened meanwhile.</param>
    private void Climb(PassProgress from, Action? done)
    {
        Process.Show(from);
        Ladder.Show(from.Grade);
        Ladder.LocateTo(from.Grade);
        Begin().Wait(OpeningPause)
            .Append(Process.RunTo(Pass.Progress).Call(() => CanOption = done is null))
            .Insert(OpeningPause + PassProgressBar.TimeToFill(from), Ladder.Climb(Pass.CurrentLevel))
            .OnComplete(() =>
            {
                if (done is null) return;
                CanOption = true;
                done();
            });
    }

    private Sequence Begin()
    {
        StopShow();
        CanOption = false;
        return show = Motion.Sequence().OwnedBy(this);
    }

    private void StopShow()
    {
        show?.Kill();
        FlyingCrown.Active = false;
    }
}

/// <summary>The steps of the pass's guide line.</summary>
internal static class PassGuide
{
    public static bool IsDue(int step) => ProxyManager.userProxy.CheckNewUserGuideStatus(step, Dimen4, Dimen5);

    public static void Begin() => ProxyManager.userProxy.CompleteNewUserGuide(AmorelSeasonStart, Dimen4, Dimen5);

    public static void Close(int step, bool byTap = false) => NewPlayerGuideUI.CloseGuide(step, Dimen4, Dimen5, byTap);
}
