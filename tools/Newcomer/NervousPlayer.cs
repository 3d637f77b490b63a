/*
 * Plays one game up to a wanted level, mixing useful deeds with disturbances. In each turn of
 * PlayTo either Fidget or GoOn acts at once and returns the pause that the game then runs. GoOn
 * lets the hands answer what is open, then wins a running level, and only at home lets the home
 * hand act. One seeded Random is shared with two of the hands, so an extra draw anywhere shifts
 * the later choices.
 */
namespace Tools;

/// <summary>
/// Does what the game asks for, but between that presses Escape, taps beside things, waits and resizes the window. She
/// closes it over each lesson once.
/// </summary>
internal sealed class NervousPlayer
{
    private const float Moment = .5f, LongestWin = 20;
    private const int MostDeeds = 20_000;

    private static readonly (int Width, int Height)[] Sizes = [(375, 812), (450, 800), (360, 800), (900, 700)];

    private readonly PlayedGame game;
    private readonly LessonWatch lessons;
    private readonly Finger finger;
    private readonly Random chance;
    private readonly HomeHand home;
    private readonly IHand[] hands;

    public NervousPlayer(PlayedGame game, LessonWatch lessons, int seed)
    {
        this.game = game;
        this.lessons = lessons;
        finger = new Finger(game);
        chance = new Random(seed);
        home = new HomeHand(game, finger, chance, arrived: () => { }, visit: () => { });
        hands = [new StoryHand(game, finger), new TaskHand(finger, chance), new PopupHand(game)];
    }

    public void PlayTo(int level)
    {
        // Gives the home hand its first session before GoOn asks it to act.
        Rest();
        for (var deeds = 0; PuzzleMatchManager.CurrentLevel < level; deeds++)
        {
            // Giving up returns at once, so the closing look at home is skipped.
            if (deeds == MostDeeds)
            {
                game.Complain($"No way on from [{ScreenOrder.OpenForms()}]");
                return;
            }
            game.Run(chance.Next(3) == 0 ? Fidget() : GoOn());
            if (lessons.CutShort()) game.Kill();
        }
        // What the last level has brought is shown at home.
        for (var deeds = 0; deeds < 100; deeds++) game.Run(TileEntryManager.InTileGame ? GoOn() : Answer() ?? Moment);
    }

    private float GoOn()
    {
        if (Answer() is { } pause) return pause;
        if (TileEntryManager.InTileGame)
        {
            WinLevel();
            return Moment;
        }
        // Act must have something to do here, as a null would throw; a content hand therefore gets
        // a new session first.
        if (home.IsContent) Rest();
        return home.Act()!.Value;
    }

    private void WinLevel()
    {
        var (end, isCutShort) = (game.App.Clock.RealNow + LongestWin, false);
        // The flag carries the answer out of the condition, so the kill waits until Follow has
        // returned.
        game.Follow("win-at-once", until: () => (isCutShort = lessons.CutShort()) || game.App.Clock.RealNow > end);
        if (isCutShort) game.Kill();
    }

    /// <summary>
    /// Select is lazy: the first hand that returns a pause ends the search, and those after it do
    /// not act.
    /// </summary>
    private float? Answer() => hands.Select(hand => hand.Act()).FirstOrDefault(pause => pause is not null);

    private float Fidget()
    {
        // Of eight draws three press Escape, three tap, one resizes and one only waits, for less
        // than 4. A pause of 0 lets the next deed follow at once.
        switch (chance.Next(8))
        {
            case < 3:
                game.Note("Escape");
                game.Host.PushKey(Key.Escape);
                return 0;
            case < 6:
                finger.Tap(game.App.Screen.Pixels * new Vector2(chance.NextSingle(), chance.NextSingle()), "nothing");
                return 0;
            case 6:
                var (width, height) = Sizes[chance.Next(Sizes.Length)];
                game.Note($"size {width}x{height}");
                game.App.Screen.Fit(width, height);
                return Moment;
            default:
                return chance.NextSingle() * 4;
        }
    }

    /// <summary>Hours later her lives are back.</summary>
    private void Rest()
    {
        game.StayAway(TimeSpan.FromHours(3));
        home.Begin(new Session(0, TimeSpan.MaxValue, Levels: 5));
    }
}
