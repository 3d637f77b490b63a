/*
 * Checks what happens over time: motions, fades, counting texts, shakes, routines and calls spread
 * over frames. The tests start something, let the host's time pass with Run or Step and then look
 * at nodes, texts or a list of what was told. FrameActionHelper is driven by hand through OnUpdate
 * instead. The moments looked at keep some distance from the ends of motions, because time passes
 * in frames.
 */
namespace Game.Tests;

public sealed class MotionTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private sealed class Owner : Component
    {
        public int Rounds;

        /// <summary>
        /// It is started by its name, as text, so renaming it breaks the routine test. The counter
        /// is the field itself, which lets the test read how far it came.
        /// </summary>
        private IEnumerator<Wait> Count(int rounds)
        {
            for (; Rounds < rounds; Rounds++) yield return Wait.Frame;
        }
    }

    [Fact]
    public void Steps_join_later_and_calls_come_in_time()
    {
        var (node, told) = (new Node("node"), new List<string>());
        // X runs from 0 to 1 s and Y from .5 to 1.5 s, "joined" comes at 1 s, and "last" .2 s
        // after the end, at 1.7 s. The looks fall at .4, 1.55 and 1.95 s.
        Motion.Sequence().Append(node.MoveXTo(1, 1)).JoinDelay(node.MoveYTo(1, 1), .5f)
            .JoinCallBlack(() => told.Add("joined"), 1)
            .AppendAction(() => told.Add("last"), .2f);
        MotionExtension.DoDelay(() => told.Add("delay"), .3f);
        host.Run(.4f);
        Assert.Equal(["delay"], told);
        Assert.Equal(0, node.WorldPosition.Y);
        host.Run(1.15f);
        Assert.Equal(["delay", "joined"], told);
        Assert.Equal(Vector2.One, node.WorldPosition);
        host.Run(.4f);
        Assert.Equal("last", told[^1]);
    }

    [Fact]
    public void Hiding_and_destroying_later_run_on_real_time_and_end_with_the_node()
    {
        var (hidden, gone) = (new Node("hidden"), new Node("gone"));
        hidden.DelayActive(.5f, false);
        gone.DelayActive(.6f, false);
        // The node is destroyed at .5 s, before its hiding is due at .6 s, which must then pass
        // without an error.
        gone.DelayDestory(.5f);
        // The game's time stands still, so what happens now runs on real time.
        host.App.Clock.Scale = 0;
        host.Run(1);
        Assert.False(hidden.Active || gone.Alive());
        Assert.None(host.App.Log.ErrorTexts);
    }

    [Fact]
    public void A_fading_dialog_gets_its_alphas_back_for_the_next_time()
    {
        var root = new Node("root");
        var (own, child, off) = (root.Add<Image>(), new Node("child", root).Add<Image>(),
            new Node("off", root, active: false).Add<Image>());
        child.Alpha = .5f;
        root.DOGraphicFadeAnima(0, .3f, autoBlack: false);
        host.Run(.2f);
        Assert.InRange(child.Alpha, .001f, .4f);
        host.Run(.2f);
        // After the fade the child has its .5 back for the next showing, while the root's own
        // image stays at 0. The inactive one was never touched.
        Assert.Equal((0, .5f, 1), (own.Alpha, child.Alpha, off.Alpha));
        root.DoFadeAnimation(.2f, isFadeOut: true);
        // No time has passed yet: this fade starts from full alpha at once, not from the child's
        // .5, and it takes the inactive image along.
        Assert.Equal(1, child.Alpha);
        host.Run(.3f);
        Assert.Equal((0, 0, 0), (own.Alpha, child.Alpha, off.Alpha));
        // With no picture to fade there is no motion.
        Assert.Null(new Node("empty").DoFadeAnimation(1, true));
    }

    [Fact]
    public void The_first_colour_tag_fades_until_the_text_changes()
    {
        var label = new Node("label").Add<Label>();
        label.Text = "a<color=#FF0000>b</color><color=#00F>c</color>";
        label.DOOneRichTextColorFade(0, .2f);
        host.Run(.3f);
        // The alpha is written behind the colour as two more digits; the second tag stays as it
        // was.
        Assert.Equal("a<color=#FF000000>b</color><color=#00F>c</color>", label.Text);
        // A colour given by name and a tag that is never closed must work too; the name is
        // rewritten as digits.
        label.Text = "a<color=red>b";
        label.DOOneRichTextColorFade(0, .2f);
        host.Run(.1f);
        Assert.StartsWith("a<color=#FF0000", label.Text);
        // A changed text ends the fade, or its next step would write the old text back.
        label.Text = "new";
        host.Run(.2f);
        Assert.Equal("new", label.Text);
    }

    [Fact]
    public void Numbers_count_and_widths_grow()
    {
        var label = new Node("label").Add<Label>();
        label.Text = "before";
        label.DOIntText(10, 20, .5f, "x{0}");
        label.Node.DOSizeDeltaX(50, .5f);
        // The first number appears with the first step, not within the call.
        Assert.Equal("before", label.Text);
        host.Run(.2f);
        // The height changes during the motion and must survive, so the motion may write the width
        // alone.
        label.Node.Height = 7;
        host.Run(.4f);
        Assert.Equal(("x20", new Vector2(50, 7)), (label.Text, label.Node.Size));
    }

    [Fact]
    public void Followers_shake_along_unless_they_move_themselves()
    {
        Node[] nodes = [.. Enumerable.Range(0, 3).Select(i => new Node($"{i}") { LocalPosition = new Vector2(i, 0) })];
        Owner[] followers = [nodes[1].Add<Owner>(), nodes[2].Add<Owner>()];
        // This follower already has a motion of its own when the shake starts, and so is left out
        // of it.
        nodes[2].MoveTo(new Vector2(9, 9), 2);
        nodes[0].DOShakePositionWith(followers, .5f);
        host.Run(.2f);
        // The follower keeps the distance of 1 that it had at the start.
        Assert.Equal(nodes[0].LocalPosition + Vector2.UnitX, nodes[1].LocalPosition);
        Assert.True(nodes[2].LocalPosition.X > 3);
        // A shake of no length gives no motion.
        Assert.Null(nodes[0].DOShakePositionWith(nodes[1], 0));
    }

    [Fact]
    public void Routines_start_only_where_they_can_run()
    {
        var owner = new Node("owner", active: false).Add<Owner>();
        // The owner is inactive, so nothing starts and the answer is null, as it is for no owner
        // at all.
        Assert.Null(owner.SafeStartCoroutine("Count", 2));
        Assert.Null(((Owner?)null).SafeStartCoroutine(Later()));
        Assert.NotNull(owner.SafeStartCoroutine(Later(), force: true));
        // The same call failed above and now works without force, because the forced start before
        // it left the owner able to run. The order of these lines matters.
        Assert.NotNull(owner.SafeStartCoroutine("Count", 2));
        host.Run(.1f);
        Assert.Equal(2, owner.Rounds);

        static IEnumerator<Wait> Later()
        {
            yield return Wait.Frame;
        }
    }

    [Fact]
    public void A_routine_waits_until_another_party_ends_it()
    {
        var told = new List<bool>();
        CustomCoroutine.Until(out var talk);
        CoroutineHelper.Instance.Run(Talk());
        host.Run(.1f);
        Assert.Empty(told);
        // The first ending counts: Complete after Cancel changes nothing, and the routine goes on
        // once, with HasCancelled true.
        talk.Cancel();
        talk.Complete();
        host.Run(.1f);
        Assert.Equal([true], told);

        IEnumerator<Wait> Talk()
        {
            yield return talk;
            told.Add(talk.HasCancelled);
        }
    }

    [Fact]
    public void Calls_spread_over_frames()
    {
        var (told, start) = (new List<int>(), 0);
        var owner = new Node("owner").Add<Owner>();
        owner.StartDelayActionByFrame(0, Tell);
        start = host.App.Clock.Frame;
        // Each delay counts from the call before it: 2, then 2 + 0 = 2, then 2 + 3 = 5.
        owner.StartDelayActionByFrame([new(2, Tell), new(0, Tell), new(3, Tell)]);
        for (var i = 0; i < 6; i++) host.Step(Clock.CountedFrame);
        Assert.Equal([0, 2, 2, 5], told);

        // The start is read when the call comes, so it must be set before the list is started.
        void Tell() => told.Add(host.App.Clock.Frame - start);
    }

    /// <summary>
    /// The budget is 10 a frame. 4 + 4 fit, and a third 4 would make 12, so it waits. A weight of
    /// 30 can never fit and gets a frame to itself.
    /// </summary>
    [Theory]
    [InlineData("4 4 4", "2 1")]
    [InlineData("10 1", "1 1")]
    [InlineData("1 30 1", "1 1 1")]
    public void Work_fits_the_frames_budget(string weights, string perFrame)
    {
        var (helper, done) = (new FrameActionHelper(10), 0);
        foreach (var weight in weights.Split(' ')) helper.AddAction(int.Parse(weight), () => done++);
        // There are as many updates as expected numbers, each counted from zero. The check below
        // shows that no action is left after them.
        Assert.Equal(perFrame, string.Join(' ', perFrame.Split(' ').Select(_ =>
        {
            done = 0;
            helper.OnUpdate();
            return done;
        })));
        Assert.Equal(0, helper.ActionCount);
    }
}
