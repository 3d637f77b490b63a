namespace LumoGame;

public enum FloorStepState { Done, Next, Later }

/// <summary>One step of a floor: the thing that has to be made for it. What comes later is only guessed at.</summary>
public sealed class FloorStep : Component
{
    public const float CelebrationTime = .28f;

    public LookSwitch Look = null!;
    public Image Thing = null!;
    public Silhouette Shade = null!;
    public Node Face = null!, Sparks = null!;

    private const float NextSize = 1.2f;

    private static readonly Vector2 Punch = new(.24f);

    public void Show(FloorStepState state)
    {
        Look.Show((int)state);
        Shade.Enabled = state == FloorStepState.Later;
        Face.KillTweens();
        Face.Scale = state == FloorStepState.Next ? NextSize : 1;
    }

    public void Celebrate()
    {
        Face.PunchScale(Punch, CelebrationTime, vibrato: 4, elasticity: .5f).RealTime();
        Sparks.PlayEffect();
    }
}
