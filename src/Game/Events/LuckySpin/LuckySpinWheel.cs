/*
 * Runs the disc to cells that are already chosen, so nothing here decides a prize. Spin chains
 * glides that feed Turn, which sets the disc, counts the pegs that pass and ticks; OnUpdate moves
 * the pointer from that same angle and count, and blinks the lamps. Rest sets the disc and the
 * counts back to zero. A cell takes 45 degrees, with the pegs halfway between cells.
 */
namespace LumoGame;

/// <summary>The wheel as a toy: it is drawn back, runs, ticks past the pointer, and hangs on the last peg.</summary>
public sealed class LuckySpinWheel : Component
{
    private const int TickSound = 4027, WinSound = 4028, Turns = 10;
    private const float Part = 360f / LuckySpinPrizes.Cells, Peg = Part / 2;
    private const float DrawBack = 14, BeforePeg = 2, Overshoot = 4, TipsOver = .6f;
    private const float SingleTime = 3.5f, BatchTime = 1.5f, BrinkTime = .75f, SettleTime = .2f, Linger = .35f;
    private const float PointerSwing = 24, PegReach = 9, PointerSpring = 16;
    private const float SlowBlink = .5f, FastBlink = .1f, LeastTickGap = .045f;

    public Node Disc = null!, Pointer = null!, Lamps1 = null!, Lamps2 = null!, Flash = null!;
    public LuckySpinCell[] Cells = [];

    private Sequence? turning;
    private float swing, sinceBlink, sinceTick;
    private int pegsPassed;

    /// <summary>Degrees; the wheel runs clockwise, so they fall.</summary>
    private float angle;

    private bool IsTurning => turning is { Alive: true };

    public void Rest()
    {
        turning?.Kill();
        angle = 0;
        // Has to be 0 before Turn(0), which would otherwise take the jump back for a passed peg
        // and tick.
        pegsPassed = 0;
        swing = 0;
        Flash.Active = false;
        Turn(0);
    }

    /// <summary>Stops on each of the cells in turn.</summary>
    public void Spin(IReadOnlyList<int> cells, Action stopped)
    {
        var (spin, from) = (Motion.Sequence().OwnedBy(this), angle + DrawBack);
        spin.Append(Glide(angle, from, .3f, Ease.OutSine));
        foreach (var cell in cells)
        {
            // Lands on the cell after ten to eleven turns. From 14 to cell 2, floor((14 - 90) /
            // 360) is -1, so the end is 90 - 11 * 360 = -3870.
            var to = cell * Part + 360 * (MathF.Floor((from - cell * Part) / 360) - Turns);
            spin.Append(cells.Count == 1 ? RunWithSuspense(from, to) : RunQuickly(from, to))
                .Call(Celebrate).Append(Cells[cell].Pop());
            from = to;
        }
        spin.Wait(Linger);
        turning = spin.OnComplete(stopped);
    }

    protected override void OnCreated()
    {
        // Cell 2 hangs at -90, so a disc angle of 90 brings it to the top.
        foreach (var (index, cell) in Cells.Index()) cell.Node.LocalAngle = -Part * index;
    }

    protected override void OnUpdate()
    {
        var delta = Node.App.Clock.Delta;
        sinceTick += delta;
        if ((sinceBlink += delta) >= (IsTurning ? FastBlink : SlowBlink))
        {
            sinceBlink = 0;
            (Lamps1.Active, Lamps2.Active) = (!Lamps1.Active, Lamps1.Active);
        }
        if (!IsTurning && swing == 0) return;
        // The coming peg pushes the pointer aside; behind it the pointer springs back.
        var toPeg = angle + Peg - pegsPassed * Part;
        // toPeg runs from 45 down to 0. At 4.5 degrees the push is 24 * (1 - 4.5 / 9) = 12.
        var pushed = PointerSwing * Math.Max(0, 1 - toPeg / PegReach);
        swing = Math.Max(pushed, swing < .1f ? 0 : swing * MathF.Exp(-PointerSpring * delta));
        Pointer.LocalAngle = swing;
    }

    /// <summary>
    /// It all but stops with a peg against the pointer; then it tips over that peg, or is pushed back.
    /// </summary>
    private Sequence RunWithSuspense(float from, float to)
    {
        // Pegs lie 22.5 degrees either side of the target. The brink is 2 degrees short of the
        // first or of the second, and both ways settle on the same cell, so Looks changes the show
        // and not the prize.
        var (brink, beyond) = Node.App.Looks.Value < TipsOver
            ? (to + Peg + BeforePeg, to - Overshoot)
            : (to - Peg + BeforePeg, to + Overshoot);
        return Motion.Sequence()
            .Append(Glide(from, brink, SingleTime - BrinkTime - SettleTime, Ease.OutCirc))
            .Append(Glide(brink, beyond, BrinkTime, Ease.InOutCubic))
            .Append(Glide(beyond, to, SettleTime, Ease.InOutSine));
    }

    private Sequence RunQuickly(float from, float to) => Motion.Sequence()
        .Append(Glide(from, to - Overshoot, BatchTime - SettleTime, Ease.OutCirc))
        .Append(Glide(to - Overshoot, to, SettleTime, Ease.InOutSine));

    private Tween Glide(float from, float to, float seconds, Ease ease) =>
        Motion.Float(from, to, seconds, Turn).Ease(ease);

    private void Turn(float degrees)
    {
        Disc.LocalAngle = angle = degrees;
        var pegs = (int)MathF.Floor((angle + Peg) / Part);
        if (pegs == pegsPassed) return;
        // Counted even when the tick is left out, or OnUpdate would measure from the wrong peg.
        pegsPassed = pegs;
        if (sinceTick < LeastTickGap) return;
        swing = PointerSwing;
        sinceTick = 0;
        GameEntry.Sound.PlaySound(TickSound);
    }

    private void Celebrate()
    {
        GameEntry.Sound.PlaySound(WinSound);
        // In a batch the flash is still on from the cell before, so it goes off first to start
        // anew.
        Flash.Active = false;
        Flash.Active = true;
    }
}
