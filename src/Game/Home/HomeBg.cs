namespace LumoGame;

/// <summary>The room behind the hub, and the heroine in it.</summary>
public sealed class HomeBg : Component
{
    private const int GestureTrack = 2;
    private const float GesturePause = 12;

    /// <summary>What she does in turn: when she is tapped, and by herself after a pause.</summary>
    private static readonly string[] Gestures = ["wave", "care", "joy"];

    private static readonly PerGame<HomeBg?> instance = new();

    public Node Stage = null!;
    public Figure Heroine = null!;

    private int gestures;
    private float stillFor;

    public static HomeBg? Instance => instance.Value.OrNone();

    /// <summary>A level hides the room.</summary>
    public static void ShowBg(bool show)
    {
        if (Instance is { } home) home.Stage.Active = show;
    }

    public void Cheer() => Show("joy");

    protected override void OnCreated()
    {
        instance.Value = this;
        Heroine.Get<Button>()!.Clicked.Add(NextGesture);
    }

    protected override void OnUpdate()
    {
        if (Stage.Active && (stillFor += Node.App.Clock.Delta) > GesturePause) NextGesture();
    }

    private void NextGesture()
    {
        if (Heroine.Current(GestureTrack) is null) Show(Gestures[gestures++ % Gestures.Length]);
    }

    private void Show(string gesture)
    {
        stillFor = 0;
        Heroine.Play(gesture, track: GestureTrack, ended: () => Heroine.ClearTrack(GestureTrack));
    }
}
