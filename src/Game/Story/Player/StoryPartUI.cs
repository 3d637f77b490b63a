namespace LumoGame;

/// <summary>Plays the scenes of a part one after another, with their fades, and hands taps to the views.</summary>
public sealed class StoryPartUI : StoryUI
{
    private const float LongestRehearsal = 4;

    public StorySceneUI sceneUI = null!;
    public Image transitionMask = null!;
    public StoryUndertake undertake = null!;

    private StoryPart storyPart = new();
    private Action? endAction;
    private Sequence? transition;

    /// <summary>The opening is still being painted, and whatever covers the screen should stay.</summary>
    public bool IsRehearsing { get; private set; }

    /// <summary>Throws a <see cref="FormatException"/> for a part with an empty talk.</summary>
    public void Play(StoryPart storyPart, bool testMode, Action endAction)
    {
        storyPart.InitTalkData();
        this.storyPart = storyPart;
        this.endAction = endAction;
        StoryRecorder.Current.order = 0;
        StoryConfig.InteractionMode = StoryConfig.InteractionType.Manual;
        EventManager.Instance.NotifyEvent(Constant.Event.StoryAutoPlayButtonShow, true);
        EventManager.Instance.NotifyEvent(Constant.Event.StoryBackButtonShow,
            StoryDirSysHelper.CurReplayChapterId != -1);
        undertake.Init(storyPart.undertakeCharacterList, storyPart.undertakeTestData);
        undertake.InitUndertakeBackground(storyPart.scenes, testMode ? storyPart.undertakeTestBgData : null);
        sceneUI.SetTestMode(testMode);
        sceneUI.SetStoryUndertake(undertake);
        FPSRecordManager.Instance.StartRecord(FPSRecordManager.RecordType.Story);
        if (SceneAt(0) is { } first && Node.App.Sprites.PaintsAhead) Run(Rehearse(first));
        else ShowScene(0, null);
    }

    /// <summary>Leaves everything standing as it is; the part's end is not told any more.</summary>
    public void Stop()
    {
        if (endAction is null) return;
        endAction = null;
        transition?.Kill();
        sceneUI.Stop();
        FPSRecordManager.Instance.EndRecord(FPSRecordManager.RecordType.Story, StoryRecorder.Current.chapterId);
    }

    protected override void OnCreated() => AddChild(sceneUI);

    protected override void OnUpdate()
    {
        if (Node.App.Input.PointerPressed && !Node.App.Pointer.OverInterface) HandleClickEvent();
    }

    private StoryScene? SceneAt(int index) =>
        storyPart.scenes.ElementAtOrDefault(index) is { isPreviewForNewStory: false } scene ? scene : null;

    private IEnumerator<Wait> Rehearse(StoryScene first)
    {
        var (sprites, clock) = (Node.App.Sprites, Node.App.Clock);
        IsRehearsing = true;
        StoryRehearsal.PrepareOpening(first, undertake);
        var (painting, limit) = (sprites.Hurry(), clock.RealNow + LongestRehearsal);
        yield return Wait.Until(() => painting.IsCompleted || clock.RealNow > limit);
        IsRehearsing = false;
        if (endAction is null) yield break;
        sceneUI.PaintAhead(first);
        ShowScene(0, null);
    }

    private void ShowScene(int index, StoryTalk? firstTalk)
    {
        if (SceneAt(index) is not { } scene)
        {
            var end = endAction;
            Stop();
            end?.Invoke();
            return;
        }
        StoryRecorder.Current.scene = index + 1;
        WithTransition(scene, () => sceneUI.Play(scene, SceneAt(index + 1), firstTalk,
            to => ShowScene(to.scene is null ? index + 1 : storyPart.scenes.IndexOf(to.scene), to.talk)));
    }

    private void WithTransition(StoryScene scene, Action play)
    {
        if (scene.transition == StoryScene.Transition.None)
        {
            play();
            return;
        }
        transition?.Kill();
        var cover = scene.transition == StoryScene.Transition.WhiteFade ? Color.White : Color.Black;
        // Before the first scene there is only the empty stage to fade from.
        transitionMask.Color = cover.Fade(StoryManager.Instance is { CurrentScene: null } ? 1 : 0);
        transitionMask.Node.Active = true;
        transition = Motion.Sequence().OwnedBy(this)
            .Append(transitionMask.FadeTo(1, scene.CoverTime))
            .Call(() =>
            {
                Uncover(scene);
                play();
            });
    }

    /// <summary>Begins a frame later, when the scene's first film stands: this frame may have been long.</summary>
    private void Uncover(StoryScene scene) => transition = Motion.Sequence().OwnedBy(this)
        .Append(transitionMask.FadeTo(0, scene.CoverTime))
        .Call(() => transitionMask.Node.Active = false);
}
