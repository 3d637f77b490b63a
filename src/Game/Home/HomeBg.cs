namespace LumoGame;

/// <summary>The room behind the hub, and the heroine in it.</summary>
public sealed class HomeBg : Component
{
    private const int GestureTrack = 2;

    private static readonly PerGame<HomeBg?> instance = new();

    public Node Stage = null!;
    public Figure Heroine = null!;

    public static HomeBg? Instance => instance.Value.OrNone();

    /// <summary>A level hides the room.</summary>
    public static void ShowBg(bool show)
    {
        if (Instance is { } home) home.Stage.Active = show;
    }

    public void Cheer() => Heroine.Play("joy", track: GestureTrack, ended: () => Heroine.ClearTrack(GestureTrack));

    protected override void OnCreated() => instance.Value = this;
}
