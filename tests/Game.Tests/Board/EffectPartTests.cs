/*
 * Runs single effect parts on the scene without playing a move, and checks when they report back
 * and what they leave. xUnit builds the class anew for each test, so every test begins with a
 * freshly started board on the shared host.
 */
namespace Game.Tests.Board;

public sealed class EffectPartTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host.Start("rrb");

    /// <summary>
    /// The node hangs under the current attempt, so it belongs to the level being played.
    /// </summary>
    private Node NewNode() => new("Effect", board.Scene.attempt.Node);

    /// <summary>The seconds until the call that is handed out is made.</summary>
    private float SecondsUntil(Action<Action> start)
    {
        // Measured on the app's clock, not in real time. A call that is not made within 3 seconds
        // fails the assertion instead of returning a number.
        var (began, called) = (board.App.Clock.Now, false);
        start(() => called = true);
        Assert.True(board.Host.RunUntil(() => called, 3));
        return (float)(board.App.Clock.Now - began);
    }

    [Fact]
    public void Lightning_reaches_its_target_and_leaves_nothing_behind()
    {
        var bolt = board.Scene.fxPool.colorBombLightingExplosion.Play(Vector2.One).Get<FireFlash>()!;
        bolt.startPos = Vector2.One;
        bolt.endPos = new Vector2(4, -3);
        bolt.delay = 0;
        var finished = false;
        Assert.InRange(SecondsUntil(reach => bolt.Show(reach, () => finished = true)), .13f, .18f);
        // The line's points are local to its node, so they are turned into world positions before
        // they are compared with the ends that were set.
        Assert.Equal((bolt.startPos, bolt.endPos),
            (bolt.Node.ToWorld(bolt.core.Points[0]), bolt.Node.ToWorld(bolt.core.Points[^1])));
        board.Host.Run(.75f);
        Assert.Equal((true, 0), (finished, bolt.core.Thickness));
    }

    [Fact]
    public void A_flash_grows_to_its_end_and_goes_out()
    {
        var flash = NewNode().Add<Flash>();
        var line = flash.lineRenderer = flash.Node.Add<Line>();
        flash.Show();
        // The line has to have exactly two points with the second at the end position, and then
        // none at all.
        Assert.True(board.Host.RunUntil(() => line.Points is [_, var tip] && tip == flash.endPos, .4f));
        Assert.True(board.Host.RunUntil(() => line.Points is [], .3f));
    }

    [Theory]
    [InlineData("Closet", .5f)]
    [InlineData("Another", 0)]
    public void A_clip_tells_its_end_and_a_missing_one_at_once(string clip, float seconds)
    {
        var node = NewNode();
        // The animator owns one clip under the given name, while "Closet" is what gets started.
        // With "Another" there is no such clip, and the callback has to come at once.
        node.Add<Animator>().Clips = [new Clip { Name = clip, Seconds = .5f }];
        Assert.Equal(seconds, SecondsUntil(done => node.Add<AnimatorObj>().StartAnim("Closet", done)), .03f);
    }
}
