namespace LumoGame;

/// <summary>The looping sound of an animated object in a room.</summary>
public sealed class RoomSound() : EventView(Constant.Event.UpdateRoomAudio)
{
    private static readonly PerGame<bool> isRoomAudioSuppressed = new();

    public string Sound = "";

    private int? playing;

    /// <summary>Holds all rooms silent, as while another page covers the home scene.</summary>
    public static bool Suppressed
    {
        get => isRoomAudioSuppressed.Value;
        set
        {
            if (value == Suppressed) return;
            isRoomAudioSuppressed.Value = value;
            EventManager.Instance.NotifyEvent(Constant.Event.UpdateRoomAudio);
        }
    }

    private static bool CanPlayVoice =>
        !Suppressed && GameEntry.Setting.Alive() && !GameEntry.Setting.GetBool(Constant.Setting.SoundMuted, true);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Stop();
    }

    public override void Refresh()
    {
        Stop();
        if (CanPlayVoice) playing = Node.App.Sounds.Play(Sound, loop: true);
    }

    private void Stop()
    {
        if (playing is { } id) Node.App.Sounds.Stop(id);
        playing = null;
    }
}
