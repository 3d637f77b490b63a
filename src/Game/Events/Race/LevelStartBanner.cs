/*
 * Fills one sliding banner with either an offer to join an event or the standings of the running
 * race. Each half decides for itself whether its node is active, and the banner slides in if one
 * of them is. The two exclude each other, because nothing is offered while a race runs. A tap on
 * the offer hands over a callback that raises the same notification the banner is built with.
 */
namespace LumoGame;

/// <summary>Slides in over the level's start dialog with the race's standings, or with an event to join.</summary>
public sealed class LevelStartBanner() : EventView(Constant.Event.RefreshLevelGoalDialogCompontent)
{
    private const float SlideTime = .35f, SlideDelay = .15f, SlideWay = 110;

    public Node slider = null!;
    public ActivityFastEntry fastEntry = null!;
    public ActivityFastRank fastRank = null!;

    /// <summary>What sinks by <see cref="duckDepth"/> to make room for it.</summary>
    public Node? ducks;

    public float duckDepth = 42;

    private float? standingHeight;

    public override void Refresh()
    {
        fastEntry.CheckState();
        fastRank.IsSpeedRace();
        slider.Active = fastEntry.Node.Active || fastRank.Node.Active;
        slider.KillTweens();
        slider.AnchoredPosition = new Vector2(0, SlideWay);
        if (slider.Active) slider.MoveYTo(0, SlideTime, Space.Anchored).Ease(Ease.OutBack).Delay(SlideDelay);
        if (!ducks.Alive()) return;
        // Kept from the first refresh only, so that repeated refreshes do not add up: from a
        // height of 100 the ducks sink to 58 each time, not to 58 and then to 16.
        standingHeight ??= ducks.AnchoredPosition.Y;
        ducks.AnchoredPosition =
            ducks.AnchoredPosition with { Y = standingHeight.Value - (slider.Active ? duckDepth : 0) };
    }
}

/// <summary>Joins a rush, or else the race, with one tap.</summary>
public sealed class ActivityFastEntry : Component
{
    private const string TextJoin = "30948", TextGemRush = "30637", TextCoinRush = "30937", TextRace = "30949";

    public LookSwitch looks = null!;
    public Label tips = null!;
    public Button joinEvent = null!;

    public enum ActivityType { None, GemRush, CoinRush, PopularityRace }

    /// <summary>
    /// The order of the arms is the priority: a running race silences the offers, and enrolment is
    /// offered only when no rush can start.
    /// </summary>
    private static ActivityType Offer => (PopularityRaceManager.Instance, CoinRushManager.Instance) switch
    {
        ({ IsRacing: true }, _) => ActivityType.None,
        (_, { CanStart: true, RushType: CoinRushType.Coin }) => ActivityType.CoinRush,
        (_, { CanStart: true }) => ActivityType.GemRush,
        ({ CanEnrol: true }, _) => ActivityType.PopularityRace,
        _ => ActivityType.None,
    };

    public void CheckState()
    {
        var offer = Offer;
        Node.Active = offer != ActivityType.None;
        if (!Node.Active) return;
        // The looks have to stand in the enum's order: GemRush gives 0, CoinRush 1 and
        // PopularityRace 2.
        looks.Show(offer - ActivityType.GemRush);
        var name = offer switch
        {
            ActivityType.GemRush => TextGemRush,
            ActivityType.CoinRush => TextCoinRush,
            _ => TextRace,
        };
        tips.Text = TextJoin.ToLocalizedString(name.ToLocalizedString());
    }

    protected override void OnCreated() => joinEvent.Clicked.Add(OnClickStart);

    private static void OnClickStart()
    {
        // The offer is worked out anew at the tap, as it may have changed since it was drawn.
        if (Offer == ActivityType.PopularityRace) PopularityRaceManager.Instance.MatchSucceed(Refresh);
        else if (Offer != ActivityType.None) CoinRushManager.Instance.FastStart(Refresh);
        else Refresh();
        // Before a second try the level's background stands already.
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshGameBG);

        static void Refresh() => EventManager.Instance.NotifyEvent(Constant.Event.RefreshLevelGoalDialogCompontent);
    }
}

/// <summary>The five of the race in a row, the leader last.</summary>
public sealed class ActivityFastRank : Component
{
    public LookSwitch looks = null!;
    public PopularityRaceAvatar[] entrants = [];

    public void IsSpeedRace()
    {
        var race = PopularityRaceManager.Instance;
        Node.Active = race.IsRacing;
        if (!Node.Active) return;
        looks.Show(race.Data!.Stage - 1);
        race.RecordWinLevels();
        // Counts from the end: place 0 fills the last slot and place 4 the first of five, so there
        // must be a slot for the player and for each of the four robots.
        foreach (var (place, entrant) in race.GetSortPlayerList().Index())
            entrants[^(place + 1)].SetAvatar(entrant.Line, $"{entrant.PassLevel}");
    }
}
