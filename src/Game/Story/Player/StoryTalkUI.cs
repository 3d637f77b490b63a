namespace LumoGame;

/// <summary>
/// Plays one talk at a time, and tells which follows. Taps, timers, buttons and views may all ask for its end; the
/// first one counts.
/// </summary>
public sealed partial class StoryTalkUI : StoryUI
{
    private const float AutoPlayInterval = 1, DimSeconds = .3f;

    /// <summary>Stories before this place in the order of the chapters can't be skipped.</summary>
    private const int FirstSkippable = 6;

    public StoryCharacterUI characterUI = null!;
    public StoryCloseUps closeUps = null!;
    public StoryDialogUI dialogUI = null!;
    public StoryButtonUI buttonUI = null!;
    public StoryChoices choices = null!;
    public StoryRegionalLookUI regionalLookUI = null!;
    public StoryVideoPlayer videoPlayer = null!;
    public Image bgMask = null!;

    /// <summary>Where the views of special beats, and overlays, are placed.</summary>
    public Node Beats = null!, Overlays = null!;

    private readonly StorySounds sounds = new();
    private StoryUndertake storyUndertake = null!;
    private StoryTalk? nextTalk;
    private StoryScene? nextScene;
    private Action<StorySceneAndTalk>? endAction;
    private Phase phase;
    private bool testMode;

    /// <summary>Counts the talks, so that whoever belongs to an earlier one can't end this one.</summary>
    private int turn;

    private enum Phase { Idle, Showing, WaitingForTap, Ending }

    public StoryTalk? CurrentTalk { get; private set; }

    public bool WaitsForTap => phase == Phase.WaitingForTap;

    private bool Running => phase is Phase.Showing or Phase.WaitingForTap;

    /// <summary>What is left of the last talk of a scene stays until the next scene's fade covers it.</summary>
    private float NextTalkDelay => nextTalk is null ? nextScene?.CoverTime ?? 0 : 0;

    public void SetStoryUndertake(StoryUndertake undertake) => storyUndertake = undertake;

    public Figure? FigureOf(int characterId) => storyUndertake.FigureOf(characterId);

    public void SetTestMode(bool testMode)
    {
        this.testMode = sounds.IgnoresMuting = testMode;
        EndCurrentTalk();
    }

    public void SetNextTalk(StoryTalk? talk) => nextTalk = talk;

    public void Show(StoryTalk talk, StoryTalk? lastTalk, StoryTalk? nextTalk, StoryScene? nextScene,
        Action<StorySceneAndTalk> endAction, Action? moveBgAction)
    {
        StopRoutines();
        CurrentTalk = talk;
        phase = Phase.Showing;
        turn++;
        this.nextTalk = talk.nextTalk ?? nextTalk;
        this.nextScene = nextScene;
        this.endAction = endAction;
        if (StoryManager.Instance is { } manager) manager.CurrentTalk = talk;
        StoryRecorder.Current.order++;
        TLog.chapter_step();
        var skippable = !StoryConfig.TestModel
            && StoryLineManager.IndexOfStoryConfig(ProxyManager.userProxy.Model.ChapterID) >= FirstSkippable;
        EventManager.Instance.NotifyEvent(skippable
            ? Constant.Event.StorySkipButtonShow
            : Constant.Event.StorySkipButtonHide);

        bgMask.KillTweens();
        bgMask.FadeTo(talk.foreground.hasMask ? 1 : 0, DimSeconds);
        moveBgAction?.Invoke();
        regionalLookUI.Show(talk, this.nextTalk, NextTalkDelay);
        EnterPendants(talk);
        if (talk.isAutoEnd) Later(talk.autoEndTime, EndCurrentTalk);
        if (talk.voice is { } voice) Soon(talk.voiceDelayTime, () => sounds.PlayEffect(voice));
        if (talk.button is { show: true } button) Soon(button.showDelay, () => buttonUI.Show(button, EndOfThisTalk()));
        // Last, for a view may end its talk at once.
        Soon(talk.foreground.delay, () => ShowForeground(talk, lastTalk));
    }

    public void EndCurrentTalk()
    {
        if (!Running) return;
        Halt(Phase.Ending);
        HideForeground(CurrentTalk!);
    }

    /// <summary>The choices fade, and then the talk ends.</summary>
    public void HideAllSelections() => choices.HideAll(EndOfThisTalk());

    /// <summary>Nothing goes on from here.</summary>
    public void Stop()
    {
        Halt(Phase.Idle);
        turn++;
        // A chat would go on under the fade, and could still take diamonds.
        if (obj.Alive()) obj.Find<StoryMsgContentUI>(withHidden: true)?.Stop();
    }

    /// <summary>A new scene begins without what the last one has left standing.</summary>
    public void ClearStage()
    {
        bgMask.KillTweens();
        bgMask.Alpha = 0;
        regionalLookUI.Node.Active = false;
        videoPlayer.Hide();
        storyUndertake.HideAll();
    }

    protected override void OnCreated()
    {
        AddChild(characterUI);
        AddChild(dialogUI);
        AddChild(buttonUI);
        Listen(Constant.Event.StorySkipButtonClick, _ => Skip());
        Listen(Constant.Event.StoryInteractionModeChanged, _ => OnModeChanged());
        Listen(Constant.Event.StoryReplayTalk, args => Replay(args?.FirstOrDefault() as StoryTalk));
    }

    protected override bool OnHandleClickEvent()
    {
        if (!WaitsForTap) return false;
        EndCurrentTalk();
        return true;
    }

    private void Soon(float seconds, Action call)
    {
        if (seconds > 0) Later(seconds, call);
        else call();
    }

    /// <summary>The call does nothing once another talk has begun.</summary>
    private Action InThisTalk(Action call)
    {
        var own = turn;
        return () =>
        {
            if (this.Alive() && own == turn) call();
        };
    }

    private Action EndOfThisTalk() => InThisTalk(EndCurrentTalk);

    private void Halt(Phase next)
    {
        phase = next;
        StopRoutines();
        choices.HideAll(null);
        buttonUI.Hide();
    }

    /// <summary>The talk's views have left.</summary>
    private void Finish()
    {
        if (phase != Phase.Ending) return;
        phase = Phase.Idle;
        regionalLookUI.OnEndAction();
        NotifyAllPendantUI(nameof(StoryPendantUI.OnLeaveTalk), pendant => pendant.OnLeaveTalk(CurrentTalk!));
        endAction!(new StorySceneAndTalk((nextTalk ?? CurrentTalk)!.TheScene, nextTalk));
    }

    private void AfterDialogContentShowCompleted()
    {
        storyUndertake.Speaks(null);
        if (phase != Phase.Showing) return;
        if (CurrentTalk!.OffersChoices)
            choices.Show(CurrentTalk, testMode, choice => nextTalk = choice.nextTalk ?? nextTalk, EndOfThisTalk());
        else
        {
            phase = Phase.WaitingForTap;
            if (StoryConfig.IsAuto) Later(AutoPlayInterval, EndCurrentTalk);
        }
    }

    private void Skip()
    {
        if (CurrentTalk is null) return;
        if (GameEntry.Procedure.CurrentProcedure is ProcedureStory story) story.StoryEnd();
        TLog.chapter_skip("click");
    }

    private void OnModeChanged()
    {
        TLog.chapter_auto_play(StoryConfig.IsAuto ? "click_auto_play" : "click_auto_pause");
        if (StoryConfig.IsAuto && WaitsForTap) Later(AutoPlayInterval, EndCurrentTalk);
    }

    private void Replay(StoryTalk? talk)
    {
        if (!Running) return;
        nextTalk = talk;
        if (talk is not null) talk.Replay = true;
        if (choices.Shown) HideAllSelections();
        else EndCurrentTalk();
    }
}
