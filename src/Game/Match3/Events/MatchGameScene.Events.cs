namespace MatchGame.Scenes;

// What the board tells the mall, the events, the offers and the records.
public sealed partial class MatchGameScene
{
    private const int LastLevelWithoutToolHint = 9, StampChance = 30;

    private const Flag HoldStamps = Flag.BlockSpawnGoodFlags | Flag.PendingDropTile | Flag.RegeneratingBoard | Flag.MatchTileCreatingBooster | Flag.OnCandyGuide
        | Flag.TwoColorBombExplode | Flag.TwoBombWithoutColobBombExplode;

    private readonly List<int> levelNpcAssignment = [];

    private void InitializeLevelNpcs()
    {
        if (TestMode || AutoMatchState || IsBonusLevel() || MatchGuideManager.instance.IsGuideLevel(level.levelType, currentSelectLevel, level.guideID)) return;
        if (!DodOvavManager.Instance.TryGetOrSelectLevelNpcAssignment(currentSelectLevel, levelNpcAssignment)) return;
        levelNpcSession = new DodOvavLevelNpcSession();
        levelNpcSession.PlaceStamps(1, playSpawnAnimation: false, spawnChancePercent: 100);
    }

    private void ClearLevelNpcs()
    {
        levelNpcSession?.Close();
        levelNpcSession = null;
    }

    private void CheckLevelNpcStableBoard()
    {
        if (levelNpcSession is not { } visit || goalCompleted || needCheckFinish || !checkOnMoveEnd || AnyFalling || GetFlags(HoldStamps)) return;
        if (visit.TakeStableBudget() is > 0 and var stamps) visit.PlaceStamps(stamps, playSpawnAnimation: true, StampChance);
    }

    /// <summary>The moves run short.</summary>
    private void OfferHelp()
    {
        if (currentLimit == FewMoves && currentSelectLevel > LastLevelWithoutToolHint && !IsGameFinish()) gameUi.RefreshBoosterButtonsEffect(true);
        if (!CanFallBalloon()) return;
        BalloonCanFall = false;
        gameUi.ShowBallon();
    }

    private void OfferHolidayGift(Candy candy)
    {
        if (candy.CanHorizontalOrVerticalMatch()) holidayGift?.OnGeneratorCreateCandy(candy);
    }

    private static void CollectLevelNpcStamp(Tile? tile)
    {
        if (tile is Candy { LevelNpcStamp: { } stamp }) stamp.Collect();
    }

    private void TellBoosterGain(BoosterType type, string source) => TLog.booster_gain(BoosterHelper.GetLogType(type), currentSelectLevel, source, 1, 0);
}
