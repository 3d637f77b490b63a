/*
 * Covers smaller parts around the board: teleport colours, effect pools, sounds, delayed work,
 * popups, buttons, tools and level file names. Each test starts a small board on the shared host,
 * or uses that host's app, and then runs time forward to see the result. Sound settings, stock and
 * nodes outlive a single test there, so the tests set their own starting point or clean up.
 */
using MatchGame.Popups;

namespace Game.Tests.Board;

public sealed class BoardPartsTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    [Fact]
    public void The_two_ends_of_a_teleport_share_a_colour_and_every_level_begins_with_blue()
    {
        var level = BoardText.Parse("rgb");
        level.tiles[0]!.teleportType = TeleportType.TeleportFrom;
        level.tiles[0]!.teleportIndex = 1;
        level.tiles[1]!.teleportType = TeleportType.TeleportFromAndTo;
        level.tiles[1]!.teleport2Index = 2;
        level.tiles[2]!.teleportType = TeleportType.TeleportTo;

        // Level 11 is started first so that colours handed out there would show if they were
        // carried over into the next level.
        var ground = board.Start(11).Start(level).Scene.tilePool.Node.Find<BoardGround>()!;

        // Images of other kinds have no second part after the split and drop out. The middle tile
        // is the end of the first pair and the start of the second, hence both colours.
        Assert.Equal(["from:blue", "to:blue", "from:green", "to:green"],
            ground.Node.FindAll<Image>().Select(image => image.Sprite!.Name.Split("Teleport-"))
                .Where(name => name.Length > 1).Select(name => name[1]));
    }

    [Theory]
    [InlineData(19, 19)]
    [InlineData(25, 12)]
    public void A_crowd_of_copies_that_is_asked_for_in_one_frame_is_thinned_out(int asked, int made)
    {
        var pool = board.Start("rr").Scene.fxPool.coinExplosion;
        pool.Reset();
        for (var i = 0; i < asked; i++) pool.AddCreatePositionInNextFrame(new Vector2(i % 5, i / 5));
        // Requests only take effect in a later frame, so nothing may show yet.
        Assert.Equal(0, Shown());
        board.Host.Run(.03f);
        Assert.Equal(made, Shown());
        pool.Reset();
        Assert.True(pool.IsPoolFull());

        int Shown() => pool.Node.FindAll<MatchGame.Core.PooledObject>().Count;
    }

    [Fact]
    public void Sounds_do_not_pile_up()
    {
        // Lets sounds from earlier tests die away, since the app is shared.
        board.Host.Run(5);
        int Heard(params string[] names)
        {
            Array.ForEach(names, name => SoundManager.instance.PlaySound(name));
            return board.App.Sounds.Count("CandySounds/" + names[0]);
        }

        // Two requests at one moment give one sound, and another name straight after gives none. A
        // pause of .03 seconds lets the next one through.
        Assert.Equal(1, Heard("Ice", "Ice"));
        Assert.Equal(0, Heard("CandyMatch"));
        board.Host.Run(.03f);
        Assert.Equal(2, Heard("Ice"));
        Assert.Equal(0, Heard("ColorBomb", "CandyWrap"));
    }

    [Fact]
    public void A_levels_own_switches_keep_and_mute()
    {
        var sounds = SoundManager.instance;
        (bool Kept, bool Muted) Music() =>
            (board.App.Store.GetBool("music_enabled"), GameEntry.Sound.IsMuted("Music"));

        // Brings the stored setting to a known value first, because it is shared between tests.
        sounds.SetMusicEnabled(true);
        sounds.ToggleMusicOnlyState();
        Assert.Equal((false, false), Music());
        sounds.SetMusicEnabled(false);
        Assert.Equal((false, true), Music());
        sounds.ToggleMusic();
        Assert.Equal((true, false), Music());
    }

    [Fact]
    public void Work_that_waits_for_its_frame_keeps_a_dead_board_from_being_dealt_anew()
    {
        const string dead = "rbg/gyr";
        var scene = board.Start(dead).Scene;
        var done = new List<double>();
        for (var i = 0; i < 400; i++) scene.ActionAsync(6, () => done.Add(board.App.Clock.Now));
        board.Host.Run(3);
        // No two of the 400 jobs ran at the same time, so each had a frame to itself.
        Assert.Equal(done.Distinct(), done);
        Assert.Equal(dead, board.Text);

        // This job would empty the list, but starting a new board drops it. With no work waiting,
        // the dead board is then dealt anew.
        scene.ActionAsync(6, () => done.Clear());
        board.Start(dead).Host.Run(3);
        Assert.NotEmpty(done);
        Assert.NotEqual(dead, board.Text);
    }

    [Fact]
    public void Popups_leave_no_darkness_behind()
    {
        var scene = board.Start("rr").Scene;

        scene.OpenPopup<Popup>("Popups/None");
        scene.OpenPopup<Popup>(ResetLevelPopup.Template);
        scene.OpenPopup<Popup>(ResetLevelPopup.Template);
        Assert.Equal(4, scene.canvas.Node.ChildCount);

        // A single close has to clear everything that the three requests put on the canvas.
        scene.CloseCurrentPopup(immediately: true);
        board.Host.Run(1.2f);
        Assert.Equal(0, scene.canvas.Node.ChildCount);
    }

    [Fact]
    public void A_double_tap_on_an_animated_button_is_one()
    {
        var node = new Node("Twice", board.Start("rr").Scene.canvas.Node)
        {
            Size = new Vector2(50), LocalPosition = new Vector2(0, 150)
        };
        node.Add<Image>();
        var clicks = 0;
        node.Add<AnimatedButton>().Clicked.Add(() => clicks++);

        // The second tap comes .3 seconds after the first and is swallowed; the third, at .6
        // seconds, counts again.
        foreach (var pause in (float[])[.3f, .3f, .3f])
        {
            board.Host.Tap(node);
            board.Host.Run(pause);
        }

        node.Destroy();
        Assert.Equal(2, clicks);
    }

    [Theory]
    [InlineData(BoosterType.ColorBomb, "rv", true)]
    [InlineData(BoosterType.ColorBomb, "-", false)]
    [InlineData(BoosterType.ColorBomb, "*", false)]
    [InlineData(BoosterType.ColorBomb, "$", false)]
    [InlineData(BoosterType.MagicWand, "X", false)]
    [InlineData(BoosterType.Bomb, "G", false)]
    [InlineData(BoosterType.Bomb, ".", false)]
    public void A_tool_that_cannot_serve_in_a_cell_changes_nothing(BoosterType tool, string cell, bool staysInHand)
    {
        var scene = board.Start(cell + "rr").Scene;
        var stock = BoosterHelper.AddAmount(tool, 1, "test");
        scene.EnableBoosterMode(scene.gameUi.GetBottomBooster(tool));

        board.Play(0, 0);

        // An unchanged stock shows that the tool was not used up, even where the mode ends.
        Assert.Equal((cell + "rr", staysInHand, stock),
            (board.Text, scene.GetFlag(Flag.OnBoosterMode), BoosterHelper.GetStock(tool)));
    }

    /// <summary>
    /// Names sort as numbers, so 10 follows 9 and not 1. At either end the name itself comes back,
    /// and an unknown name leads to 1.
    /// </summary>
    [Theory]
    [InlineData("9", "8", "10")]
    [InlineData("1", "1", "2")]
    [InlineData("100", "99", "100")]
    [InlineData("none", "1", "1")]
    public void Files_follow_their_numbers(string name, string before, string after) =>
        Assert.Equal((before, after),
            (FileUtils.GetLastFileNameInDir("CandyLevels/Normal", name),
                FileUtils.GetNextFileInDir("CandyLevels/Normal", name)));
}
