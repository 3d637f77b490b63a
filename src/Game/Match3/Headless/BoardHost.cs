namespace MatchGame.Headless;

/// <summary>A level in the whole game without a window, for tests, pictures and the bot. A seed repeats it.</summary>
public sealed class BoardHost : IDisposable
{
    private const float LongestWait = 30;

    /// <summary>Some explosions take a breath without any flag up; a rest is longer than that.</summary>
    private const int QuietFrames = 10;

    private readonly GameHost game;

    /// <summary>Enters the game; whoever wants to watch the way there is called before the first frame.</summary>
    public BoardHost(Store? store = null, Action<HeadlessHost>? launched = null, string situation = "")
    {
        game = new GameHost(store, printed: LogLevel.Off, situation: situation);
        App.Log.Written += line =>
        {
            if (line.Level == LogLevel.Error)
                Errors.Add(line.Exception is null ? line.Text : $"{line.Text}\n{line.Exception.StackTrace}");
        };
        launched?.Invoke(Host);
        game.Enter();
        if (!GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) return;
        Host.RunUntil(static () => TileEntryManager.Instance is { IsLoaded: true }, LongestWait);
    }

    public GameHost Game => game;

    public HeadlessHost Host => game.Host;

    public App App => game.App;

    public MatchGameScene Scene => MatchGameScene.Instance;

    /// <summary>Levels that the player has won in a row before the next one that starts.</summary>
    public int Streak { get; set; }

    /// <summary>What the log has told since the level was started.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>The board in the letters of <see cref="BoardText"/>.</summary>
    public string Text => BoardText.Of(Scene);

    public bool IsAtRest => Scene.IsAtRest;

    /// <summary>
    /// Starts a level for a player who hasn't lost lately. Its lesson is left out unless it is asked for.
    /// </summary>
    public BoardHost Start(int number, int seed = 1, bool withLesson = false)
    {
        if (TileEntryManager.InTileGame) Leave();
        Errors.Clear();
        PuzzleMatchManager.CurrentLevel = number;
        SetStreak();
        Scene.SkipsLessons = !withLesson;
        Scene.SwitchProcedure(GameProcedure.NoStart);
        App.Rules.Seed(seed);
        App.Looks.Seed(seed);
        TileEntryManager.Instance!.EnterGame();
        Host.RunUntil(() => !TileEntryManager.InTileGame
            || (!Scene.CheckProcedure(GameProcedure.NoStart) && Scene.cameraRig.LocalPosition.X == 0),
            LongestWait);
        return TileEntryManager.InTileGame
            ? this
            : throw new InvalidOperationException($"Level {number} does not start. {string.Join('\n', Errors)}");
    }

    /// <summary>Starts a board drawn in letters.</summary>
    public BoardHost Start(string rows, int seed = 1) => Start(BoardText.Parse(rows), seed);

    /// <summary>Starts a level that has no file, with just the moves that it names.</summary>
    public BoardHost Start(CandyLevel level, int seed = 1, int number = 1)
    {
        LevelConfigManager.Instance.Provide(number, level);
        Start(number, seed);
        if (level.limitType != LimitType.Moves) return this;
        Scene.currentLimit = level.limit;
        Scene.UpdateLimitText();
        return this;
    }

    private void Leave()
    {
        CloseDialogs();
        ThreeMatchUtils.BackToMain(hasFail: true);
        Host.Run(.5f);
        // A card pack that opens at home would cover the next board.
        CloseDialogs();
    }

    private static void CloseDialogs()
    {
        foreach (var group in (string[])[UIGroups.Dialog, UIGroups.Over])
            foreach (var form in GameEntry.UI.GetUIGroup(group)!.Forms.ToArray()) GameEntry.UI.CloseUIForm(form);
    }

    private void SetStreak()
    {
        LevelStrategyManager.ClearWinStreaks();
        PuzzleMatchManager.WinStreakCount = PuzzleMatchManager.DirectWinStreakCount = Streak;
        ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount = Math.Min(Streak, ConsecutiveSuccessHelper.MostWins);
        PuzzleMatchManager.CurrentLevelFailTime = 0;
    }

    /// <summary>The pieces of a level that the game does not have yet.</summary>
    public List<Enum> MissingIn(int number) =>
        LevelNeeds.Missing(LevelConfigManager.Instance.LoadCandyLevelConfig(number));

    /// <summary>Puts a finger on a cell; two frames pass.</summary>
    public BoardHost Tap(int x, int y)
    {
        Host.Tap(Scene.mainCamera.WorldToScreen(Scene.GetPosition(x, y)));
        return this;
    }

    /// <summary>Taps a cell and waits until the board rests.</summary>
    public BoardHost Play(int x, int y) => Tap(x, y).Rest();

    /// <summary>Runs until the board rests, or for half a minute; <see cref="Faults"/> tells which.</summary>
    public BoardHost Rest()
    {
        var quiet = 0;
        Host.RunUntil(() => (quiet = IsAtRest ? quiet + 1 : 0) > QuietFrames && !Strays.Any(), LongestWait);
        return this;
    }

    /// <summary>All that is wrong with a board that should be at rest, and the errors in the log.</summary>
    public List<string> Faults() => [.. Errors, .. TileEntryManager.InTileGame ? BoardFaults() : []];

    private IEnumerable<string> BoardFaults()
    {
        if (!IsAtRest)
        {
            var falls = Scene.AnyFalling ? ", pieces fall" : "";
            yield return $"no rest: flags {Scene.RaisedFlags & ~Flag.RestingFlags}{falls}";
            yield break;
        }
        foreach (var (index, piece) in Scene.tiles.Index())
        {
            var cell = Scene.GetXYByIndex(index);
            if (Scene.cachedTiles[index].Alive()) yield return $"a special piece still waits at {cell}";
            if (piece.Alive() && FaultOf(piece, cell) is { } fault)
                yield return $"{piece.GetType().Name} at {cell} {fault}";
        }
        foreach (var piece in Strays)
            yield return $"{piece.GetType().Name} is shown at {piece.pos}, but stands in no cell";
    }

    /// <summary>Pieces outside the cells; those on their way to a curtain raise no flag.</summary>
    private IEnumerable<Tile> Strays => Scene.tilePool.Node.FindAll<Tile>()
        .Where(static piece => piece is Candy or CandyColorBomb or Block or Collectable or DroppableBlock)
        .Where(piece => !Scene.tiles.Contains(piece));

    private string? FaultOf(Tile piece, Cell cell) =>
        piece.pos != cell ? $"takes itself to be at {piece.pos}"
        : !piece.Node.Active ? "is hidden"
        : Vector2.Distance(piece.Node.LocalPosition, Scene.GetPosition(cell.x, cell.y)) > .01f ? "is drawn elsewhere"
        : piece.lockGravity || piece.lockExplosion || piece.isMerge ? "is still held by a combo"
        : Scene.GetMoveDownIndex(cell.x, cell.y, checkTileEmpty: true) >= 0 ? "hangs in the air"
        : null;

    public void SavePicture(string path) => Host.SavePicture(path);

    public void Dispose() => game.Dispose();
}
