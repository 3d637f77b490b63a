namespace MatchGame.Scenes;

// What the board tells the mall, the events, the offers and the records.
public sealed partial class MatchGameScene
{
    private const int LastLevelWithoutToolHint = 9;

    private const Flag HoldStamps = Flag.AddBoardBooster | Flag.RegeneratingBoard | Flag.OnCandyGuide;

    /// <summary>The mall's guests who have looked in; none in most levels.</summary>
    public GuestVisit? visit { get; private set; }

    public DodOvavLevelNpcSession? levelNpcSession => visit?.Session;

    public void BeginLevelNpcOperation() => levelNpcSession?.BeginOperation();

    private void InitializeLevelNpcs()
    {
        if (TestMode || AutoMatchState || IsBonusLevel()
            || MatchGuideManager.instance.IsGuideLevel(level.levelType, currentSelectLevel, level.guideID))
            return;
        visit = GuestVisit.Begin(this);
    }

    private void ClearLevelNpcs()
    {
        visit?.End();
        visit = null;
    }

    private void CheckLevelNpcStableBoard()
    {
        if (visit is not { Session.HasStableGenerationBudget: true, Session.PendingCount: > 0 } || goalCompleted
            || attempt.Work.ActionCount > 0)
            return;
        if (IsTurnOver && !GetFlags(HoldStamps)) visit.OnStableBoard();
    }

    private void CollectLevelNpcStamp(Tile? tile)
    {
        if (visit is { Session.Frozen: false } && tile.Alive()) visit.CollectLevelNpcStamp(tile);
    }

    /// <summary>The moves run short. Against the clock there are no tools to offer.</summary>
    private void OfferHelp()
    {
        if (level.limitType == LimitType.Time) return;
        if (currentLimit == FewMoves && currentSelectLevel > LastLevelWithoutToolHint && !IsGameFinish())
            gameUi.RefreshBoosterButtonsEffect(true);
        if (!CanFallBalloon()) return;
        BalloonCanFall = false;
        gameUi.ShowBallon();
    }

    private void OfferHolidayGift(Candy candy)
    {
        if (candy.CanHorizontalOrVerticalMatch()) holidayGift?.OnGeneratorCreateCandy(candy);
    }

    private void TellBoosterGain(BoosterType type, string source) =>
        TLog.booster_gain(BoosterHelper.GetLogType(type), currentSelectLevel, source, 1, 0);
}
