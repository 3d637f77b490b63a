/*
 * Opens and closes the zip by moving the anchors of its two halves. Show sets an end state at
 * once; Open and Close return sequences for PassLadder to chain, which it moves to the new grade
 * between them. Shake is static and works on any padlock node.
 */
namespace LumoGame;

/// <summary>The zip below the reached grade: two halves from the screen's edges, and a lock where they meet.</summary>
public sealed class PassZip : Component
{
    private const float ShakeStep = .1f, OpenTime = 1, CloseTime = .8f, LockTime = .3f, LockSwell = 1.3f,
        ShakeAngle = 15;
    private const int Shakes = 3;

    public Node m_LockLeft = null!, m_LockRight = null!, m_Lock = null!;

    public static Sequence Shake(Node padlock, float step)
    {
        var shake = Motion.Sequence().On(padlock).OwnedBy(padlock);
        for (var i = 0; i < Shakes; i++)
            shake.Append(padlock.TurnTo(ShakeAngle, step)).Append(padlock.TurnTo(-ShakeAngle, step));
        // Ends upright, as the last turn leaves the padlock tilted.
        return shake.Call(() => padlock.LocalAngle = 0);
    }

    public void Show(bool closed)
    {
        Stretch(closed ? 1 : 0);
        m_Lock.Active = closed;
        // Scale and angle are reset because a stopped sequence may have left them halfway.
        m_Lock.Scale = 1;
        m_Lock.LocalAngle = 0;
    }

    public Sequence Open() =>
        Shake(m_Lock, ShakeStep).Call(() => m_Lock.Active = false).Append(Motion.Float(1, 0, OpenTime, Stretch));

    public Sequence Close() => Motion.Sequence()
        .Append(Motion.Float(0, 1, CloseTime, Stretch))
        .Call(() =>
        {
            m_Lock.Active = true;
            m_Lock.Scale = LockSwell;
        })
        .Append(m_Lock.ScaleTo(1, LockTime));

    private void Stretch(float share)
    {
        // At share 1 both halves end at 0.5 and meet in the middle; at 0 they shrink back to the
        // edges.
        m_LockLeft.AnchorMax = m_LockLeft.AnchorMax with { X = share / 2 };
        m_LockRight.AnchorMin = m_LockRight.AnchorMin with { X = 1 - share / 2 };
    }
}
