/*
 * Checks film playback, still pictures of films, and figures drawn as copies or behind masks. The
 * constructor links the player's events to one list, so tests can compare what was told and in
 * which order. Other tests draw the whole screen to bytes and compare the pictures. Time moves
 * when a test runs the host, so two drawings without a run between them show the same moment.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public sealed class FilmTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Node screen = new("screen");
    private readonly FilmPlayer player;
    private readonly List<string> told = [];

    public FilmTests()
    {
        host.App.Screen.Fit(375, 812);
        screen.Add<Canvas>();
        player = new Node("player", screen).Add<FilmPlayer>();
        player.Silent = true;
        player.Prepared += () => told.Add("prepared");
        player.Began += () => told.Add("began");
        player.Marked += told.Add;
        player.Ended += () => told.Add("ended");
        player.Failed += _ => told.Add("failed");
    }

    public void Dispose() => host.Dispose();

    private byte[] Seen()
    {
        using var picture = SKBitmap.FromImage(host.Draw());
        return picture.Bytes;
    }

    /// <summary>
    /// Mean distance per byte. The subtraction is done in int, so 3 and 5 give 2 without wrapping
    /// round. Zip pairs bytes by place, which needs pictures of the same size.
    /// </summary>
    private static double Difference(byte[] a, byte[] b) => a.Zip(b, (x, y) => Math.Abs(x - y)).Average();

    [Theory]
    [InlineData("pins", null, "prepared began Pearl3 ended")]
    [InlineData("pins", true, "prepared began Pearl3 ended Pearl3 ended")]
    [InlineData("tram-ride", null, "prepared began")]
    [InlineData("no-such-film", null, "failed")]
    public void A_film_tells_its_way_once_however_often_it_is_asked(string film, bool? loop, string events)
    {
        player.Film = film;
        player.Loop = loop;
        player.Play();
        // A second request before the first has told anything must not double the events; they
        // come once the host runs.
        player.Play();
        Assert.None(told);
        host.Run(4.2f);
        Assert.Equal(events, string.Join(' ', told));
    }

    [Fact]
    public void The_end_of_one_film_may_begin_the_next()
    {
        // Starts a film from inside the event of another's end, while the player is still
        // finishing the first.
        player.Ended += () => player.Play("soot");
        player.Play("pins");
        host.Run(2.5f);
        Assert.Equal(("soot", 2.8f, true), (player.Film, player.Length, player.IsPlaying));
        // One child is left, so nothing of the first film lingers beside the second.
        Assert.Single(player.Node.Children);
    }

    [Theory]
    [InlineData("pick-seat")]
    [InlineData("photo/harbour")]
    [InlineData("baby/4-found")]
    public void Playing_seeking_and_a_still_show_the_same_moment(string film)
    {
        player.Play(film);
        host.RunUntil(() => player.Time >= 1);
        player.Pause();
        // Takes the player's real time, since the frame that ended the wait may have gone past 1.
        var (moment, played) = (player.Time, Seen());
        host.Run(1);
        Assert.Equal(played, Seen());
        player.Seek(0);
        var first = Seen();
        Assert.NotEqual(played, first);
        player.Seek(moment);
        Assert.Equal(played, Seen());
        player.Release();
        var still = player.Node.Add<Image>();
        still.Sprite = Film.Still(film, moment);
        still.SetNativeSize();
        var painted = Seen();
        // The still may differ slightly, but by at most 2 and by at least .05 less than the first
        // frame does. If that frame differs by 1.2, the limit is 1.15; a still that showed the
        // film's beginning would fail.
        Assert.InRange(Difference(played, painted), 0, Math.Min(2, Difference(first, painted) - .05));
    }

    [Fact]
    public void Every_film_of_the_art_can_be_played()
    {
        IEnumerable<string> Of(string figure) => host.App.Figures.Find(figure)!.Animations.Keys;
        // Films from the offers are looked up with a "photo/" prefix, those of the story by their
        // plain animation names.
        var names = Of("art/story/films").Concat(Of("art/offers/films").Select(name => "photo/" + name));
        Assert.All(names, name => Assert.NotNull(Film.Find(name)));
    }

    [Fact]
    public void The_picture_of_a_figure_wears_and_does_the_same()
    {
        var figure = new Node("figure", screen) { LocalPosition = new Vector2(0, -400) }.Add<Figure>();
        figure.Data = host.App.Figures.Find("heroine");
        figure.Skin = figure.Data!.Combine("body", "hair/bun", "dress/summer");
        figure.SetColor("hair", "black");
        figure.Play("wave");
        host.Run(.5f);
        var copy = figure.Node.ClonePicture(screen);
        host.Run(.3f);
        // Hidden after both have run on to .8, so that the two can be drawn one at a time at the
        // same place and moment.
        copy.Active = false;
        var original = Seen();
        copy.Active = true;
        figure.Node.Active = false;
        Assert.InRange(Difference(original, Seen()), 0, .01);
    }

    /// <summary>
    /// Counts how often the graphic beside it is painted, without changing its quads.
    /// </summary>
    private sealed class Counter : QuadEffect
    {
        public int Paints;

        public override void Edit(QuadList quads) => Paints++;
    }

    [Fact]
    public void A_figure_outside_its_mask_is_not_painted_while_its_time_runs()
    {
        var window = new Node("window", screen) { Size = new Vector2(100) };
        window.Add<Mask>();
        var figure = new Node("figure", window) { LocalPosition = new Vector2(900, -100) }.Add<Figure>();
        var counter = figure.Node.Add<Counter>();
        figure.Data = host.App.Figures.Find("dog");
        figure.Play("idle", ended: () => told.Add("round"));
        var empty = Seen();
        host.Run(8);
        Seen();
        // One painting in all, although eight seconds passed and the animation reported its end:
        // clipping saves the painting but doesn't stop the clock.
        Assert.Equal((true, 1, "round"), (figure.IsClipped, counter.Paints, Assert.Single(told)));
        // Back within the window the figure must show again, so the screen differs from the empty
        // one.
        figure.Node.LocalPosition = new Vector2(0, -100);
        Assert.NotEqual(empty, Seen());
        Assert.False(figure.IsClipped);
    }
}
