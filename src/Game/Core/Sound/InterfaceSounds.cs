namespace LumoGame;

/// <summary>
/// The sounds of buttons and dialogs. Only the last of a frame is heard, and none when the frame has a sound of its
/// own.
/// </summary>
public sealed class InterfaceSounds : MonoSingleton<InterfaceSounds>
{
    public const int TapSound = 4000, OpeningSound = 2003, ClosingSound = 4003;

    private int? offered;
    private int answeredFrame = -1;

    public void Offer(int soundId) => offered = soundId;

    protected override void OnCreated()
    {
        Node.App.Pointer.ControlClicked += OnClicked;
        Node.App.Sounds.Started += OnSound;
    }

    protected override void OnDestroyed()
    {
        Node.App.Pointer.ControlClicked -= OnClicked;
        Node.App.Sounds.Started -= OnSound;
    }

    private void OnClicked(Control control) => Offer(TapSound);

    private void OnSound(Cue cue)
    {
        if (!cue.IsTune) answeredFrame = Node.App.Clock.Frame;
    }

    protected override void OnLateUpdate()
    {
        if (offered is { } soundId && answeredFrame != Node.App.Clock.Frame) GameEntry.Sound.PlaySound(soundId);
        offered = null;
    }
}
