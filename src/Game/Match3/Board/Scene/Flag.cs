namespace MatchGame.Scenes;

/// <summary>
/// What is going on on the board. A long action raises its flag and lowers it however it ends: one left up freezes the
/// level.
/// </summary>
[Flags]
public enum Flag : long
{
    None = 0,
    AutoMatch = 1L << 0,

    /// <summary>From an action until its turn is over.</summary>
    OnRoundPlay = 1L << 2,

    // Other names for the same.
    MatchCandy = OnRoundPlay,
    DropTile = OnRoundPlay,
    PendingDropTile = OnRoundPlay,

    // Obstacles that throw or spread
    FlyShoe = 1L << 5,
    StartFlyTile = 1L << 6,
    FlyPlushToy = 1L << 7,
    FlyMusicalNote = 1L << 8,
    ExpandCloud = 1L << 9,
    ExpandMonster = 1L << 11,

    // Special pieces and their combos
    MatchTileCreatingBooster = 1L << 12,
    StripedBombExplode = 1L << 13,
    FlyCandyFlying = 1L << 14,
    SwapTile = 1L << 15,
    ExplodeColorBombWithBomb = 1L << 16,
    TwoColorBombExplodeSingleLife = 1L << 19,
    SuperTwoColorBombExplodeSingleLife = 1L << 20,

    // Gifts that arrive on the board
    AddBoardBooster = 1L << 22,
    ShowVipAddStepAnim = 1L << 23,
    WaitForCheckExtraPopup = 1L << 24,
    ShowConsecutiveSuccessAnim = 1L << 25,
    BomberPlane = 1L << 26,

    // Goals and the end
    UpdateGoals = 1L << 27,
    CompletedGoals = 1L << 28,
    AwardBooster = 1L << 29,
    QuitAward = 1L << 30,

    /// <summary>From the moment at which a curtain's last candy is sent to it until it has lifted.</summary>
    LiftCurtain = 1L << 35,

    // Helping the player
    OnCandyGuide = 1L << 31,
    OnBoosterMode = 1L << 32,
    HighlightingSuggestedMatch = 1L << 33,
    RegeneratingBoard = 1L << 34,

    /// <summary>These may stay up while the board waits for the player.</summary>
    RestingFlags = HighlightingSuggestedMatch | CompletedGoals | OnCandyGuide | OnBoosterMode | AutoMatch,

    /// <summary>A tap on the board is ignored.</summary>
    BlockUserInputFlags =
        BomberPlane | SwapTile | FlyShoe | FlyMusicalNote | FlyPlushToy | ExpandCloud | ExplodeColorBombWithBomb
        | AddBoardBooster | StripedBombExplode | FlyCandyFlying | ShowVipAddStepAnim | WaitForCheckExtraPopup
        | ShowConsecutiveSuccessAnim | CompletedGoals,

    /// <summary>Gravity waits.</summary>
    BlockDropItemFlags =
        SwapTile | ExplodeColorBombWithBomb | StripedBombExplode | MatchTileCreatingBooster | FlyCandyFlying
        | FlyPlushToy | ExpandCloud,

    /// <summary>The turn goes on, although pieces may fall.</summary>
    HoldTurnFlags = BlockDropItemFlags | FlyMusicalNote | SuperTwoColorBombExplodeSingleLife,

    /// <summary>Nothing new is put on the board.</summary>
    BlockSpawnGoodFlags = OnRoundPlay | HoldTurnFlags | AddBoardBooster,

    /// <summary>The check for extra props waits.</summary>
    BlockExtraPropFlags = BlockSpawnGoodFlags | FlyShoe,
}
