/*
 * Checks particles, trails and animator clips by the quads they paint and the events they raise. A
 * test sets up an effect under a shared canvas, lets the host run for some time, and reads counts,
 * node state or quads. QuadWatcher sits beside a graphic and keeps its painted quads, which the
 * tests turn into positions. The expected numbers follow from the speeds and times set in each
 * test.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>Keeps what the graphic beside it painted last.</summary>
public sealed class QuadWatcher : Component, IQuadEffect
{
    private Quad[] quads = [];

    /// <summary>
    /// Copies the quads into an array of its own, so they can be read after the painting is over.
    /// </summary>
    public void Edit(QuadList list) => quads = [.. list.Quads];

    public static Quad[] Look(HeadlessHost host, Graphic graphic)
    {
        var watcher = graphic.Node.GetOrAdd<QuadWatcher>();
        // Asks for a new painting; without it a graphic that had not changed might not call the
        // watcher, and older quads would be returned.
        graphic.Changed();
        host.Draw().Dispose();
        return watcher.quads;
    }
}

public sealed class EffectTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Node screen;

    public EffectTests() => screen = new Node("screen").Add<Canvas>().Node;

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A and C are opposite corners, so their mean is the middle of the quad.
    /// </summary>
    private Vector2[] Middles(Graphic graphic) =>
        [.. QuadWatcher.Look(host, graphic).Select(quad => (quad.A.Position + quad.C.Position) / 2)];

    [Theory]
    [InlineData(1 / 10f)]
    [InlineData(1 / 120f)]
    public void A_stream_lies_on_the_same_arc_at_any_frame_rate(float frame)
    {
        var particles = new Node("jet", screen).Add<Particles>();
        particles.Rate = 4;
        particles.Life = 5;
        particles.Speed = 100;
        particles.Direction = 0;
        particles.Spread = 0;
        particles.Gravity = new Vector2(0, -200);
        particles.Delay = .1f;
        host.Run(.7f, frame);
        // Particles leave at .1, .35 and .6, so at .7 their ages are .6, .35 and .1. The oldest is
        // at x = 100 * .6 = 60 and y = -200 * .6 * .6 / 2 = -36.
        Assert.Equal([(60, -36), (35, -12), (10, -1)], Middles(particles)
            .Select(at => (MathF.Round(at.X), MathF.Round(at.Y))));
    }

    [Fact]
    public void Particles_end_once_when_the_last_has_died_and_begin_anew_when_shown()
    {
        var (particles, ends) = (new Node("burst", screen).Add<Particles>(), 0);
        particles.Burst = 8;
        particles.Most = 10;
        particles.Loop = true;
        particles.Duration = .5f;
        particles.Life = .8f;
        particles.Stopped += () => ends++;
        host.Run(.6f);
        // The second burst at .5 finds 8 alive, and the limit of 10 lets in 2 more.
        Assert.Equal(10, particles.Count);
        screen.StopEffect();
        host.Run(.6f);
        // At 1.2 the first 8 have died at .8, but the 2 from .5 live until 1.3. The effect
        // therefore still counts as playing and has not reported its end.
        Assert.Equal((2, 0, true), (particles.Count, ends, screen.IsEffectPlaying()));
        host.Run(1);
        Assert.Equal((0, 1, false), (particles.Count, ends, screen.IsEffectPlaying()));
        // Marks the last picture as drawn, so that a redraw wanted afterwards could come only from
        // the step that follows.
        host.App.Drawn();
        host.Step();
        Assert.False(host.App.NeedsRedraw);
        particles.Node.Active = false;
        particles.Node.Active = true;
        host.Step();
        Assert.Equal(8, particles.Count);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, -50)]
    public void Particles_go_with_their_node_or_stay_behind(bool stay, float x)
    {
        var particles = new Node("dust", screen).Add<Particles>();
        particles.Burst = 1;
        particles.StayBehind = stay;
        host.Step();
        particles.Node.LocalPosition = new Vector2(50, 0);
        host.Step();
        // Quads are measured from the node: one that goes along stays at 0, and one left behind is
        // at -50 once the node has moved by 50.
        Assert.Equal(x, Middles(particles).Single().X, .01);
    }

    [Fact]
    public void A_trail_reaches_back_for_its_seconds_and_is_gone_after_a_rest()
    {
        var trail = new Node("trail", screen).Add<Trail>();
        trail.Seconds = .25f;
        trail.Node.MoveXTo(100, 1, Space.Local).Ease(Ease.Linear);
        host.Run(.8f);
        var quads = QuadWatcher.Look(host, trail);
        Assert.Equal(0, quads[0].A.Position.X, .01);
        // At 100 units a second, .25 seconds reach back 25 units from the node.
        Assert.Equal(-25, quads[^1].C.Position.X, .1);
        // The node stops at 1 and the time is now 1.4, so it has rested for .4, longer than the
        // trail lasts.
        host.Run(.6f);
        Assert.Empty(QuadWatcher.Look(host, trail));
    }

    private Animator Animate(List<string> heard)
    {
        // Inactive until the clips and the first one's name are set, so that activation starts
        // Idle with everything in place.
        var node = new Node("piece", screen, active: false);
        node.Add<Image>();
        var animator = node.Add<Animator>();
        animator.First = "Idle";
        animator.Clips =
        [
            new Clip { Name = "Idle", Loop = true, Seconds = 1, Events = [new Marker(.5f, "breath")] },
            new Clip
            {
                Name = "Pressed", Next = "Idle", Events = [new Marker(1, "end")],
                Tracks = [new ClipTrack { X = Curve.Line(0, 10), Alpha = Curve.Line(1, 0) }],
            },
            new Clip { Name = "Left", Trigger = "Hint", When = [new ClipCondition("Direction", 1)] },
            new Clip
            {
                Name = "Big",
                When = [new ClipCondition("Status", 1)],
                Tracks = [new ClipTrack { Scale = Curve.Line(1, 2) }]
            },
        ];
        animator.Marked += heard.Add;
        animator.Completed += heard.Add;
        node.Active = true;
        return animator;
    }

    [Fact]
    public void A_clip_tells_its_events_and_leaves_the_node_as_it_found_it()
    {
        List<string> heard = [];
        var animator = Animate(heard);
        // One long step passes two rounds of Idle, and the events of both must still be told in
        // order.
        host.Step(2.2f);
        animator.SetTrigger("Pressed");
        host.Step(.5f);
        // Halfway through Pressed the shift shows in Look and LocalPosition stays 0, so a clip
        // doesn't disturb the place the node was given.
        Assert.Equal((5f, .5f, 0f),
            (animator.Node.Look.Translation.X, animator.Get<Image>()!.Alpha, animator.Node.LocalPosition.X));
        host.Step(.6f);
        Assert.Equal(["breath", "Idle", "breath", "Idle", "end", "Pressed"], heard);
        Assert.Equal(("Idle", true, 1f),
            (animator.Current, animator.Node.Look.IsIdentity, animator.Get<Image>()!.Alpha));
    }

    [Fact]
    public void Triggers_and_integers_choose_the_clip_and_hiding_forgets_them()
    {
        var animator = Animate([]);
        animator.SetTrigger("Unknown");
        animator.SetTrigger("Hint");
        // The earlier Hint found Direction at 0 and was not kept, so fulfilling the condition now
        // starts nothing; Left needs a new trigger.
        animator.SetInteger("Direction", 1);
        Assert.Equal("Idle", animator.Current);
        animator.SetTrigger("Hint");
        Assert.Equal("Left", animator.Current);
        // Big names no trigger, so its integer condition is enough to bring it on.
        animator.SetInteger("Status", 1);
        host.Run(3);
        Assert.Equal(("Big", 2f), (animator.Current, animator.Node.Look.M11));
        animator.Node.Active = false;
        animator.Node.Active = true;
        Assert.Equal(("Idle", 0, true),
            (animator.Current, animator.GetInteger("Status"), animator.Node.Look.IsIdentity));
    }

    [Theory]
    [InlineData("effects")]
    [InlineData("figures")]
    public void Frames_take_no_memory(string page)
    {
        host.App.Templates.Make("gallery/" + page, screen);
        // The page is made beforehand, so its building doesn't count; the frames that follow must
        // allocate nothing.
        Assert.Allocates(0, () => host.Run(12));
    }
}
