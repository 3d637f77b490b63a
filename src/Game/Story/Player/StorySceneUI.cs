/*
 * Runs the talks of one scene by their index. Play stores the scene, changes the music, clears the
 * stage and starts the first talk after a delay; ShowTalk then hands each talk to talkUI with
 * GoOn, which picks the one that follows. When no talk is left, or a talk leads to another scene,
 * endAction gives control back to the caller. SetStoryUndertake must come before Play, which uses
 * the undertake to clear the stage.
 */
namespace LumoGame;

/// <summary>Plays one scene: sets its place and music, and hands its talks to the talk player.</summary>
public sealed class StorySceneUI : StoryUI
{
    private const float ShortestDelay = .01f;

    public StoryBackground place = null!;
    public StoryTalkUI talkUI = null!;

    private readonly StorySounds sounds = new();
    private StoryUndertake storyUndertake = null!;
    private StoryScene currentScene = new();
    private StoryScene? nextScene;
    /// <summary>
    /// Handed to the next talk as its predecessor; Play resets it, so the first talk of a scene has
    /// none.
    /// </summary>
    private StoryTalk? displayingTalk;
    private Action<StorySceneAndTalk>? endAction;

    public void SetTestMode(bool testMode)
    {
        sounds.IgnoresMuting = testMode;
        talkUI.SetTestMode(testMode);
    }

    public void SetStoryUndertake(StoryUndertake undertake) => talkUI.SetStoryUndertake(storyUndertake = undertake);

    /// <summary>The action gets the place in another scene to which a talk has jumped, or none.</summary>
    public void Play(StoryScene scene, StoryScene? nextScene, StoryTalk? firstTalkWanted,
        Action<StorySceneAndTalk> endAction)
    {
        if (StoryManager.Instance is { } manager) manager.CurrentScene = scene;
        currentScene = scene;
        this.nextScene = nextScene;
        displayingTalk = null;
        this.endAction = endAction;
        sounds.PlayMusic(scene.bgm);
        // Must come before PaintAhead below, which needs an empty stage.
        talkUI.ClearStage();
        place.Show(scene, storyUndertake);
        if (nextScene is not null) PaintAhead(nextScene);
        EventManager.Instance.NotifyEvent(Constant.Event.StoryAutoPlayButtonShow, !scene.isPreviewForNewStory);
        // A talk that isn't in this scene gives -1, which becomes the first talk.
        var first = firstTalkWanted is null ? 0 : Math.Max(0, scene.talks.IndexOf(firstTalkWanted));
        // A custom delay of 0 is raised to .01 and so still goes through Later; without a custom
        // delay, a CoverTime of 0 starts the talk at once.
        var delay = scene.hasCustomFirstTalkDelay
            ? MathF.Max(scene.customFirstTalkDelay, ShortestDelay)
            : scene.CoverTime;
        if (delay > 0) Later(delay, () => ShowTalk(first));
        else ShowTalk(first);
    }

    /// <summary>Only while nobody is on the stage, for the figures try on what they will wear.</summary>
    public void PaintAhead(StoryScene scene) => StoryRehearsal.Prepare(scene, storyUndertake);

    public void Stop()
    {
        // Also drops a first talk that is still waiting for its delay.
        StopRoutines();
        talkUI.Stop();
        StopBgm();
    }

    public void StopBgm() => sounds.PlayMusic(null);

    protected override void OnCreated() => AddChild(talkUI);

    /// <summary>
    /// A preview talk counts as none, just like an index past the end, so it ends the scene even if
    /// other talks stand behind it.
    /// </summary>
    private StoryTalk? TalkAt(int index) =>
        currentScene.talks.ElementAtOrDefault(index) is { isPreviewForNewStory: false } talk ? talk : null;

    private void ShowTalk(int index)
    {
        if (TalkAt(index) is not { } talk)
        {
            // The default value has neither scene nor talk, which StoryPartUI takes as a wish for
            // the next scene.
            endAction?.Invoke(default);
            return;
        }
        StoryRecorder.Current.talk = index + 1;
        var last = displayingTalk;
        displayingTalk = talk;
        talkUI.Show(talk, last, TalkAt(index + 1), nextScene, GoOn, () => place.MoveBackground(talk));

        void GoOn(StorySceneAndTalk to)
        {
            if (to.talk is null) ShowTalk(index + 1);
            else if (to.scene == currentScene) ShowTalk(currentScene.talks.IndexOf(to.talk));
            else endAction?.Invoke(to);
        }
    }
}
