namespace LumoGame;

/// <summary>The padlock on what can't be had yet. It rattles when it is tried, and jumps off when it opens.</summary>
public sealed class FlyingLock : Component
{
    public const float FlightTime = 1;

    private const float JumpHeight = 240, FadeTime = .8f, Turns = 1080, RattleTime = .4f;
    private const int OpenSound = 4012;

    private static readonly Vector2 Way = new(200, -320);

    public Image Shut = null!, Open = null!;

    private Sequence? flight;
    private Tween? rattle;

    public void Show(bool locked)
    {
        flight?.Kill();
        Shut.Node.Active = locked;
        Open.Node.Active = false;
    }

    public void Rattle()
    {
        if (rattle is not { Alive: true }) rattle = Shut.Node.ShakeAngle(RattleTime, 18);
    }

    public void FlyOff()
    {
        Show(locked: false);
        var flying = Open.Node;
        flying.Active = true;
        flying.LocalPosition = Vector2.Zero;
        flying.LocalAngle = 0;
        Open.Alpha = 1;
        GameEntry.Sound.PlaySound(OpenSound);
        flight = Motion.Sequence().OwnedBy(this).OnComplete(() => flying.Active = false)
            .Append(Motion.Float(0, 1, FlightTime, Fly).Ease(Ease.Linear))
            .Join(Open.FadeTo(0, FadeTime).Ease(Ease.InQuad));
    }

    // It rises before it drifts off, since locks hang near the right edge and would be gone at once.
    private void Fly(float share)
    {
        var height = 4 * JumpHeight * share * (1 - share);
        Open.Node.LocalPosition = new Vector2(Way.X * share * share * share, Way.Y * share + height);
        Open.Node.LocalAngle = Turns * share;
    }
}
