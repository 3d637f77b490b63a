/*
 * Plays a fixed scene with no input from the player: StartPrefab fills the locked screen and lays
 * the whole course, endAction included, into one sequence.
 */
namespace LumoGame;

/// <summary>A dark phone rattles twice, lights up with one message, and ends its talk by itself.</summary>
public sealed class StoryPhoneShakeUI : StoryPrefabUI
{
    private const float FirstRattle = .5f, SecondRattle = 1.72f, LightsUp = 2.94f, NoticeComes = 3.54f, Reading = 2;
    private const float FadeSeconds = .3f;

    public Node Phone = null!;
    public StoryLockScreen screen = null!;

    public override void StartPrefab(StoryTalk storyTalk, StoryTalk? lastTalk, Action endAction)
    {
        var message = StoryMessage.Of(storyTalk);
        screen.Init(message, message.highlightTalk.LocalizationName, lit: false);
        Phone.Appear(FadeSeconds);
        // The rattles run from .5 to 1.22 and from 1.72 to 2.44, the light from 2.94 to 3.24, the
        // notice from 3.54 to 3.84, and the talk ends at 5.84.
        Motion.Sequence().OwnedBy(this)
            .Insert(FirstRattle, StoryLockScreen.Rattle(Phone))
            .Insert(SecondRattle, StoryLockScreen.Rattle(Phone))
            .Insert(LightsUp, screen.Lit.FadeTo(1, FadeSeconds))
            .CallAt(NoticeComes, screen.ShowNotice)
            .CallAt(NoticeComes + StoryLockScreen.NoticeSeconds + Reading, endAction);
    }
}
