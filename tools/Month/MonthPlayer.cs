/*
 * Plays the game as a person would, by looking and tapping. PlayDay goes through the sessions of a
 * DayPlan with time away before each, and SleepOver passes the night. In a session Play asks the
 * hands in turn, runs the game for the pause it gets, and then checks the screen for disorder and
 * for standing still. A session ends when its time is up or the home hand is content.
 */
namespace Tools;

/// <summary>
/// Somebody who looks at the screen, does what a person would, and looks again. She remembers nothing of the game's
/// state, so it may be killed at any moment.
/// </summary>
internal sealed class MonthPlayer
{
    /// <summary>So many looks at the same things on the screen, over so many seconds, and there is no way on.</summary>
    private const int PatienceInLooks = 120;

    /// <summary>More than any task costs.</summary>
    private const int FullPurse = 3000;

    private const double PatienceInSeconds = 90, WakesAt = 7;
    private const float Fading = 1.5f, LongestFlights = 30;

    private readonly PlayedGame game;
    private readonly Random chance;
    private readonly bool isBusy;
    private readonly IHand[] hands;
    private readonly HomeHand home;
    private readonly PopupHand popups;
    private readonly CuriousHand curious;
    private readonly Encounters encounters;
    private string seen = "", storyPlace = "";
    private int looks;
    private double since;

    public MonthPlayer(PlayedGame game, Encounters encounters, int seed, bool isThrifty, bool isBusy)
    {
        this.game = game;
        this.encounters = encounters;
        this.isBusy = isBusy;
        // Purse, plan and several hands draw from this one generator, so an extra draw anywhere
        // changes all later choices of the same seed.
        chance = new Random(seed);
        var finger = new Finger(game);
        var purse = new Purse(chance, isThrifty);
        curious = new CuriousHand(finger, purse, chance);
        var (mall, merger) = (new MallHand(finger, purse), new MergeHand(game, finger, purse, chance));
        var games = new GamesHand(game, finger);
        // Each visit gives these hands a new start; without it the mall and merge hands would stay
        // at their spent budgets.
        home = new HomeHand(game, finger, chance, arrived: encounters.ReachHome, visit: () =>
        {
            curious.Begin(chance.Next(2, 12));
            mall.Begin();
            merger.Begin();
            games.Begin();
        });
        popups = new PopupHand(game);
        encounters.Opened += () => popups.Look(encounters.IsVisit);
        // The order is the priority: a hand gets its turn only if those before it returned null.
        hands =
        [
            new StoryHand(game, finger), new TaskHand(finger, chance), merger, mall, games, curious,
            new ContinueHand(finger, chance), popups, new LevelHand(game, finger, chance), home,
        ];
    }

    public void PlayDay()
    {
        var plan = new DayPlan(chance, isBusy);
        encounters.BeginDay();
        foreach (var session in plan.Sessions)
        {
            // If the session's hour has already passed, she stays away for 20 minutes instead: at
            // 12:40 a session at 12 would give minus 40 minutes.
            game.StayAway(TimeUtils.Now.Date.AddHours(session.Hour) - TimeUtils.Now is { Ticks: > 0 } wait
                ? wait
                : TimeSpan.FromMinutes(20));
            Play(session);
        }
        CheckStory();
    }

    public void SleepOver()
    {
        var morning = TimeUtils.Now.Date.AddDays(1).AddHours(WakesAt);
        game.StayAway(morning - TimeUtils.Now, isNight: true);
    }

    private void Play(Session session)
    {
        home.Begin(session);
        var end = session.Length.TotalSeconds;
        // Only the returned pauses count as played. What a hand runs by itself, such as a move in
        // a level, is not added.
        for (var played = 0f; played < end && !home.IsContent;)
        {
            // Select is lazy, so hands after the first willing one are not asked and do nothing.
            // At least one must return a pause, because First throws otherwise.
            var pause = hands.Select(hand => hand.Act()).First(pause => pause is not null)!.Value;
            encounters.IsVisit = home.IsVisiting || curious.HasTapped;
            game.Run(pause);
            played += pause;
            CheckOrder();
            if (!IsStuck()) continue;
            game.Complain($"No way on from [{seen}]");
            game.Kill();
            // Without this the next look at the same sight would complain and kill again.
            looks = 0;
        }
        // Settles returns false only while the fault is still there, so the second Leftover is not
        // null. A kill during the wait counts as settled.
        if (home.IsContent && !game.Settles(Leftover, LongestFlights)) game.Complain(Leftover()!);
    }

    // A game that was killed just now begins with popups, which are no fault.
    private static string? Leftover() => PopupAnswers.Open.Count > 0 ? null : ScreenOrder.Leftover();

    // Somebody with a full purse does at least one task a day.
    private void CheckStory()
    {
        var player = ProxyManager.userProxy.Model;
        var place = $"chapter {player.ChapterID}, {player.FinishTaskIDs.Count} tasks done";
        // It takes an unchanged place since the last check, a story not yet at its end, and more
        // than 3000 coins.
        if (place == storyPlace && !player.IsReachAllStroyEnd && player.CoinCount > FullPurse)
            game.Complain($"The story stands still: {place}");
        storyPlace = place;
    }

    private void CheckOrder()
    {
        if (ScreenOrder.Debt() is { } debt) game.Complain(debt);
        if (!game.Settles(ScreenOrder.Fight, Fading)) game.Complain(ScreenOrder.Fight()!);
    }

    /// <summary>
    /// Both limits must be passed. With pauses of .5 s the 121st look comes after about 60 s, so
    /// there the 90 s decide. A new sight or a move at home starts both again.
    /// </summary>
    private bool IsStuck()
    {
        var now = game.App.Clock.RealNow;
        var sight = $"{ScreenOrder.OpenForms()} {StoryManager.Instance?.CurrentTalk?.name}";
        if (TileEntryManager.InTileGame) sight += $" {MatchGameScene.Instance.usePerform}";
        if (sight != seen || home.HasMoved)
        {
            seen = sight;
            looks = 0;
            since = now;
        }
        return ++looks > PatienceInLooks && now - since > PatienceInSeconds;
    }
}
