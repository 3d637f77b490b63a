/*
 * Checks the life of nodes and components: their callbacks, their places under a parent, and the
 * routines and timers they own. Each test has its own headless host, whose Step and Run move time
 * forward by hand, so nothing depends on the real clock. Nodes made without a parent belong to
 * that host although they never mention it, so it has to exist before them. Diary writes down each
 * callback it receives and also serves as a plain owner for routines and timers.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ObjectTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private sealed class Diary : Component
    {
        public readonly List<string> Lines = [];

        protected override void OnCreated() => Lines.Add("created");

        protected override void OnEnabled() => Lines.Add("enabled");

        protected override void OnStarted() => Lines.Add("started");

        protected override void OnUpdate() => Lines.Add("update");

        protected override void OnDisabled() => Lines.Add("disabled");

        protected override void OnDestroyed() => Lines.Add("destroyed");
    }

    [Fact]
    public void A_component_lives_through_its_moments_in_order()
    {
        var node = new Node("node", active: false);
        var diary = node.Add<Diary>();
        // An inactive node holds back even the created callback until it is first shown.
        Assert.None(diary.Lines);
        node.Active = true;
        Assert.Equal(["created", "enabled"], diary.Lines);
        host.Step();
        // Hiding and showing again brings disabled and enabled, but neither created nor started a
        // second time.
        node.Active = false;
        node.Active = true;
        host.Step();
        node.Destroy();
        Assert.Equal(["created", "enabled", "started", "update", "disabled", "enabled", "update", "disabled",
            "destroyed"], diary.Lines);
        Assert.False(diary.Alive());
        Assert.False(node.Alive());
    }

    [Fact]
    public void A_destroyed_child_leaves_its_parent_at_once()
    {
        var parent = new Node("parent");
        var child = new Node("child", parent);
        var inner = new Node("inner", child);
        child.Destroy();
        Assert.Equal(0, parent.ChildCount);
        Assert.False(inner.Alive());
        // A further frame shows that nothing still tries to run the destroyed nodes.
        host.Step();
    }

    /// <summary>
    /// Under a, the child's (1, 0) is doubled and turned by 90 degrees to (0, 2), then moved by
    /// (10, 5) to (10, 7). To stay there under b, its local values have to change, for example its
    /// scale from 1 to 4, as b halves it.
    /// </summary>
    [Fact]
    public void Moving_to_another_parent_keeps_the_place_in_the_world()
    {
        var a = new Node("a") { LocalPosition = new Vector2(10, 5), Scale = 2, LocalAngle = 90 };
        var b = new Node("b") { LocalPosition = new Vector2(-3, 0), Scale = .5f };
        var child = new Node("child", a) { LocalPosition = new Vector2(1, 0) };
        Near(new Vector2(10, 7), child.WorldPosition);
        child.SetParent(b);
        Near(new Vector2(10, 7), child.WorldPosition);
        Assert.Equal(2, child.WorldScale.X, .001);
        Assert.Equal(90, child.WorldAngle, .001);
    }

    [Fact]
    public void Anchors_follow_the_parents_rectangle()
    {
        var parent = new Node("parent") { Size = new Vector2(100, 50) };
        var corner = new Node("corner", parent)
        {
            AnchorMin = Vector2.One, AnchorMax = Vector2.One, Pivot = Vector2.One, Size = new Vector2(10, 10)
        };
        var full = new Node("full", parent);
        full.Fill(5);
        parent.Size = new Vector2(200, 80);
        // Positions count from the parent's middle, so the upper right corner of 200 by 80 is
        // (100, 40). The corner node's pivot is its own upper right, which sits exactly there.
        Near(new Vector2(100, 40), corner.WorldPosition);
        Assert.Equal(new Vector2(190, 70), full.Size);
        // Moving only the left edge from 5 to 0 widens the node from 190 to 195 and leaves the
        // other edges alone.
        full.OffsetMin = new Vector2(0, 5);
        Assert.Equal(new Vector2(195, 70), full.Size);
    }

    [Fact]
    public void Routines_run_at_once_up_to_their_first_wait_and_end_with_hiding()
    {
        var node = new Node("node");
        var owner = node.Add<Diary>();
        var steps = new List<int>();
        IEnumerator<Wait> Body()
        {
            steps.Add(1);
            yield return Wait.Until(() => true);
            steps.Add(2);
            yield return Wait.Seconds(.1f);
            steps.Add(3);
            yield return owner.Run(Inner());
            steps.Add(5);
            yield return Wait.Frame;
            steps.Add(6);
        }
        IEnumerator<Wait> Inner()
        {
            yield return Wait.Frame;
            steps.Add(4);
        }
        var routine = owner.Run(Body());
        Assert.Equal([1], steps);
        // Even a condition that is already true waits for the next frame, so 2 comes with this
        // step and not with Run.
        host.Step();
        Assert.Equal([1, 2], steps);
        // Waiting for the inner routine puts its 4 before the outer 5. Stopping as soon as 5
        // appears leaves the outer routine in its last wait, so hiding the node must keep 6 from
        // ever coming.
        Assert.True(host.RunUntil(() => steps.Contains(5), 1));
        node.Active = false;
        host.Run(.2f);
        Assert.Equal([1, 2, 3, 4, 5], steps);
        Assert.False(routine!.Running);
        // A hidden owner starts no routine and gives null.
        Assert.Null(owner.Run(Body()));
    }

    /// <summary>
    /// Forty-five frames must take about one second at 30 as well as at 144 steps a second. With
    /// the two seconds spent before the task completes, the clock ends just past 3.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Routines_wait_for_work_beside_the_game_and_count_frames_at_one_pace(int pace)
    {
        var work = new TaskCompletionSource();
        IEnumerator<Wait> Body()
        {
            yield return work.Task;
            yield return Wait.Frames(45);
        }
        var routine = new Node("node").Add<Diary>().Run(Body())!;
        host.Run(2, 1f / pace);
        work.SetResult();
        Assert.True(host.RunUntil(() => !routine.Running, 2, 1f / pace));
        Assert.InRange(host.App.Clock.RealNow, 3, 3.1);
    }

    [Fact]
    public void Owned_timers_survive_hiding_but_not_destruction()
    {
        var node = new Node("node");
        var owner = node.Add<Diary>();
        var calls = 0;
        owner.After(.1f, () => calls++);
        // Adds 100 so that a timer outliving its node would show up as 101 and could not be taken
        // for a repeat of the first.
        owner.After(1, () => calls += 100);
        node.Active = false;
        host.Run(.2f);
        Assert.Equal(1, calls);
        node.Destroy();
        host.Run(2);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_failing_callback_is_told_and_stops_nothing_else()
    {
        var lines = new List<LogLine>();
        host.App.Log.Written += lines.Add;
        host.App.Log.Printed = LogLevel.Off;
        var node = new Node("node");
        node.Add<Diary>().Run(Fail());
        host.Step();
        Assert.Contains(lines, line => line.Text.Contains("node (Diary): broken"));
        static IEnumerator<Wait> Fail()
        {
            // Waiting first moves the exception out of Run and into the host's step, which has to
            // log it with node and component and carry on.
            yield return Wait.Frame;
            throw new InvalidOperationException("broken");
        }
    }

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < .001f, $"{actual} is not {expected}");

    /// <summary>
    /// True means the game is asking the player, so the first press leaves the window open and a
    /// second one closes it. With null, reading Value throws, and a failed question must not keep
    /// the window open.
    /// </summary>
    [Theory]
    [InlineData(true, 1, 0)]
    [InlineData(true, 2, 1)]
    [InlineData(false, 1, 1)]
    [InlineData(null, 1, 1)]
    public void A_game_that_asks_for_ever_or_fails_to_can_be_closed(bool? asks, int presses, int closings)
    {
        var closed = 0;
        host.App.Exit = () => closed++;
        host.App.AskBeforeClosing = () => asks!.Value;
        for (var press = 0; press < presses; press++) host.App.CloseWindow();
        Assert.Equal(closings, closed);
    }
}
