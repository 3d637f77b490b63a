/*
 * Leads a level's lesson from the lookup to the last step. Try2ShowGuide finds it, or ends at once
 * when it was shown before or does not exist. ShowStep then puts up one MatchGuideTips panel at a
 * time, and NextGuide moves stepIndex on and brings the next one, directly or through the
 * CreateGuide routine. A lesson ends through EndGuide, which stores it as shown and makes the
 * call, or through Abandon, which does neither.
 */
namespace MatchGame.UI;

/// <summary>Picks the lesson of a level, leads through its steps, and remembers that it was shown.</summary>
public sealed class MatchGuideManager : Component, IEndsWithTry
{
    /// <summary>
    /// The stored key is the prefix plus the level, such as "Candy_Game_Guide_Param_12"; bonus
    /// levels share the one that ends in "bonus".
    /// </summary>
    public const string SAVE_GUIDE_PARAM = "Candy_Game_Guide_Param_", SAVE_GUIDE_FLAG_BONUS = "bonus";

    private const string PanelFolder = "match3/";
    private const int StripedGuide = 40, LessonTools = 3;

    private GuideData? currentGuideData;
    private int currentLevel;
    /// <summary>
    /// Outlives Abandon, because EndGuide writes to it after calling that.
    /// </summary>
    private string shownKey = "";
    private Action<bool>? onGuideEnd;
    /// <summary>
    /// The routine that waits before a step; Abandon stops it, or a dropped lesson would still put
    /// up its panel.
    /// </summary>
    private Routine? nextStep;

    public static MatchGuideManager instance => Scene.guideManager;

    public IReadOnlyList<GuideData> realGuideDatas => field ??= GuideData.Load(Node.App.Files);

    public bool inGuide => currentGuideData is not null;

    public int stepIndex { get; private set; }

    public MatchGuideTips? candyGuideTips { get; private set; }

    /// <summary>The step that the player sees; none between two steps.</summary>
    public GuideStepData? currentStepData =>
        candyGuideTips.Alive() && candyGuideTips.IsShown ? candyGuideTips.stepData : null;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    public bool IsGuideLevel(LevelType levelType, int level, int guideID) =>
        Find(levelType, level, guideID) is not null;

    /// <summary>The call comes when the level may be played, and tells whether a lesson was shown.</summary>
    public void Try2ShowGuide(LevelType levelType, int level, int guideID, Action<bool> onClose)
    {
        // A lesson still running is dropped without its call, so its onClose never hears of the
        // new level.
        Abandon();
        currentLevel = level;
        onGuideEnd = onClose;
        shownKey = SAVE_GUIDE_PARAM + (levelType == LevelType.Bonus ? SAVE_GUIDE_FLAG_BONUS : $"{level}");
        if (Node.App.Store.GetInt(shownKey) != 0 || Find(levelType, level, guideID) is not { } guide)
        {
            // This also stores the key, even when there was no lesson to show.
            EndGuide(false);
            return;
        }
        currentGuideData = guide;
        Scene.guideCompose = guideID == StripedGuide;
        StartGuide(guide);
    }

    /// <summary>
    /// False between two steps too, since no step is seen then.
    /// </summary>
    public bool IsGuidingTile(int idx) =>
        currentStepData is { WantsTap: true } step && (idx == step.swapTileIndexA || idx == step.swapTileIndexB);

    /// <summary>Does nothing unless a step is being shown, so that a second tap skips none.</summary>
    public void NextGuide()
    {
        if (currentStepData is not { } step) return;
        // The log gets the index of the step just done; from here on stepIndex names the next one.
        TLog.match_level_step(currentLevel, stepIndex++, "click");
        // A step that neither wants a tap nor waits is replaced within this call. After a tap on
        // the board the routine is used even with a wait of 0, because it also waits for the board
        // to settle.
        if (step is { WantsTap: false, waitTime2Next: 0 }) ShowStep(atOnce: true);
        else nextStep = Scene.attempt.Run(CreateGuide(step.waitTime2Next));
    }

    public void EndGuide(bool hasShowOneGuide)
    {
        // Taken first, as Abandon clears the field. The call comes last, when all state is reset,
        // so it may start another lesson.
        var onEnd = onGuideEnd;
        Abandon();
        Node.App.Store.SetInt(shownKey, 1);
        onEnd?.Invoke(hasShowOneGuide);
    }

    /// <summary>Drops a running lesson; it will be shown again.</summary>
    public void Abandon()
    {
        nextStep?.Stop();
        DestroyGuide();
        // Asked before the data is cleared below; without a lesson, a tool that the player holds
        // stays in hand.
        if (inGuide) Scene.DisableBoosterMode();
        currentGuideData = null;
        onGuideEnd = null;
        stepIndex = 0;
    }

    public void OnTryEnded() => Abandon();

    /// <summary>
    /// Gives null beyond RealLevelCircleIndex. For bonus levels guideID is ignored, so the first
    /// bonus lesson serves them all.
    /// </summary>
    private GuideData? Find(LevelType levelType, int level, int guideID) =>
        level > LevelConfigManager.RealLevelCircleIndex
        ? null
        : realGuideDatas.FirstOrDefault(guide => guide.type == levelType
            && (levelType == LevelType.Bonus || guide.id == guideID));

    private void StartGuide(GuideData guide)
    {
        if (guide.Tool is { } tool) OpenGuideDialog(tool);
        else nextStep = Scene.attempt.Run(CreateGuide(0));
    }

    /// <summary>The player takes the tool from the bar; the steps then show where to use it.</summary>
    private void OpenGuideDialog(BoosterType tool)
    {
        // An empty stock is filled with three, or the player could not do what the steps ask.
        if (BoosterHelper.GetBoosterCount(tool) < 1) BoosterHelper.AddAmount(tool, LessonTools, "guide", notify: true);
        var (button, thisTry) = (Scene.gameUi.GetBottomBooster(tool), Scene.attempt);
        Scene.topBarUI.CloseMenu();
        GameEntry.UI.OpenUIForm(UIFormType.BoosterUseGuideDialog, new BoosterUseGuideDialog.Data(button, () =>
        {
            // The dialog may close after the try or the lesson has ended; ShowStep would then find
            // no lesson data.
            if (!thisTry.Alive() || !inGuide) return;
            Scene.EnableBoosterMode(button);
            ShowStep(atOnce: true);
        }));
    }

    private IEnumerator<Wait> CreateGuide(float waitTime)
    {
        // Hiding the content makes currentStepData null, which is what keeps NextGuide from
        // counting a second tap.
        if (candyGuideTips.Alive()) candyGuideTips.ShowWait();
        yield return Wait.Seconds(waitTime);
        // After the last step there is nothing to point at, so the end does not wait for the
        // board: with three steps, index 3 goes straight on.
        if (stepIndex < currentGuideData!.steps.Count)
            yield return Wait.While(() => Scene.GetFlags(Flag.BlockSpawnGoodFlags | Flag.UpdateGoals));
        // Must stay last: it may end the lesson, which clears currentGuideData and stops this very
        // routine.
        ShowStep(atOnce: false);
    }

    /// <summary>
    /// Replaces the panel by the step at stepIndex, or ends the lesson as shown when the game is
    /// over, the steps have run out or the step names no prefab.
    /// </summary>
    private void ShowStep(bool atOnce)
    {
        var steps = currentGuideData!.steps;
        DestroyGuide();
        // A tap that the board would not answer must never be asked for.
        while (stepIndex < steps.Count && steps[stepIndex] is { WantsTap: true } asked
            && !Scene.AnswersTap(asked.swapTileIndexA))
            stepIndex++;
        if (Scene.IsGameFinish() || steps.ElementAtOrDefault(stepIndex) is not { guidePrefab.Length: > 0 } step)
        {
            EndGuide(true);
            return;
        }
        candyGuideTips = Scene.attempt.Keep(Node.App.Templates.Make(PanelFolder + step.guidePrefab,
            Scene.HighlightCanvas.Node)).Get<MatchGuideTips>()!;
        candyGuideTips.SetData(step, atOnce);
        TLog.match_level_step(currentLevel, stepIndex, "show");
    }

    /// <summary>
    /// The old panel fades and removes itself; the field is cleared at once, so the fading step no
    /// longer counts as the current one.
    /// </summary>
    private void DestroyGuide()
    {
        if (candyGuideTips.Alive()) candyGuideTips.Leave();
        candyGuideTips = null;
        Scene.HideHighlightTile();
    }
}
