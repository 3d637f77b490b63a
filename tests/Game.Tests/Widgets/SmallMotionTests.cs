/*
 * Plays small visual components on a headless host and compares scale, alpha, angle or drawn
 * pixels with set values. The constructor leaves a square hidden on a canvas; most tests add and
 * configure components while it is hidden, then set Active, so that time counts from that moment.
 * Time passes only when a test steps or runs the host, and Seen also steps one frame before it
 * reads a pixel. Dispose closes the host and then fails the test if the app has logged an error.
 */
using SkiaSharp;

namespace Game.Tests;

/// <summary>The small components of layouts, each put on a square in the middle of the screen.</summary>
public sealed class SmallMotionTests : IDisposable
{
    /// <summary>
    /// A mark is read at the first step that reaches it, so a coarser step would read later, and
    /// the value may be only .02 off.
    /// </summary>
    private const float Tick = .005f;
    private static readonly Color Red = new(1, 0, 0);

    /// <summary>
    /// Field initialisers run in the order of the text, so the host exists before the first node is
    /// made.
    /// </summary>
    private readonly HeadlessHost host = new();
    private readonly Node canvas = new("canvas");
    private readonly Node square;

    public SmallMotionTests()
    {
        canvas.Add<Canvas>();
        square = Square(canvas);
        // Hidden until a test has set its components up; otherwise they would begin before their
        // fields are filled.
        square.Active = false;
    }

    private Image Picture => square.Get<Image>()!;

    public void Dispose()
    {
        host.Dispose();
        // Read after the host is closed, so errors logged while closing count too.
        Assert.None(host.App.Log.ErrorTexts);
    }

    /// <summary>Each moment is seconds since the square was shown, and the value then.</summary>
    [Theory]
    [InlineData(nameof(DialogScaleAnimationComp), "height", "0 0, .2 1.08, .4 1")]
    [InlineData(nameof(GrassJump), "height", "0 .8, 1.1 1")]
    [InlineData(nameof(GrassApper), "alpha", "0 0, .75 1")]
    [InlineData(nameof(VineBounce), "alpha", "0 0, .55 1")]
    [InlineData(nameof(VineBounce), "height", ".15 1.1, 1.5 1")]
    [InlineData(nameof(BreathingButton), "height", ".5 1.15, 1 1, 1.5 1.15")]
    [InlineData(nameof(RedPackShake), "turn", ".9 0, 1.2 -1, 1.6 1, 2.5 0, 3 -1")]
    [InlineData(nameof(CommonShakeAnima), "height", ".35 1, .9 1.2, 2 1, 3 1.2")]
    [InlineData(nameof(ScanLightAndBreatheAnimaComp), "height", "1.9 1, 2.3 1.05, 2.5 1, 2.8 1.05, 5 1, 5.7 1.05")]
    [InlineData(nameof(StampAnimaUIComp), "height", "0 1.28, .1 1.44, .4 1")]
    [InlineData(nameof(WeighReduceAnim), "height", ".4 0, .8 1.2, 1 1")]
    [InlineData(nameof(WeighReduceAnim), "alpha", "1.1 1, 2.1 0")]
    public void A_motion_passes_its_marks(string motion, string measure, string moments)
    {
        Put(motion);
        square.Active = true;
        // Taken right after showing and before any step, so a mark at 0 checks the value that
        // showing alone has set.
        var start = host.App.Clock.RealNow;
        // Moments must ascend: the clock only goes forward, and one that is already past would be
        // checked at the present time.
        foreach (var moment in Phrase.Split(moments))
        {
            // XmlConvert reads a point as the decimal sign in every culture, so ".2 1.08" gives .2
            // and 1.08 on any machine.
            var numbers = Array.ConvertAll(moment.Split(' '), System.Xml.XmlConvert.ToSingle);
            while (host.App.Clock.RealNow < start + numbers[0]) host.Step(Tick);
            // A turn is counted in units of 15, so a mark of -1 is an angle of -15 and the
            // tolerance of .02 is .3 of angle.
            var value = measure switch
            {
                "height" => square.LocalScale.Y,
                "alpha" => Picture.Alpha,
                _ => square.LocalAngle / 15,
            };
            Assert.True(MathF.Abs(value - numbers[1]) < .02f, $"At {numbers[0]} s it is {value}.");
        }
    }

    /// <summary>
    /// Two showings of 1.9 s make 3.8 s in all, yet the square lives, as hiding begins the count
    /// anew. Another .2 s makes 2.1 s in the second showing alone, and it is gone.
    /// </summary>
    [Fact]
    public void Only_time_shown_on_end_counts_towards_a_kill()
    {
        square.Add<AutoKill>();
        for (var round = 0; round < 2; round++)
        {
            square.Active = false;
            square.Active = true;
            host.Run(1.9f);
        }
        Assert.True(square.Alive());
        host.Run(.2f);
        Assert.False(square.Alive());
    }

    [Fact]
    public void Cleaners_wipe_particles_and_trails_off_the_screen()
    {
        var (sparks, trail) = (new Node("sparks", square).Add<Particles>(), new Node("trail", square).Add<Trail>());
        var (forSparks, forTrails) = (square.Add<ParticleCleaner>(), square.Add<TrailCleaner>());
        trail.Color = Red;
        trail.Seconds = 5;
        trail.Thickness = 20;
        square.Active = true;
        // The square is 100 wide and ends at 150, covering 100 to 200. Red at 40 can then come
        // only from the trail, which lasts 5 s.
        square.MoveXTo(150, .2f, Space.Local);
        host.Run(.3f);
        sparks.Emit(5);
        Assert.Equal((true, SKColors.Red), (sparks.Count > 0, Seen(40, 0)));

        forSparks.Enabled = false;
        forTrails.Enabled = false;
        // Count is read before Seen makes its own step, so the cleaners need this frame first.
        host.Step();
        Assert.Equal((0, false), (sparks.Count, Seen(40, 0) == SKColors.Red));
    }

    [Fact]
    public void A_tint_that_is_on_from_the_start_reaches_the_children_that_are_shown()
    {
        var (shown, hidden) = (Square(square), Square(square));
        var tint = square.Add<MaskColorRender>();
        tint.color = Red;
        tint.IsActive = true;
        // Hidden before the tint first takes hold, so this child is passed over and stays white.
        hidden.Active = false;
        square.Active = true;
        Assert.Equal((Red, Color.White), (shown.Get<Image>()!.Color, hidden.Get<Image>()!.Color));
    }

    /// <summary>
    /// The clip lasts .5 s and the delay adds .25 s, so the call is due at .75 s: not yet at .7,
    /// but done at .85.
    /// </summary>
    [Fact]
    public void A_clip_is_awaited_with_its_delay()
    {
        var animator = new Node("moved", square).Add<Animator>();
        animator.Clips = [new Clip { Name = "Pop", Seconds = .5f }];
        var (trigger, told) = (square.Add<AnimatorTrigger>(), false);
        square.Active = true;
        animator.Play("Pop");
        trigger.OnAnimaFinished("Pop", .25f, () => told = true);
        host.Run(.7f);
        Assert.False(told);
        host.Run(.15f);
        Assert.True(told);
    }

    [Fact]
    public void A_portrait_camera_holds_its_picture_until_it_takes_another()
    {
        const int Stage = 9;
        var model = new Node("model") { Layer = Stage, Size = new Vector2(50) }.Add<Image>();
        var eye = new Node("eye", new Node("scene")).Add<Camera>();
        model.Color = Red;
        eye.Sees = Layers.Mask(Stage);
        // The view is 4 units high and the model 50, so the model fills the middle of the picture.
        eye.HalfHeight = 2;
        var portraits = eye.Node.Add<HeroRTCamera>();
        portraits.Init(64);
        var first = portraits.GetRT()!;
        // A second Init replaces the first picture, which the last check finds no longer alive.
        portraits.Init(256);
        var image = portraits.GetRT()!.Node;
        image.SetParent(canvas, keepWorld: false);
        image.Active = true;

        portraits.TakePicture();
        Assert.Equal(SKColors.Red, Seen(0, 0));
        // The next frame still shows red, because the picture changes only with TakePicture and
        // not with the model.
        model.Color = new Color(0, 0, 1);
        Assert.Equal(SKColors.Red, Seen(0, 0));
        portraits.TakePicture();
        Assert.Equal((SKColors.Blue, false, null), (Seen(0, 0), first.Alive(), eye.Node.Parent));
    }

    [Fact]
    public void A_line_takes_its_colour_and_the_size_of_its_node()
    {
        square.Add<UISpriteLineRender>().color = Red;
        square.Size = new Vector2(120, 4);
        square.Active = true;
        // The point at 55 lies outside the first width of 100, which ends at 50, but inside 120,
        // which ends at 60. Red there proves the new size.
        Assert.Equal((SKColors.Red, new Vector2(120, 4)), (Seen(55, 0), Picture.Sprite!.Size));
    }

    [Fact]
    public void A_glow_lies_around_the_place_of_its_sprite()
    {
        var glow = square.Add<ImageGlowEffect>();
        // The sprite is blue, so red in the middle can come only from the glow, and a width over
        // 40 shows that it reaches beyond the sprite.
        glow.sprite = Sprite.Painted("block", new Vector2(40), static paper => paper.Clear(SKColors.Blue));
        glow.target = Picture;
        glow.glowColor = Red;
        glow.autoUpdate = true;
        square.Active = true;
        Assert.Equal(SKColors.Red, Seen(0, 0));
        Assert.True(Picture.Sprite!.Size.X > 40);
    }

    /// <summary>
    /// The figure plays .6 of its length, is hidden and shown, and plays .6 again. Starting anew it
    /// reaches only .6 and never ends; going on it passes 1 and ends once.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_figure_begins_again_when_it_is_shown_if_it_should(bool again, int ends)
    {
        var figure = new Node("figure", square).Add<Figure>();
        figure.Data = host.App.Figures.Find("heroine")!;
        figure.Node.Add<SkeletonAnimationController>().ReStartOnEnable = again;
        square.Active = true;
        var (length, ended) = (figure.Data.FindAnimation("wave")!.Duration, 0);
        figure.Completed += (_, _) => ended++;
        figure.Play("wave", loop: false);
        host.Run(.6f * length);
        square.Active = false;
        square.Active = true;
        host.Run(.6f * length);
        Assert.Equal(ends, ended);
    }

    [Fact]
    public void A_grey_group_gives_each_outline_its_own_colour_back()
    {
        var outline = new Node("text", square).Add<Label>().Node.Add<Outline8>();
        outline.OutlineColor = Red;
        square.Add<UIGray>();
        var group = square.Add<UIGrayGroup>();
        // Asked for while the square is still hidden; it must hold once the square is shown.
        group.SetGray(true);
        square.Active = true;
        Assert.Equal((true, "#5A5A5AFF"), (Picture.Grey, outline.OutlineColor.ToHex()));
        // Red can't be worked out from the grey, so the group has to have kept each outline's own
        // colour.
        group.SetGray(false);
        Assert.Equal((false, Red), (Picture.Grey, outline.OutlineColor));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void A_touch_reaches_the_buttons_below_and_shrinks_what_is_held(bool oneLayer, int clicks)
    {
        var clicked = 0;
        // Both buttons lie in the same place under the top square, so the clicks tell how many
        // layers the touch went through.
        for (var below = 0; below < 2; below++) Square(canvas).Add<Button>().Clicked.Add(() => clicked++);
        var top = Square(canvas);
        top.Scale = 1.2f;
        top.Add<UITouchPenetrate>().PenetrateOneLayer = oneLayer;
        top.Add<UIButtonScale>();
        var least = top.Scale;
        // The shrinking is over by the time of the check, so the least scale is gathered frame by
        // frame: 1.2 falls to 1.08, nine tenths of it, and returns to 1.2.
        new Node("watcher").Add<DeBugGameObject>().UpdateAction = () => least = MathF.Min(least, top.Scale);
        host.Hold(top, .2f);
        host.Run(.1f);
        Assert.Equal((clicks, 1.08f, 1.2f), (clicked, MathF.Round(least, 2), MathF.Round(top.Scale, 2)));
    }

    [Fact]
    public void A_group_finds_a_name_even_if_its_class_is_another()
    {
        var group = square.Add<ComponentGroup>();
        group.items.Add(new ComponentGroupItem { component = Picture });
        // The name alone decides the result: the item holds an Image, so asking for a Label gives
        // true with null.
        Assert.True(group.TryGetComponentByName("square", out Label? label) && label is null);
        Assert.False(group.TryGetComponentByName<Image>("circle", out _));
        Assert.True(group.TryFindFirstComponent(out Image? first) && first == Picture);
    }

    private static Node Square(Node parent) => new Node("square", parent) { Size = new Vector2(100) }.Add<Image>().Node;

    private void Put(string motion)
    {
        // Picks the overload with one type parameter and no arguments, as the component's type is
        // known only by its name.
        var add = typeof(Node).GetMethod(nameof(Node.Add), 1, [])!;
        // A motion outside that namespace or assembly gives a null type, and MakeGenericMethod
        // throws. Components without a case below run on their defaults.
        switch (add.MakeGenericMethod(typeof(GrassJump).Assembly.GetType($"LumoGame.{motion}")!).Invoke(square, null))
        {
            case CommonShakeAnima shake:
                shake.m_targetA = square;
                shake.m_time = 1;
                shake.AutoStartOnEnable = true;
                break;
            case ScanLightAndBreatheAnimaComp scan:
                scan.breatheLight = square;
                // The other light gets a square of its own, so the measured height is that of the
                // breathing one alone.
                scan.scanLight = Square(square);
                break;
            case StampAnimaUIComp stamp:
                stamp.stamp = square;
                stamp.burstVfx = Square(square);
                break;
            case WeighReduceAnim pop:
                pop.weightReduce = Picture;
                break;
        }
    }

    /// <summary>The colour on the screen in the next frame, in canvas units from its middle.</summary>
    private SKColor Seen(float x, float y)
    {
        // Each call moves the clock on by a frame, so two calls in a row look at two different
        // frames.
        host.Step();
        using var image = host.Draw();
        using var pixels = SKBitmap.FromImage(image);
        var at = canvas.ToScreen(canvas.Rect.Center + new Vector2(x, y));
        // Screen heights count from the bottom and bitmap rows from the top: in a picture of 100
        // rows, a height of 30 is read from row 70.
        return pixels.GetPixel((int)at.X, pixels.Height - (int)at.Y);
    }
}
