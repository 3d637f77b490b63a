/*
 * Draws one chapter row as a card and plays the steps by which a chapter is finished or unlocked.
 * RefreshData sets the whole state at once and must come first, since taps and animations use the
 * row it stores. Whether the card is locked is kept only in the active state of lockMask, which
 * also decides the colours. ShowCompleteArea and PlayUnlockAnim are routines that lead from one
 * state to the next.
 */
namespace LumoGame;

/// <summary>A chapter's card: finished, being played, or locked.</summary>
public sealed class StoryChapterCell : Component
{
    private const string TextSecret = "30206", TextNumber = "1007507", ComingSoon = "Coming Soon",
        FingerKey = "has_shown_dir_sys_finger_guide";
    private const float FadeTime = .3f, LockTime = 2;
    /// <summary>
    /// Indexes into bgSprites and titleColors, so both need three entries in this order.
    /// </summary>
    private const int Chosen = 0, Plain = 1, Locked = 2;

    public Label txtEP = null!, title = null!;
    public Image coverImg = null!;
    public Button playButton = null!, coverButton = null!, replayButton = null!;
    public CanvasGroup completeArea = null!, doingArea = null!, lockMask = null!;
    public TaskProgressSmall taskProgress = null!;
    public Node FingerAnimator = null!;
    public Sprite lockHolderSprite = null!;

    /// <summary>For a card that is chosen, plain, locked.</summary>
    public Sprite[] bgSprites = [];
    public Color[] titleColors = [];

    private Action<DRCharacterDirSys>? onCover, onReplay;
    private Action? onPlay;

    public DRCharacterDirSys model { get; private set; } = null!;

    public static string TitleOf(DRCharacterDirSys row) =>
        StoryUtils.Localized(row.ChapterTitleLocalID, row.ChapterTitle);

    /// <summary>Draws the row as it stands to a player who is in that chapter.</summary>
    public void RefreshData(DRCharacterDirSys row, int chapter, bool selected, int recentStage,
        Action<DRCharacterDirSys>? onCoverBtnClick = null, Action? onPlayBtnClick = null,
        Action<DRCharacterDirSys>? onReplayBtnClick = null)
    {
        model = row;
        onCover = onCoverBtnClick;
        onPlay = onPlayBtnClick;
        onReplay = onReplayBtnClick;
        StopRoutines();
        // Counts by index, not by id: with the player at index 3, a row at 5 gives 2 and is
        // locked, one at 1 gives -2 and is finished.
        var ahead =
            StoryDirSysHelper.GetCurrentChapterIndex(row.Id) - StoryDirSysHelper.GetCurrentChapterIndex(chapter);
        var locked = ahead > 0 || row.ChapterTitle == ComingSoon;
        // A locked card hides its title and cover only in that test, and only until recentStage
        // reaches the row's stage.
        var secret = locked && ABTestManager.Instance.DirSystemShowStepByStep && recentStage < row.ChapterStage;
        txtEP.Node.Parent!.Active = row.ChapterTitleEP >= 1;
        txtEP.Text = TextNumber.ToLocalizedString(row.ChapterTitleEP);
        title.Text = secret ? TextSecret.ToLocalizedString() : TitleOf(row);
        coverImg.Sprite = secret ? lockHolderSprite : ChapterCovers.Of(row);
        Show(lockMask, locked);
        Show(completeArea, !locked && ahead < 0);
        Show(doingArea, !locked && row.Id == chapter);
        playButton.Node.Active = true;
        FingerAnimator.Active = false;
        if (doingArea.Node.Active) taskProgress.RefreshUI(Animation: false);
        if (locked) lockMask.Get<Animator>()!.Play("idle");
        // Must follow the Show of lockMask, from which it reads whether the card is locked.
        UpdateSelectState(selected);
    }

    public bool IsLockedState() => lockMask.Node.Active;

    public void UpdateSelectState(bool selected) => Paint(IsLockedState() ? Locked : selected ? Chosen : Plain);

    /// <summary>The card lights up and its lock springs open, but stays.</summary>
    public void OpenLock()
    {
        // The mask stays active, so a later UpdateSelectState would paint the card locked again.
        lockMask.Get<Animator>()!.Play("open");
        Paint(model.ChapterTitle == ComingSoon ? Locked : Chosen);
    }

    public void ShowJustCompletedDoingArea()
    {
        playButton.Node.Active = false;
        taskProgress.ShowCompletedUI();
    }

    public IEnumerator<Wait> ShowCompleteArea()
    {
        if (completeArea.Node.Active) yield break;
        doingArea.FadeTo(0, FadeTime);
        yield return Wait.Seconds(FadeTime);
        Show(doingArea, false);
        FadeIn(completeArea);
        yield return Wait.Seconds(FadeTime);
    }

    public IEnumerator<Wait> PlayUnlockAnim()
    {
        lockMask.Get<Animator>()!.Play("open");
        yield return Wait.Seconds(LockTime);
        lockMask.FadeTo(0, FadeTime).Ease(Ease.InOutCirc);
        yield return Wait.Seconds(FadeTime);
        // The mask has to go first, or the next call would still paint the locked look.
        Show(lockMask, false);
        UpdateSelectState(true);
        taskProgress.ShowZeroUI();
        FadeIn(doingArea);
        yield return Wait.Seconds(FadeTime);
        // Shows the finger only while nothing above 0 is stored; the next line stores 1, so it
        // does not come back.
        FingerAnimator.Active = PrefsUtils.GetInt(FingerKey) <= 0;
        PrefsUtils.SetInt(FingerKey, 1);
        // Without progress the bar stays at zero and the routine ends here, 2.6 seconds of waiting
        // after its start.
        if (TaskDataHelper.GetFirstProgressOf(model.Id) is not (> 0 and var progress)) yield break;
        taskProgress.Show(progress, TaskProgressBase.MoveTime);
        yield return Wait.Seconds(TaskProgressBase.MoveTime);
    }

    protected override void OnCreated()
    {
        // The handlers read the fields at the tap, so RefreshData can swap callbacks without
        // hooking up again; with a null one the tap does nothing.
        coverButton.Clicked.Add(() => onCover?.Invoke(model));
        playButton.Clicked.Add(() => onPlay?.Invoke());
        replayButton.Clicked.Add(() => onReplay?.Invoke(model));
    }

    private static void Show(CanvasGroup area, bool shown)
    {
        // A fade still running would go on changing the alpha set below.
        area.Node.App.Tweens.Kill(area);
        area.Node.Active = shown;
        area.Alpha = 1;
    }

    private static void FadeIn(CanvasGroup area)
    {
        area.Node.Active = true;
        area.Alpha = 0;
        area.FadeTo(1, FadeTime).Ease(Ease.InOutCirc);
    }

    private void Paint(int look)
    {
        coverButton.Get<Image>()!.Sprite = bgSprites[look];
        title.Color = titleColors[look];
        coverImg.Grey = look == Locked;
    }
}
