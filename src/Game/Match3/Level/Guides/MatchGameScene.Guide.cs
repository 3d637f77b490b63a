namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const float GuideDelay = .5f;

    /// <summary>By difficulty position, from hard on.</summary>
    private static readonly string[] HardTipKeys = ["HasShownHardLevelTipPopup", "HasShownSuperHardLevelTipPopup"];

    public MatchGuideManager guideManager = null!;

    /// <summary>
    /// Holds the board while the first hard level is announced and the level's lesson runs; then the extras arrive.
    /// </summary>
    public void Try2GuidePlay()
    {
        Node.App.Store.SetInt("GUIDE_SAVE_PARAM_1", 1);
        if (!HasPlayer) return;
        gameUi.ControlBottomBtnEnable(false);
        SetFlag(Flag.OnCandyGuide, true);
        attempt.Run(GuidePlay());
    }

    /// <summary>Whether a tap on the cell would be a move, or use the tool in hand.</summary>
    public bool AnswersTap(int index)
    {
        if (GetTile(index) is not { } tile) return false;
        if (currentBoosterButton is { } held) return ToolServes(held.boosterType, tile);
        if (IsCoveredTile(index)) return false;
        var match = new Match();
        GetMatches(tile, match);
        return IsSpecialCandy(tile) || match.tiles.Count > 1;
    }

    private IEnumerable<Wait> GuidePlay()
    {
        yield return Wait.Seconds(GuideDelay);
        // Who asks at once whether to leave would meet the lesson behind the question, or at home.
        yield return Wait.While(() => CurrentPopUpCount() > 0);
        if (!TryShowHardLevelTip()) TryGuide();
        PuzzleMatchManager.instance.MarkLevelPlayed();
    }

    private bool TryShowHardLevelTip()
    {
        if (HardTipKeys.ElementAtOrDefault(level.position - 1) is not { } key || FirstTimes.IsOver(key))
            return false;
        var thisTry = attempt;
        var tip = new FirstHardLevelTipDialog.Data(level.position, () =>
        {
            if (thisTry.Alive()) TryGuide();
        });
        FirstTimes.Set(key, isOver: true);
        return GameEntry.UI.OpenUIForm(UIFormType.FirstHardLevelTipDialog, tip) is not null;
    }

    private void TryGuide() =>
        guideManager.Try2ShowGuide(level.levelType, currentSelectLevel, level.guideID, OnGuidePlayEnd);

    private void OnGuidePlayEnd(bool hasShowGuide)
    {
        if (hasShowGuide || !Watchers.Any(watcher => watcher.ShowBeforeFirstMove(FinishGuideAndLevelNpcMeet)))
            FinishGuideAndLevelNpcMeet();
    }

    private void FinishGuideAndLevelNpcMeet()
    {
        SetFlag(Flag.OnCandyGuide, false);
        gameUi.ControlBottomBtnEnable(true);
        CheeckAndShowExtra();
    }
}
