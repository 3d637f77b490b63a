namespace MatchGame.Scenes;

public enum GameProcedure { NoStart, Playing, Pause, End }

public enum OperationType { None, Switch, Click, Booster }

/// <summary>
/// The level being played. There is one for the whole run, shown and hidden; one file a topic.
/// This file holds what all topics share; what only one needs stands in its file.
/// </summary>
public sealed partial class MatchGameScene : BaseScene
{
    /// <summary>A cell in world units; there is no gap between cells.</summary>
    public const float tileW = 1.26f, tileH = 1.26f;

    /// <summary>The smallest groups that make each special piece.</summary>
    public const int composeStripedCandyCount = 4, composeWrappedCandyCount = 6, composeColorCandyCount = 9;

    private static readonly PerGame<MatchGameScene> instance = new();

    public static MatchGameScene Instance { get => instance.Value; private set => instance.Value = value; }

    public Camera mainCamera = null!;

    public MatchTilePool tilePool { get; private set; } = null!;
    public MatchEffectPool fxPool { get; private set; } = null!;

    // The level
    public bool isActiveScene { get; set; }
    public CandyLevel level { get; private set; } = null!;
    public int currentSelectLevel { get; private set; }
    public MatchGameState gameState { get; } = new();
    public GameProcedure gameProcedure { get; private set; }
    public OperationType operaType { get; set; }
    public bool goalCompleted { get; set; }

    /// <summary>Moves left, or seconds on a time level.</summary>
    public int currentLimit { get; set; }

    /// <summary>Moves and tools used so far.</summary>
    public int usePerform { get; set; }

    /// <summary>What was left when the goals were met.</summary>
    public int realLeftLimit { get; set; }

    // One entry a cell, row by row from the upper left. `tiles` is the authority on which piece stands where.
    public List<Vector2> tilePositions { get; } = [];
    public List<Tile?> tiles { get; } = [];
    public List<Tile?> ices { get; } = [];
    public List<Tile?> ices2 { get; } = [];
    public List<Tile?> ices3 { get; } = [];
    public List<Tile?> lawn { get; } = [];
    public List<Tile?> lawn2 { get; } = [];
    public List<Tile?> cotton { get; } = [];
    public List<Tile?> floor { get; } = [];
    public List<Tile?> vines { get; } = [];
    public List<Tile?> monsters { get; } = [];
    public List<Tile?> lotions { get; } = [];
    public List<Tile?> adobes { get; } = [];
    public List<Blank> blanks { get; } = [];

    /// <summary>Special pieces that a tap has made; each enters its cell once the explosion has emptied it.</summary>
    public List<Tile?> cachedTiles { get; } = [];

    /// <summary>1 under a curtain.</summary>
    public List<int> tileCurtainTag { get; } = [];

    public List<Curtain> curtains { get; } = [];

    /// <summary>What the goals still need and the board does not show yet.</summary>
    public List<CollectableType> remainCollectables { get; } = [];

    public bool CheckProcedure(GameProcedure procedure) => gameProcedure == procedure;

    public void SwitchProcedure(GameProcedure procedure) => gameProcedure = procedure;

    public void PauseGame(bool pause) => SwitchProcedure(pause ? GameProcedure.Pause : GameProcedure.Playing);

    /// <summary>Moves left; −1 on a time level.</summary>
    public int GetMoveCount() =>
        level.limitType == LimitType.Time ? -1 : currentLimit > 0 ? currentLimit : Math.Max(0, realLeftLimit);

    public bool IsBonusLevel() => level is { levelType: LevelType.Bonus };

    /// <summary>Shakes the board.</summary>
    public void BuzzRootObject(Tremor tremor)
    {
        var eye = mainCamera.Node;
        eye.KillTweens();
        eye.Shake(tremor.Duration, tremor.Strength, tremor.Vibrato, tremor.Randomness)
            .OnKill(() => eye.LocalPosition = Vector2.Zero);
    }
}
