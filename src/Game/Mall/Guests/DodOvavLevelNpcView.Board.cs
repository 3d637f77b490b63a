/*
 * Turns what happens on the board into steps of one guest visit. BeginLevel may create it, the
 * callbacks after that pass news to it or do nothing while it is null, and OnTryEnded closes and
 * drops it. The extension properties at the end look up session, view and stamp, and hold no
 * state.
 */
namespace LumoGame;

// What the board's news mean to the guests.
public sealed partial class DodOvavLevelNpcView : IBoardWatcher, IEndsWithTry
{
    private const Flag HoldStamps = Flag.AddBoardBooster | Flag.RegeneratingBoard | Flag.OnCandyGuide;

    /// <summary>None in most levels.</summary>
    public GuestVisit? Visit { get; private set; }

    public void BeginLevel()
    {
        if (!Scene.HasPlayer || Scene.AutoMatchState || Scene.IsBonusLevel() || MatchGuideManager.instance.IsGuideLevel(
            Scene.level.levelType, Scene.currentSelectLevel, Scene.level.guideID))
            return;
        Visit = GuestVisit.Begin(Scene);
    }

    public void OnTryEnded()
    {
        Visit?.End();
        Visit = null;
    }

    public void OnBoardShown() => Visit?.PlayInitialLevelNpcStampAnimations();

    public bool ShowBeforeFirstMove(Action goOn) => Visit?.TryShowLevelNpcMeet(goOn) is true;

    public void BeginOperation() => Visit?.Session.BeginOperation();

    public void OnPlayersTurn()
    {
        // A missing visit also matches this "is not", so Visit can't be null further down.
        if (Visit is not { Session: { HasStableGenerationBudget: true, PendingCount: > 0 } } || Scene.goalCompleted
            || Scene.attempt.Work.ActionCount > 0)
            return;
        if (Scene.IsTurnOver && !Scene.GetFlags(HoldStamps)) Visit.OnStableBoard();
    }

    public void OnCleared(Tile? tile)
    {
        // The call records the clear even for a piece without a stamp, so a frozen session has to
        // be kept out before it.
        if (Visit is { Session.Frozen: false }) Visit.CollectLevelNpcStamp(tile);
    }

    public void OnWon() => Visit?.Session.Freeze();

    public void AddTo(LevelWin win) => win.GuestStamps = Visit?.Session.CollectedText;
}

public static class GuestsOnBoard
{
    extension(MatchGameScene scene)
    {
        public DodOvavLevelNpcSession? levelNpcSession => scene.gameUi.levelNpcView.Visit?.Session;
    }

    extension(GameUi _)
    {
        // Single throws unless exactly one such view is among the watchers.
        public DodOvavLevelNpcView levelNpcView =>
            MatchGameScene.Instance.Watchers.OfType<DodOvavLevelNpcView>().Single();
    }

    extension(Candy candy)
    {
        public DodOvavLevelNpcStamp? LevelNpcStamp => candy.Rider as DodOvavLevelNpcStamp;
    }
}
