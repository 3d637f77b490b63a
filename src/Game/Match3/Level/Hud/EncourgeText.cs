namespace MatchGame.UI;

public enum EncourgeType { goalComplete }

/// <summary>A picture of praise over the board, which stays for a second and fades.</summary>
[StandsReady]
public sealed class EncourgeText : Component
{
    private const float Stay = 1, FadeTime = .5f;

    public Image encourgeImage = null!;

    /// <summary>One for each kind.</summary>
    public Sprite[] sprites = [];

    public void SetEncourgeType(EncourgeType type) => encourgeImage.Sprite = sprites[(int)type];

    public void StartAnimation()
    {
        encourgeImage.KillTweens();
        encourgeImage.Alpha = 1;
        encourgeImage.FadeTo(0, FadeTime).Ease(Curve.EaseInOut).Delay(Stay);
    }
}

/// <summary>Has the particles beside it come one by one, as many as tickets were won.</summary>
[StandsReady]
public sealed class TicketParticle : Component
{
    private const float First = .12f, Interval = .15f;

    public void Play(int num, float localY)
    {
        var particles = Get<Particles>()!;
        Node.LocalPosition = Node.LocalPosition with { Y = localY };
        for (var i = 0; i < num; i++) After(First + i * Interval, () => particles.Emit(1));
    }
}
