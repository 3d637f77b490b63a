/*
 * Checks small effects and input helpers on one canvas: click counting, links, theme colours,
 * tints, fades and film players. Most callbacks add a word to the told list, and Told joins them,
 * so a single comparison covers which events came, how often and in what order. Events that depend
 * on waiting appear only after the host has run for a while. Every test also ends with a look at
 * the error log.
 */
namespace Game.Tests;

public sealed class SmallEffectTests : IDisposable
{
    private const string Fair = "PhotoPuzzle/Video/fair.asset", Baby = "BabyCare/Videos/1-loop.asset";

    private readonly HeadlessHost host = new();
    private readonly Node canvas = new("canvas");
    private readonly List<string> told = [];

    public SmallEffectTests() => canvas.Add<Canvas>();

    private string Told => string.Join(' ', told);

    public void Dispose()
    {
        host.Dispose();
        // Looked at after the host is disposed, so that errors logged while the game shuts down
        // also fail the test.
        Assert.None(host.App.Log.ErrorTexts);
    }

    private Node Field(string name = "field", Node? parent = null) =>
        new Node(name, parent ?? canvas) { Size = new Vector2(100) }.Add<Image>().Node;

    /// <summary>
    /// A third click closes its group at once, so a fourth opens a new one and "first" is told
    /// again.
    /// </summary>
    [Theory]
    [InlineData(1, "first single")]
    [InlineData(2, "first double")]
    [InlineData(3, "first triple")]
    [InlineData(4, "first triple first single")]
    public void Clicks_are_counted_in_groups(int clicks, string events)
    {
        var counter = Field().Add<ClickController>();
        counter.onAtLeastOneClick.Add(() => told.Add("first"));
        counter.onSingleClick.Add(() => told.Add("single"));
        counter.onDoubleClick.Add(() => told.Add("double"));
        counter.onTripleClick.Add(() => told.Add("triple"));
        for (var i = 0; i < clicks; i++) host.Tap(counter.Node);
        // One or two clicks are told only when no further click has followed for a while, so time
        // must pass before the comparison.
        host.Run(1);
        Assert.Equal(events, Told);
    }

    /// <summary>
    /// Only one kind of event may come: a double click gives no single click before it, and a hold
    /// of 1.2 seconds gives no click on release.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "click")]
    [InlineData(2, 0, "double")]
    [InlineData(1, 1.2f, "press")]
    public void A_button_tells_clicks_from_long_presses(int clicks, float heldFor, string events)
    {
        var button = Field().Add<ButtonExtension>();
        button.responseOnceByPress = true;
        button.onClick.Add(() => told.Add("click"));
        button.onDoubleClick.Add(() => told.Add("double"));
        button.onPress.Add(() => told.Add("press"));
        for (var i = 0; i < clicks; i++) host.Hold(button.Node, heldFor);
        host.Run(1);
        Assert.Equal(events, Told);
    }

    [Theory]
    [InlineData(1, true, "top middle")]
    [InlineData(2, true, "top middle bottom")]
    [InlineData(2, false, "top")]
    public void A_click_passes_through_so_many_nodes_once(int depth, bool clicks, string reached)
    {
        // Built from bottom to top, since later siblings lie over earlier ones.
        foreach (var name in (string[])["bottom", "middle", "top"])
        {
            var node = Field(name);
            // What lies on an element is no step of its own.
            new Node("caption", node) { Size = node.Size }.Add<Image>();
            GUIEventListener.Get(node).onClick = hit => told.Add(hit.Name);
            var passer = node.Add<PointerEventPenetrator>();
            // The depth counts the nodes below the one that was hit: 1 reaches middle, 2 also
            // reaches bottom. Each node carries its own penetrator, yet none may be told twice.
            passer.penetrateNum = depth;
            passer.penetrateClick = clicks;
        }
        host.Tap("top");
        Assert.Equal(reached, Told);
    }

    [Theory]
    [InlineData("https://example.org/terms", true)]
    [InlineData("mailto:help@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("terms", false)]
    public void A_link_is_clicked_on_each_of_its_lines_and_only_pages_and_mail_open(string target, bool opens)
    {
        var label = new Node("text", canvas) { Size = new Vector2(300, 200) }.Add<Label>();
        label.Text = $"<b>Please read all of</b> <a href={target}><color=#f00>our\nterms</color></a>";
        var links = label.Node.Add<HyperlinkText>();
        var opened = 0;
        links.opensLinks = true;
        // Replaced by a counter, so that no browser or mail program is started.
        host.App.OpenLink = _ => opened++;
        links.OnHrefClick.Add(told.Add);
        Assert.Equal("Please read all of our\nterms", label.Layout.Text.ToString());
        // In the plain text, character 1 lies before the link, 20 in "our" on its first line and
        // 25 in "terms" on its second. Two of the three taps therefore count, and the link event
        // comes for any target, opened or not.
        foreach (var character in (int[])[1, 20, 25])
            host.Tap(label.Node.ToScreen(label.Layout.BoxOf(character).Center));
        Assert.Equal(($"{target} {target}", opens ? 2 : 0), (Told, opened));
    }

    /// <summary>
    /// Themes are counted from 1, so theme 2 takes the second colour. Where the list has no entry,
    /// as for theme 0 or the second outline, the component keeps the colour it had.
    /// </summary>
    [Theory]
    [InlineData(0, "#FFFFFFFF", "#000000FF")]
    [InlineData(1, "#FF0000FF", "#0000FFFF")]
    [InlineData(2, "#00FF00FF", "#000000FF")]
    public void A_text_takes_what_it_has_of_a_theme(int theme, string color, string outline)
    {
        var label = new Node("text", canvas).Add<Label>();
        var (line, themed) = (label.Node.Add<Outline8>(), label.Node.Add<ThemeText>());
        themed.colors = [new(1, 0, 0), new(0, 1, 0)];
        themed.outlineColors = [new(0, 0, 1)];
        // One frame passes first, so that the new components have started before the change of
        // theme is told.
        host.Step();
        ThemeManager.Instance.OnThemeChange(ThemeName.Scene, theme);
        Assert.Equal((color, outline), (label.Color.ToHex(), line.OutlineColor.ToHex()));
    }

    [Fact]
    public void A_tint_leaves_pictures_white_and_particles_as_they_were()
    {
        var (picture, red) = (Field().Get<Image>()!, new Color(1, 0, 0));
        var particles = new Node("sparks", picture.Node).Add<Particles>();
        picture.Color = Color.Black;
        particles.ColorOverLife = [Color.Black, Color.Clear];
        particles.Node.Add<MaskColorSubRenderForParticle>();
        var mask = picture.Node.Add<MaskColorRender>();
        // Choosing the colour changes nothing yet; only switching the mask on does, as the next
        // line shows.
        mask.SetMaskColor(red);
        Assert.Equal(Color.Black, picture.Color);
        mask.SetMaskActive(true);
        // While the mask is on, the two colours over life give way to a single red, and the
        // particles' own colour stays white.
        Assert.Equal([red, red, Color.White], [picture.Color, .. particles.ColorOverLife, particles.Color]);
        mask.SetMaskActive(false);
        // The picture comes back white although it was black before, while the particles get both
        // of their former colours back.
        Assert.Equal([Color.White, Color.Black, Color.Clear], [picture.Color, .. particles.ColorOverLife]);
    }

    [Fact]
    public void A_sweeping_light_runs_once_and_leaves_all_as_it_was()
    {
        var (scan, mask) = (Field().Add<ScanLightAndBreatheAnimaUIComp>(), Field());
        scan.breatheLight = scan.Node;
        scan.scanLightMask = mask;
        scan.scanLight = Field(parent: mask).Get<Image>();
        // The tuple is evaluated from left to right: nothing to stop yet, then a start, then a
        // second start that is refused while the first still runs.
        Assert.Equal((false, true, false), (scan.TryKillAnima(), scan.TryStartAnima(), scan.TryStartAnima()));
        host.Run(.35f);
        Assert.True(mask.Active && scan.Node.Scale > 1);
        // Hidden in mid-run, the effect must still put away its mask and return to scale 1.
        scan.Node.Active = false;
        host.Run(4);
        Assert.Equal((false, 1), (mask.Active, scan.Node.Scale));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_fade_ends_also_without_anything_to_fade(int pictures)
    {
        var effect = new Node("effect", canvas);
        for (var i = 0; i < pictures; i++) Field(parent: effect);
        effect.Add<ParticleFadeRender>().DoFade(0, -1, () => told.Add("done"));
        // With nothing to fade the callback must come almost at once; with pictures the fade gets
        // about a second.
        host.Run(pictures == 0 ? .05f : 1.05f);
        Assert.Equal("done", Told);
        Assert.All(effect.FindAll<Image>(), image => Assert.Equal(0, image.Alpha));
    }

    [Fact]
    public void A_video_player_takes_its_size_plays_once_and_tells_a_bad_asset()
    {
        var video = new Node("video", canvas) { Size = new Vector2(50) }.Add<VideoImagePlayer>();
        video.OnVideoStarted = _ => told.Add("started");
        video.OnError = (_, why) => told.Add(why);
        // A size with a side of zero is not taken over, so the node stays at 50 by 50.
        video.SetAndLoadAsset(VideoImagePlayerAsset.Load(Fair), new Vector2(304, 0));
        // Repeated calls while the film plays must not start it again, so "started" is told once.
        for (var i = 0; i < 3; i++) video.PlayVideo();
        host.Run(1);
        Assert.Equal(("started", new Vector2(50)), (Told, video.Node.Size));
        video.ShowStaticFrame();
        Assert.Equal((false, 0), (video.VideoPlayer.IsPlaying, video.VideoPlayer.Time));
        // This asset names a path but holds no clip. The error is told through the callback, and
        // no child node is left under the player.
        video.SetAndLoadAsset(new VideoImagePlayerAsset
        {
            AssetType = VideoImagePlayerAssetType.Url, AssetPath = Fair
        });
        Assert.Equal(("started VideoImagePlayerAsset has no valid VideoClip.", 0), (Told, video.Node.ChildCount));
    }

    [Fact]
    public void The_pool_lends_two_players_of_a_film_and_takes_them_back_rewound()
    {
        var pool = VideoImageManager.Instance;
        Assert.True(pool.TryGetVideoTexture(Baby, out var first, out var picture));
        Assert.True(pool.TryGetVideoTexture(Baby, out var second, out _));
        // Two players are the limit for one film, so a third request fails instead of making
        // another.
        Assert.False(pool.TryGetVideoTexture(Baby, out _, out _));
        // The picture is moved out of the pool, which must nevertheless hide it again on release.
        picture.SetParent(canvas, keepWorld: false);
        first.RePlay(() => told.Add("started"));
        host.Run(1);
        Assert.Equal(("started", true), (Told, first.TargetPlayer.Time > .9f));
        // The second release of the same player is refused, because it is no longer lent out.
        Assert.Equal((true, false), (pool.TryReleaseVideoTexture(first), pool.TryReleaseVideoTexture(first)));
        Assert.Equal((0, false, false), (first.TargetPlayer.Time, first.TargetPlayer.IsPlaying, picture.ActiveInTree));
        // One player is still out, so the film must stay loaded. Unloading works after the second
        // release and destroys the pool's players with it.
        Assert.False(pool.TryUnloadVideo(Baby));
        pool.TryReleaseVideoTexture(second);
        Assert.Equal((true, false), (pool.TryUnloadVideo(Baby), first.Alive()));
    }

    [Fact]
    public void Films_are_preloaded_one_after_another_past_a_missing_one()
    {
        var pool = VideoImageManager.Instance;
        int Loaded() => pool.Node.FindAll<VideoImageItem>(withHidden: true).Count;
        // Being queued is enough for true, which is why the missing film is accepted here; the
        // second request for Baby is refused because it already waits.
        Assert.Equal([true, true, true, false, false], ((string[])[Fair, "missing", Baby, Baby, ""])
            .Select(pool.TryLoadVideo).ToList());
        host.Run(.3f);
        Assert.Equal(1, Loaded());
        // The missing film must not block the queue, so Baby is loaded after it.
        host.Run(.5f);
        Assert.Equal(2, Loaded());
        // With the queue empty this film is loaded within the call, as no frame runs before the
        // count.
        pool.TryLoadVideo("pins");
        Assert.Equal(3, Loaded());
    }
}
