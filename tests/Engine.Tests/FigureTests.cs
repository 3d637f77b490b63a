/*
 * Checks a layered figure: which pictures its skins and colours show, and how its animations mix,
 * follow each other and report events. The constructor puts the heroine on a canvas at a tenth of
 * her size. Tests then dress or animate her, move time on, and read either the names of the
 * painted sprites or the height of an anchor.
 */
namespace Engine.Tests;

public sealed class FigureTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Figure figure;

    public FigureTests()
    {
        figure = new Node("figure", new Node("screen").Add<Canvas>().Node).Add<Figure>();
        figure.Data = host.App.Figures.Find("heroine");
        figure.Zoom = .1f;
    }

    public void Dispose() => host.Dispose();

    private string[] Pictures() =>
        [.. QuadWatcher.Look(host, figure).Select(quad => quad.Sprite!.Name["art/figures/heroine/".Length..])];

    /// <summary>
    /// Dividing by the zoom gives the height in the figure's own units, so expected values don't
    /// depend on the .1. An unknown anchor makes this throw.
    /// </summary>
    private float Height(string anchor) => figure.Node.ToLocal(figure.AnchorPlace(anchor)!.Value).Y / figure.Zoom;

    /// <summary>
    /// Order matters: a dress put on after jeans takes them off, and jeans put on after a dress
    /// take off the dress. A coat hides the blouse's sleeve, a vest in its place shows it again,
    /// and an unknown skin is passed over.
    /// </summary>
    [Theory]
    [InlineData("top/blouse bottom/jeans dress/gown", "dress-gown", "bottom-jeans")]
    [InlineData("dress/gown bottom/jeans", "bottom-jeans", "dress-gown-back")]
    [InlineData("coat/trench top/blouse", "top-blouse", "top-blouse-sleeve-left")]
    [InlineData("top/blouse coat/trench coat/vest", "top-blouse-sleeve-left", "coat-trench")]
    [InlineData("bag/hand", "hand-right-hold", "hand-right")]
    [InlineData("no/such hat/beret", "hat-beret", "hand-right-hold")]
    public void Skins_take_each_other_off_and_cover_each_other(string skins, string shown, string missing)
    {
        figure.Skin = figure.Data!.Combine(["body", .. skins.Split(' ')]);
        var pictures = Pictures();
        Assert.Contains(shown, pictures);
        Assert.DoesNotContain(missing, pictures);
    }

    [Fact]
    public void What_is_worn_can_be_dyed()
    {
        figure.SetColor("hair", "black");
        figure.SetColor("shoes/pumps", "blue");
        var pictures = Pictures();
        // A dyed sprite carries the colour change in its name; the blouse was not dyed and keeps
        // its plain name.
        Assert.Contains(pictures, name => name.StartsWith("hair-waves-front:#FFD9A8") && name.Contains(">#9CA2D8"));
        Assert.Contains(pictures, name => name.StartsWith("shoes-pumps:#FFE0EE") && name.Contains(">#CFF4FF"));
        Assert.Contains("top-blouse", pictures);
    }

    [Fact]
    public void A_blink_ends_on_the_eyes_of_the_mood()
    {
        figure.Face = "sad";
        figure.Play("blink", track: 1);
        host.Step(.1f);
        Assert.Contains("eyes-closed", Pictures());
        // At .3 the blink is over, and the eyes must be those of the face set before it.
        host.Step(.2f);
        Assert.Contains("eyes-sad", Pictures());
    }

    [Fact]
    public void Tracks_add_up_and_a_cleared_one_leaves_the_rest_pose()
    {
        Assert.Equal(8, Height("feet"), .01);
        figure.Play("joy");
        figure.Play("joy", track: 3);
        host.Step(.42f);
        // Each of the two tracks lifts by 34 and stretches by 1.03: the lifts add up to 68, the
        // stretches multiply the resting 8 to about 8.49.
        Assert.Equal(2 * 34 + 8 * 1.03f * 1.03f, Height("feet"), .01);
        figure.ClearTracks();
        Assert.Equal(8, Height("feet"), .01);
    }

    [Fact]
    public void Events_ends_and_what_waits_come_in_their_order()
    {
        List<string> heard = [];
        figure.Marked += (_, name) => heard.Add(name);
        figure.Completed += (_, name) => heard.Add(name);
        figure.Play("wave", ended: () => heard.Add("replaced"));
        figure.Play("care", ended: () => heard.Add("called"));
        figure.Queue("joy", loop: true, delay: 1);
        // Names are case-sensitive. The failed call returns false and calls its ended action at
        // once, which puts "unknown" first, and care plays on.
        Assert.False(figure.Play("Care", ended: () => heard.Add("unknown")));
        host.Run(3.7f);
        Assert.Equal("care", figure.Current());
        host.Run(.2f);
        host.Step(2.5f);
        // "replaced" is missing because wave was cut short. For care, the Completed event comes
        // before the action given to Play.
        Assert.Equal(["unknown", "effect-start", "effect-end", "care", "called", "effect", "joy", "effect", "joy"],
            heard);
    }

    [Fact]
    public void A_listener_may_start_the_next_animation()
    {
        figure.Marked += (_, _) => figure.Play("idle");
        // Any completion within the step is a failure: care is replaced at its first marker, and
        // idle must not end so soon.
        figure.Completed += (_, name) => Assert.Fail($"{name} was replaced before its end.");
        figure.Play("care");
        host.Step(3);
        Assert.Equal(("idle", 0), (figure.Current(), host.App.Log.Errors));
    }
}
