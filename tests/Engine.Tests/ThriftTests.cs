/*
 * Checks that caches, frame rate and memory are held down when the player does not need them.
 * Budget is tested as a plain function, while the other tests let a headless host run or draw and
 * then look at Pace or at weak references.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>What the game spares of memory and of the processor.</summary>
public sealed class ThriftTests
{
    /// <summary>
    /// Four things of 10 bytes make 40, so a limit of 40 drops nothing. At 30, dropping one would
    /// leave exactly 30, yet the next one goes too. With a limit of 0 those seen at 3 or later
    /// still stay.
    /// </summary>
    [Theory]
    [InlineData(40, 99, "")]
    [InlineData(39, 99, "1")]
    [InlineData(30, 99, "1 2")]
    [InlineData(0, 3, "1 2")]
    public void The_longest_unseen_go_first_and_never_those_in_use(long mostBytes, int since, string gone)
    {
        int[] lastSeen = [3, 1, 4, 2];
        Assert.Equal(gone, string.Join(' ', Budget.Beyond(mostBytes, since, lastSeen, seen => (10, seen)).Order()));
    }

    [Fact]
    public void Frames_slow_down_under_idle_motion_but_not_for_a_tap_or_a_motion_with_an_end()
    {
        using var host = new HeadlessHost();
        var (pace, node) = (host.App.Pace, new Node("Heart"));
        node.ScaleTo(2, 1).Loop(-1, LoopMode.BackAndForth);
        host.Run(4);
        Assert.Equal(30, pace.Limit);
        host.App.Focus(false);
        Assert.Equal(12, pace.Limit);
        host.App.Focus(true);

        node.MoveTo(Vector2.One, 1);
        // The move lasts 1 second, so at .9 it still runs and lifts the limit.
        host.Run(.9f);
        Assert.Null(pace.Limit);
        host.Run(20);
        Assert.Equal(20, pace.Limit);
        node.MoveTo(Vector2.Zero, 1);
        host.Run(.5f);
        // After more than 20 seconds without a tap, such a move raises the limit from 20 only to
        // 30.
        Assert.Equal(30, pace.Limit);

        host.PushTap(Vector2.Zero);
        host.Run(2);
        Assert.Null(pace.Limit);
    }

    [Fact]
    public void A_screen_that_is_gone_leaves_nothing_in_memory()
    {
        using var host = new HeadlessHost();
        host.App.Templates.Register("old", static old => old.Add<CanvasGroup>().Node.Add<Image>());
        var gone = Show(host, "old");
        host.App.Clear();
        host.App.Templates.Register("new", static _ => { });
        Show(host, "new");
        // The host is still alive here, so anything it kept of the old template or copy would fail
        // the test.
        GC.Collect();
        Assert.DoesNotContain(gone, thing => thing.IsAlive);
    }

    /// <summary>The template and its copy. A caller's own variables would keep them.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference[] Show(HeadlessHost host, string template)
    {
        var copy = host.App.Templates.Make(template, new Node("screen").Add<Canvas>().Node);
        host.Step();
        host.Draw().Dispose();
        return [new WeakReference(host.App.Templates.Get(template)), new WeakReference(copy)];
    }
}
