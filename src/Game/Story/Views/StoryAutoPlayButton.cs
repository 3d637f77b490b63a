/*
 * Flips the interaction mode on a click, names the new mode in a short toast and announces the
 * change by an event. The button stays hidden until StoryAutoPlayButtonShow asks for it.
 */
namespace LumoGame;

/// <summary>Switches between talks that wait for a tap and talks that go on by themselves.</summary>
public sealed class StoryAutoPlayButton : StoryListener
{
    private const string TextAuto = "30666", TextManual = "30667";

    public Button btn = null!;
    public CanvasGroup AutoPlayToastBg = null!;
    public Label AutoPlayToastText = null!;
    public Node Circle = null!, Pause = null!, Play = null!, AutoTxt = null!;

    private Sequence? toastSequence;

    public void OnClickButton()
    {
        StoryConfig.InteractionMode = StoryConfig.IsAuto
            ? StoryConfig.InteractionType.Manual
            : StoryConfig.InteractionType.Auto;
        // The mode is switched by now, so the toast names the new one; Show below picks its icons
        // by it too.
        AutoPlayToastText.TextKey = StoryConfig.IsAuto ? TextAuto : TextManual;
        // A quick second click drops the running toast, whose fade-out would otherwise work
        // against the new fade-in.
        toastSequence?.Kill();
        toastSequence = Motion.Sequence().OwnedBy(this)
            .Append(AutoPlayToastBg.FadeTo(1, .3f))
            .Wait(1)
            .Append(AutoPlayToastBg.FadeTo(0, .3f));
        Show(true);
        EventManager.Instance.NotifyEvent(Constant.Event.StoryInteractionModeChanged);
    }

    protected override void OnCreated()
    {
        btn.Clicked.Add(OnClickButton);
        // Just a single argument of true shows the button; no argument or anything else hides it.
        Listen(Constant.Event.StoryAutoPlayButtonShow, args => Show(args is [true]));
        Show(false);
    }

    private void Show(bool show)
    {
        btn.Node.Active = AutoTxt.Active = show;
        Play.Active = !StoryConfig.IsAuto;
        Pause.Active = Circle.Active = StoryConfig.IsAuto;
    }
}
