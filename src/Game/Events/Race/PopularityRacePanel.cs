/*
 * Plays the race as balloons that climb from the levels last shown to the present ones, then shows
 * the result. Opening starts one round of climbs, and a check each second starts another when a
 * robot has moved, or shows the end when none has and the race is over. Two flags steer this: one
 * keeps rounds from overlapping, the other stops the checks once the result stands. Leaving takes
 * the result of a finished race, and only then calls back whoever opened the screen.
 */
namespace LumoGame;

/// <param name="closeCallback">Comes when the player leaves the screen, after a result was taken.</param>
public sealed record PopularityRacePanelData(PopularityRacePanelData.RaceStage stage, Action? closeCallback = null)
{
    public enum RaceStage { Init, Racing, End }
}

public sealed class PopularityRaceDialog : PanelDialog<PopularityRacePanel>;

/// <summary>Five balloons on their way to three cups. It plays what has changed since the player last looked.</summary>
public sealed class PopularityRacePanel : DialogPanel
{
    private const string TextGoal = "30684", TextWon = "30685", TextLost = "30686", TextWonAll = "30891";
    private const string TextLevel = "30317", TextGoOn = "1020005";
    private const int VictorySound = 3007;
    private const float FirstMove = .3f, PrizeHintDelay = .1f, Swell = 1.12f, SwellTime = .5f, PulseEvery = 1.5f;

    public LookSwitch looks = null!;
    public RaceLane[] lanes = [];
    public CountdownLabel timer = null!;
    public Label tip = null!, playText = null!;
    public Button playButton = null!, helpButton = null!, closeButton = null!;
    public Node victory = null!;
    public Color tipColor, resultColor;

    private PopularityRacePanelData? panelData;
    private bool moving, showsResult;

    private static PopularityRaceManager Race => PopularityRaceManager.Instance;

    public override void OnOpen(object? userData)
    {
        // Without such data the screen still works, but gives no prize hint and calls nobody back.
        panelData = userData as PopularityRacePanelData;
        if (!Race.IsRacing)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        showsResult = false;
        victory.Active = false;
        looks.Show(Race.Data!.Stage - 1);
        timer.Follow(PopularityRaceManager.SecondsLeft);
        tip.Text = TextGoal.ToLocalizedString(Race.GetStageNeedLevel());
        tip.Color = tipColor;
        playText.Text = TextLevel.ToLocalizedString(PuzzleMatchManager.CurrentLevel);
        ShowExits(true);
        Run(Play());
        Every(1, FollowRobots);
        Every(PulseEvery, Pulse);
        if (panelData?.stage == PopularityRacePanelData.RaceStage.Init)
            After(PrizeHintDelay, () => lanes[PopularityRaceManager.PlayerPosition].trophy.ShowPrize(isUnasked: true));
    }

    public override void OnCloseButton() => Leave();

    /// <summary>When the day is over, the robots' arrival shows it.</summary>
    public override void OnTurned() { }

    protected override void OnCreated()
    {
        helpButton.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.PopularityRaceTipsDialog));
        playButton.Clicked.Add(OnclickGotoPlay);
        // Only the player's lane can pay a cup, so only its claim button is wired.
        lanes[PopularityRaceManager.PlayerPosition].claim.claimButton.Clicked.Add(ClickClaim);
    }

    private IEnumerator<Wait> Play()
    {
        moving = true;
        // With the race over, the exits stay hidden until the climbs have played and the result is
        // up.
        if (Race.IsEnd) ShowExits(false);
        Race.RecordWinLevels();
        var standings = Race.GetSortPlayerList();
        // The old levels must be read before they are overwritten below: a robot that went from 2
        // to 3 is set up at 2 and climbs to 3. As the new levels are saved before the climbs
        // start, leaving halfway does not replay them.
        foreach (var (place, entrant) in standings.Index())
            lanes[entrant.Index].Show(entrant, place, Race.GetOldPassLevelInPosition(entrant.Index));
        Race.RecordOldPassLevels();
        yield return Wait.Seconds(FirstMove);
        // One balloon at a time, the leader first.
        foreach (var entrant in standings) yield return Run(lanes[entrant.Index].Climb());
        moving = false;
        // Robots may have moved during the climbs, so this checks at once for another round or for
        // the end.
        FollowRobots();
    }

    private void FollowRobots()
    {
        if (moving || showsResult || !Race.IsRacing) return;
        // The result waits until each robot's last climb has been shown.
        if (Race.Data!.Robots.Exists(static robot => robot.PassLevels != robot.OldPassLevels)) Run(Play());
        else if (Race.IsEnd) ShowEnd();
    }

    private void ShowEnd()
    {
        Race.GetState(out var stage, out var rank);
        var won = rank < PopularityRaceManager.Cups;
        // Ranks 0 to 2 win a cup: rank 1 in stage 2 gives the plain win, the same rank in stage 3
        // the win of the whole day, and rank 3 a loss.
        var result = !won ? TextLost : stage < PopularityRaceData.Stages ? TextWon : TextWonAll;
        showsResult = true;
        victory.Active = won;
        tip.Text = result.ToLocalizedString();
        tip.Color = resultColor;
        playText.Text = TextGoOn.ToLocalizedString();
        tip.Node.PopIn();
        if (won) GameEntry.Sound.PlaySound(VictorySound);
        else Race.SetGetRewardState(true);
        lanes[PopularityRaceManager.PlayerPosition].claim.Offer(Race.CanClaim);
        // A cup that is still unpaid keeps the exits hidden, so the claim button is the way on; if
        // it was paid before, they show at once.
        ShowExits(!Race.CanClaim);
    }

    private void ClickClaim()
    {
        // False when no cup is due, as on a second tap, because the first one has already marked
        // it as paid.
        if (!Race.ClaimReward()) return;
        lanes[PopularityRaceManager.PlayerPosition].claim.Offer(false);
        ShowExits(true);
    }

    private void ShowExits(bool shown) => closeButton.Node.Active = playButton.Node.Active = shown;

    private void Pulse()
    {
        // Draws the eye to the button when the result is up or the player stands outside the cups,
        // at rank 3 or 4.
        if (Race.IsRacing && (showsResult || Race.GetPlayerRank() >= PopularityRaceManager.Cups))
            playButton.Node.Parent!.ScaleTo(Swell, SwellTime).Loop(2, LoopMode.BackAndForth);
    }

    private void OnclickGotoPlay()
    {
        // With the race over, or the level's goal dialog already open, the button only leaves the
        // screen; otherwise leaving is handed on as a callback.
        var plays = !Race.IsEnd && !GameEntry.UI.HasUIForm(UIFormType.LevelGoalDialog);
        if (plays) ThreeMatchUtils.LeaveForLevel(PopularityRaceManager.Source, Leave);
        else Leave();
    }

    private void Leave()
    {
        var closed = panelData?.closeCallback;
        // Does nothing while the race still runs, so leaving midway keeps it. After the end it
        // clears the race, paying a cup that is still due, and has to come before the callback,
        // which may redraw the standings from the new state.
        Race.NextStage();
        Dissolve.Begin();
        Dialog.Close(ignoreFade: true);
        closed?.Invoke();
    }
}
