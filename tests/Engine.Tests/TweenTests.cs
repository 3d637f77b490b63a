/*
 * Checks the timing, order and ending of tweens and sequences. Each test starts motions, lets the
 * host run for a set time and then compares values or the callbacks that were told. Nothing moves
 * between the calls to Run or Step, so what is changed before them counts as happening before the
 * start.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_tween_reads_its_start_when_it_starts_and_runs_on_while_hidden()
    {
        var node = new Node("node");
        node.MoveTo(new Vector2(10, 0), 1).Ease(Ease.Linear).Delay(.5f);
        node.LocalPosition = new Vector2(6, 0);
        node.Active = false;
        // The move begins after the delay at .5, from 6 and not from 0. At 1.02 it is .52 through,
        // at 6 + 4 * .52 = 8.08; from 0 it would be at 5.2.
        host.Run(1.02f);
        Assert.Equal(8, node.WorldPosition.X, .2);
        host.Run(.6f);
        Assert.Equal(10, node.WorldPosition.X);
    }

    [Fact]
    public void A_sequence_keeps_its_order_and_times()
    {
        var told = new List<string>();
        var value = 0f;
        var nested = Motion.Sequence().Wait(.1f).Call(() => told.Add("nested"));
        // Join starts the nested sequence together with the move, so the calls fall at 0, .1, .15
        // and .2. The wait follows the end of the move and puts "last" at .3.
        Motion.Sequence()
            .Call(() => told.Add("first"))
            .Append(Motion.Float(0, 1, .2f, v => value = v).OnComplete(() => told.Add("moved")))
            .Join(nested)
            .CallAt(.15f, () => told.Add("inserted"))
            .Wait(.1f)
            .Call(() => told.Add("last"))
            .OnComplete(() => told.Add("complete"))
            .OnKill(() => told.Add("killed"));
        host.Run(.5f);
        Assert.Equal(["first", "nested", "inserted", "moved", "last", "complete", "killed"], told);
        Assert.Equal(1, value);
    }

    [Fact]
    public void What_ends_together_with_its_sequence_is_told()
    {
        var told = 0;
        for (var step = 1; step <= 40; step++)
            Motion.Sequence().Insert(step * .05f, Motion.Sequence().Wait(.45f).Call(() => told++));
        host.Run(3);
        Assert.Equal(40, told);
    }

    [Theory]
    [InlineData(LoopMode.Restart, 1)]
    [InlineData(LoopMode.BackAndForth, 0)]
    [InlineData(LoopMode.Add, 2)]
    public void Loops_end_where_their_mode_says(LoopMode mode, float end)
    {
        var value = 0f;
        Motion.Sequence().Append(Motion.Float(0, 1, .1f, v => value = v)).Loop(2, mode);
        var plain = 0f;
        Motion.Float(0, 1, .1f, v => plain = v).Loop(2, mode);
        host.Run(.4f);
        Assert.Equal(end, plain, .001);
        // For Add only the plain tween is checked, which goes on from 1 to 2 in its second round.
        if (mode != LoopMode.Add) Assert.Equal(end, value, .001);
    }

    [Theory]
    [InlineData(LoopMode.Restart, .25f)]
    [InlineData(LoopMode.BackAndForth, .75f)]
    public void An_endless_loop_keeps_its_pace_for_weeks(LoopMode mode, float share)
    {
        var value = 0f;
        Motion.Float(0, 1, 1, v => value = v).Ease(Ease.Linear).RealTime().Loop(-1, mode);
        // Standing still, the game's own time takes no steps through the weeks.
        host.App.Clock.Scale = 0;
        host.Step();
        // An odd number of whole rounds puts BackAndForth on its way back, so .25 later it stands
        // at .75. At this size a float moves in steps of .25, and adding .01 to it would change
        // nothing.
        host.Step(3_000_001);
        for (var i = 0; i < 25; i++) host.Step(.01f);
        Assert.Equal(share, value, .01);
    }

    [Fact]
    public void Killing_a_target_spares_the_sequence_that_moves_it()
    {
        var node = new Node("node");
        var direct = node.ScaleTo(2, 1);
        Motion.Sequence().Append(node.MoveTo(Vector2.One, .1f));
        // Only the scaling counts as the node's own. The move belongs to its sequence and goes on.
        Assert.Equal(1, node.KillTweens());
        Assert.False(direct.Alive);
        host.Run(.2f);
        Assert.Equal(Vector2.One, node.WorldPosition);
        Assert.Equal(1, node.Scale);
    }

    [Fact]
    public void Ends_silently_with_its_node_and_loudly_when_completed()
    {
        // The weights 1, 10 and 100 let the sum tell which callbacks ran.
        var calls = 0;
        var gone = new Node("gone");
        gone.MoveTo(Vector2.One, .1f).OnComplete(() => calls++).OnKill(() => calls++);
        gone.Destroy();
        var waiting = Motion.Sequence().Wait(5).Call(() => calls += 10);
        host.Run(.3f);
        // Destroying the node ends its tween without OnComplete or OnKill, and the waiting call is
        // not due before 5 seconds.
        Assert.Equal(0, calls);
        // Complete jumps to the end and makes the calls that lie on the way.
        waiting.Complete();
        Assert.Equal(10, calls);
        Motion.Float(0, 1, 0, _ => { }).OnComplete(() => calls += 100);
        host.Step();
        Assert.Equal(110, calls);
    }

    [Fact]
    public void Swings_come_back_to_their_place()
    {
        var node = new Node("node") { LocalPosition = new Vector2(3, 4) };
        node.Shake(.3f, new Vector2(2, 2));
        node.PunchScale(new Vector2(.5f), .3f);
        node.JumpTo(new Vector2(3, 4), 2, 2, .3f);
        host.Run(.5f);
        // Shake and jump move the same position at the same time, and still it must come back
        // exactly, with nothing left over from rounding.
        Assert.Equal(new Vector2(3, 4), node.LocalPosition);
        Assert.Equal(Vector2.One, node.LocalScale);
    }
}
