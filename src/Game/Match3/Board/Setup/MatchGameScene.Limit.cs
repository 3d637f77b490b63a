/*
 * Governs what a level allows, moves or seconds, from handing it out to running it down. StartGame
 * sets currentLimit, shows it and opens play; on a time level it also starts the CountDown
 * routine, which lowers the limit and ends in CheckEndGame. Whoever changes currentLimit has to
 * call UpdateLimitText for the screen to follow.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const string TextGoalTitle = "20052", TextBonusTitle = "20068";
    private const int FewMoves = 5;

    private Routine? countdownCoroutine;

    /// <summary>Hands out the moves or seconds, shows the goals, and lets the player tap.</summary>
    public void StartGame()
    {
        if (HasPlayer && !EnergyCDManager.Instance.IsInNoConsumeStatus())
            ProxyManager.userProxy!.SetReadyToMinusLive(true);
        // This must precede StartCountdown: the limit is still 0 from the reset, and a countdown
        // from 0 goes straight to CheckEndGame.
        currentLimit = !HasPlayer || IsBonusLevel()
            ? level.limit
            : LevelStrategyManager.Instance.GetRealSteps(level.limit, level.position, currentSelectLevel);
        UpdateLimitText();
        gameUi.SetGoals(level.goals, currentSelectLevel);
        UpdateGoalTitleText();
        SwitchProcedure(GameProcedure.Playing);
        if (level.limitType == LimitType.Time) StartCountdown();
        CandyGameRecorder.Start(currentSelectLevel);
        gameUi.PlayDog(DogState.Idle);
        AdManager.Instance.ShowBanner();
    }

    private void UpdateGoalTitleText() =>
        gameUi.goalTitleText.TextKey = IsBonusLevel() ? TextBonusTitle : TextGoalTitle;

    public void UpdateLimitText()
    {
        var timed = level.limitType == LimitType.Time;
        gameUi.movesAmountText.Text = timed ? currentLimit.SecondsToMinutesAndSeconds() : $"{currentLimit}";
        WarnOfFewMoves();
        attempt.After(1, OfferHelp, realTime: true);
    }

    /// <summary>
    /// Called with false as well, which takes the warning away again: 5 moves show it, 6 hide it.
    /// </summary>
    private void WarnOfFewMoves() => gameUi.ShowLeftMoveEffect(
        level.limitType != LimitType.Time && currentLimit <= FewMoves
            && !GetFlags(Flag.AwardBooster | Flag.OnBoosterMode));

    public void StartCountdown()
    {
        // Two countdowns at once would each take off seconds, and the time would run twice as
        // fast.
        countdownCoroutine?.Stop();
        countdownCoroutine = attempt.Run(CountDown());
    }

    /// <summary>
    /// The clock stands whenever the player can't play: in lessons, dialogs and the menu, and while extras arrive.
    /// </summary>
    private bool ClockStands =>
        !IsPlayersTurn || topBarUI.settingPage.Active || GetFlags(Flag.OnCandyGuide | HoldTools)
            || AdManager.Instance.isShowingAds;

    private IEnumerable<Wait> CountDown()
    {
        while (currentLimit > 0)
        {
            while (ClockStands) yield return Wait.Frame;
            // The second is taken off before it is waited for, so a limit of 2 shows 1 at once,
            // then 0, and ends after two waits. The loop reads the limit anew each round, so added
            // seconds prolong it.
            currentLimit--;
            usePerform++;
            UpdateLimitText();
            yield return Wait.Seconds(1);
        }
        CheckEndGame();
    }
}
