/*
 * Shows the narrator's text on its own page, typed out letter by letter. While typewriting is true
 * a tap completes the text; after that a tap calls endAction. In automatic mode the beat ends by
 * itself through EndByItself, after the typing or after the mode is switched, unless the talk is
 * marked isAutoEnd.
 */
namespace LumoGame;

/// <summary>The narrator on a page of its own.</summary>
public sealed class StoryNarattorUI : StoryPrefabUI
{
    private const float FadeSeconds = .3f, AutoAfterTyping = 1.5f, AutoAfterSwitching = 1;
    private const int PageSound = 4032;

    public Typewriter typewriter = null!;

    private Action endAction = static () => { };
    private bool typewriting, autoEnd;

    public override void StartPrefab(StoryTalk storyTalk, StoryTalk? lastTalk, Action endAction)
    {
        if (storyTalk.foreground.prefabData is not StoryNarattor narrator)
            throw new FormatException("prefabData必须是Narattor");
        this.endAction = endAction;
        typewriting = true;
        autoEnd = storyTalk.isAutoEnd;
        Node.Appear(FadeSeconds);
        GameEntry.Sound.PlaySound(PageSound);
        typewriter.ShowText(narrator.LocalizationContent, () =>
        {
            // A card that a tap has completed waits for the next one.
            if (typewriting) EndByItself(AutoAfterTyping);
            typewriting = false;
        });
    }

    public override void EndPrefab(StoryTalk storyTalk, StoryTalk? nextTalk, Action endCompletedAction) =>
        Node.Vanish(FadeSeconds).OnComplete(endCompletedAction);

    protected override void OnCreated() => Listen(Constant.Event.StoryInteractionModeChanged, _ =>
    {
        // While the text is still being typed nothing is planned here, because the typewriter's
        // callback does it at the end.
        if (!typewriting) EndByItself(AutoAfterSwitching);
    });

    protected override bool OnHandleClickEvent()
    {
        if (typewriting)
        {
            // Cleared before the animation is stopped, so that the callback given to ShowText does
            // not plan an automatic end.
            typewriting = false;
            typewriter.StopTextAnim();
        }
        else if (autoEnd) return false;
        else endAction();
        return true;
    }

    private void EndByItself(float seconds)
    {
        if (StoryConfig.IsAuto && !autoEnd) After(seconds, endAction, realTime: true);
    }
}
