/*
 * Plays a stretch of random acts and then searches for the way home, reporting the first broken
 * rule as a sentence, or null. Both stages run the same checks between acts: some at once, others
 * only after time to settle. The visit succeeds when the game rests at home, nothing is left over
 * and the level button leads away. The game is fetched through a delegate at each use, because an
 * act may restart it.
 */
namespace Tools;

/// <summary>
/// Lets a <see cref="RoughPlayer"/> loose on a screen, and then looks for the way back to the next level.
/// </summary>
internal sealed class RoughVisit
{
    private const string LevelButton = "3MatchBtn";
    private const int MostTries = 250, ActsBetweenRests = 10;
    private const float Fading = 1.5f, Look = .6f, LongestFlights = 30;

    /// <summary>The buttons that lead out of a level or a page, the most direct first.</summary>
    private static readonly string[] Exits = ["BtnHome", "ConfirmButton", "leaveBtn", "settingBtn", "HomeBtn"];

    private readonly Func<GameHost> game;
    private readonly RoughPlayer player;

    public RoughVisit(Func<GameHost> game, Action<string> restart, int seed)
    {
        this.game = game;
        player = new RoughPlayer(game, restart, seed);
    }

    public List<string> Diary => player.Diary;

    private HeadlessHost Host => game().Host;

    private bool IsHome =>
        !TileEntryManager.InTileGame && !ScreenOrder.IsVeiled && player.Answering(LevelButton).Alive();

    /// <summary>Tells what went wrong. It stops early once the log has had an error.</summary>
    public string? Make(int acts, Func<bool> hasFailed)
    {
        for (var act = 0; act < acts && !hasFailed(); act++)
        {
            player.Act();
            if ((Disorder() ?? (act % ActsBetweenRests == 0 && StaysHome() ? Leftover() : null)) is { } fault)
                return fault;
        }
        for (var tries = 0; tries < MostTries && !hasFailed(); tries++)
        {
            Diary.Add($"[{ScreenOrder.OpenForms()}] homeward:");
            if (Disorder() is { } fault) return fault;
            if (StaysHome() && Leftover() is { } leftover) return leftover;
            // Home is tested again because the search for leftovers can let the game run on, and
            // ends without a fault when home is left.
            if (StaysHome() && LevelButtonWorks()) return null;
            StepHomeward(tries);
        }
        return hasFailed() ? null : $"No way leads to the next level from [{ScreenOrder.OpenForms()}].";
    }

    /// <summary>
    /// Debt counts at once, while a clash must outlast 1.5 seconds, since forms may overlap as they
    /// fade.
    /// </summary>
    private string? Disorder() => ScreenOrder.Debt()
        ?? (Host.RunUntil(() => ScreenOrder.Fight() is null, Fading, RoughPlayer.Frame) ? null : ScreenOrder.Fight());

    private string? Leftover() =>
        Host.RunUntil(() => !IsHome || ScreenOrder.Leftover() is null, LongestFlights, Look)
            ? null
            : ScreenOrder.Leftover();

    private bool StaysHome() => IsHome && !Host.RunUntil(() => !IsHome, Fading, RoughPlayer.Frame * 3);

    private bool LevelButtonWorks()
    {
        player.Tap(player.Answering(LevelButton)!);
        return Host.RunUntil(() => !IsHome, Fading, RoughPlayer.Frame);
    }

    /// <summary>
    /// Without a story or level, an exit that keeps answering is tapped on tries 0, 1 and 2; try 3
    /// taps a random control and try 11 a random point, so a useless exit can't take up every try.
    /// </summary>
    private void StepHomeward(int tries)
    {
        if (GameEntry.Procedure.IsCurrent<ProcedureStory>() && tries % 4 == 0) player.Follow("read", 60);
        else if (TileEntryManager.InTileGame && tries % 8 == 0) player.Follow("lesson", 5);
        else if (tries % 4 != 3 && player.Answering(Exits) is { } exit) player.Tap(exit);
        else if (tries % 2 == 0) player.Escape();
        else if (tries % 6 == 5) player.Tap(player.AnyPoint(), "nothing");
        else player.TapControl(1);
        player.Wait(Look);
    }
}
