/*
 * Loops a swell and shake over up to two nodes, skipping those that are missing. DoAnima joins
 * their rounds so that they run side by side, then rests for m_time. The field m_sequence also
 * holds the delayed start, so Stop cancels that too.
 */
namespace LumoGame;

/// <summary>Two things that swell and shake together, round after round.</summary>
public sealed class CommonShakeAnima : Component
{
    private const float StartDelay = .4f, Swing = 5;
    private const int Swings = 7;

    public Node? m_targetA, m_targetB;

    /// <summary>The pause between rounds.</summary>
    public float m_time;

    public bool AutoStartOnEnable;

    private Sequence? m_sequence;

    private IEnumerable<Node> Targets => new[] { m_targetA, m_targetB }.Where(static node => node.Alive())!;

    public void DoAnima()
    {
        m_sequence?.Kill();
        m_sequence = Motion.Sequence().OwnedBy(this);
        foreach (var target in Targets) m_sequence.Join(Shake(target));
        m_sequence.Wait(m_time).Loop();
    }

    public void Stop()
    {
        m_sequence?.Kill();
        // A killed tween leaves its node in mid-swing, hence the reset.
        foreach (var target in Targets) (target.LocalAngle, target.Scale) = (0, 1);
    }

    protected override void OnEnabled()
    {
        if (AutoStartOnEnable) m_sequence = Motion.After(StartDelay, DoAnima).OwnedBy(this);
    }

    protected override void OnDisabled() => Stop();

    private static Sequence Shake(Node target)
    {
        var round = Motion.Sequence().Append(target.ScaleTo(1.2f, .2f));
        // Seven turns of .1 s alternate between 5 and -5 and end on 5; with .2 s before and after,
        // a round lasts 1.1 s.
        for (var i = 0; i < Swings; i++) round.Append(target.TurnTo(i % 2 == 0 ? Swing : -Swing, .1f));
        return round.Append(target.ScaleTo(1, .2f)).Join(target.TurnTo(0, .2f));
    }
}
