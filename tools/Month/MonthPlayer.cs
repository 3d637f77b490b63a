namespace Tools;

/// <summary>
/// Somebody who looks at the screen, does what a person would, and looks again. She remembers nothing of the game's state,
/// so it may be killed at any moment.
/// </summary>
internal sealed class MonthPlayer
{
    /// <summary>So many looks at the same things on the screen, over so many seconds, and there is no way on.</summary>
    private const int PatienceInLooks = 120;

    private const double PatienceInSeconds = 90;

    private readonly PlayedGame game;
    private readonly Random chance;
    private readonly IHand[] hands;
    private readonly HomeHand home;
    private readonly PopupHand popups;
    private readonly CuriousHand curious;
    private readonly Encounters encounters = new();
    private string seen = "";
    private int looks;
    private double since;

    public MonthPlayer(PlayedGame game, int seed, bool isThrifty)
    {
        (this.game, chance) = (game, new Random(seed));
        var finger = new Finger(game);
        (curious, var merger) = (new CuriousHand(finger, new Purse(chance, isThrifty), chance), new MergeHand(game, finger, chance));
        home = new HomeHand(game, finger, chance, visit: () =>
        {
            curious.Begin(chance.Next(2, 12));
            merger.Begin();
        });
        popups = new PopupHand(game);
        hands =
        [
            new StoryHand(game, finger), new TaskHand(finger, chance), merger, curious, popups,
            new LevelHand(game, finger, chance), home,
        ];
    }

    public IEnumerable<UIFormType> NeverMet => encounters.NeverMet;

    public DayRecord PlayDay(int day)
    {
        game.Day = day;
        var plan = new DayPlan(chance);
        encounters.BeginDay();
        foreach (var session in plan.Sessions)
        {
            game.StayAway(TimeUtils.Now.Date.AddHours(session.Hour) - TimeUtils.Now is { Ticks: > 0 } wait ? wait : TimeSpan.FromMinutes(20));
            Play(session);
        }
        var record = DayRecord.Now(day, encounters);
        game.StayAway(TimeUtils.Now.Date.AddDays(1).AddHours(7) - TimeUtils.Now);
        return record;
    }

    private void Play(Session session)
    {
        home.Begin(session);
        var end = session.Length.TotalSeconds;
        for (var played = 0f; played < end && !home.IsContent;)
        {
            popups.Look(isVisit: home.IsVisiting || curious.HasTapped);
            var pause = hands.Select(hand => hand.Act()).First(pause => pause is not null)!.Value;
            game.Run(pause);
            encounters.Look(game.App, home.IsVisiting);
            played += pause;
            if (!IsStuck()) continue;
            game.Complain($"No way on from [{seen}]");
            game.Kill();
            looks = 0;
        }
    }

    private bool IsStuck()
    {
        var now = game.App.Clock.RealNow;
        var sight = $"{ScreenOrder.OpenForms()} {StoryManager.Instance?.CurrentTalk?.name}";
        if (TileEntryManager.InTileGame) sight += $" {MatchGameScene.Instance.usePerform}";
        if (sight != seen || home.HasMoved) (seen, looks, since) = (sight, 0, now);
        return ++looks > PatienceInLooks && now - since > PatienceInSeconds;
    }
}
