/*
 * Starts whole games from fresh, saved and damaged stores and checks that they reach the home
 * scene with the right language, sound and state. What survives a restart does so through the
 * Store that is handed to both hosts. GoHome drives the start to its end, so whatever should
 * disturb the start must be prepared before it is called. The last two tests look at the state
 * machine and the prefab pool by themselves.
 */
namespace Game.Tests;

public sealed class StartTests
{
    [Fact]
    public void Play_leads_from_the_launch_page_into_the_home_scene()
    {
        using var game = new GameHost().GoHome();
        Assert.True(UIManager.TryGetMainPageUI(out _));
        Assert.Null(game.Page);
        Assert.None(game.App.Log.ErrorTexts);
    }

    [Fact]
    public void A_returning_player_enters_without_pressing_play_and_keeps_language_and_sound()
    {
        var store = new Store();
        // The first game must be closed before the second one opens the same store.
        using (new GameHost(store).GoHome())
        {
            GameEntry.Setting.SetString(Constant.Setting.Language, nameof(Language.German));
            GameEntry.Sound.Mute("Music", true);
        }
        using var game = new GameHost(store);
        // Only frames are run here and nothing is tapped, so the arrival shows that Play was not
        // needed.
        Assert.True(game.Host.RunUntil(() => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>(), 20));
        Assert.Equal(Language.German, GameEntry.Localization.Language);
        Assert.True(GameEntry.Sound.IsMuted("Music"));
        Assert.False(GameEntry.Sound.IsMuted("Sound"));
    }

    /// <summary>
    /// PortugueseBrazil is a member of Language and still falls back, so a valid name alone is not
    /// enough.
    /// </summary>
    [Theory]
    [InlineData("Klingon", Language.English)]
    [InlineData("PortugueseBrazil", Language.English)]
    [InlineData("Japanese", Language.Japanese)]
    public void An_unknown_language_becomes_english(string saved, Language used)
    {
        var store = new Store();
        store.SetString(Constant.Setting.Language, saved);
        using var game = new GameHost(store);
        // The language in use is also written back, so the store no longer holds the unusable
        // name.
        Assert.Equal(used.ToString(), store.GetString(Constant.Setting.Language));
        Assert.Equal(used, GameEntry.Localization.Language);
    }

    /// <summary>
    /// A region or script decides where a language has two forms, and both "-" and "_" may separate
    /// it. Plain "pt" counts as Brazilian, and an unknown or empty code gives Unspecified instead
    /// of failing.
    /// </summary>
    [Theory]
    [InlineData("de-DE", Language.German)]
    [InlineData("nn-NO", Language.Norwegian)]
    [InlineData("pt", Language.PortugueseBrazil)]
    [InlineData("pt-PT", Language.PortuguesePortugal)]
    [InlineData("zh-CN", Language.ChineseSimplified)]
    [InlineData("zh-Hant_TW", Language.ChineseTraditional)]
    [InlineData("tlh", Language.Unspecified)]
    [InlineData("", Language.Unspecified)]
    public void The_systems_language_is_known_by_its_code(string system, Language language) =>
        Assert.Equal(language, Languages.Of(system));

    [Fact]
    public void A_configuration_that_comes_after_the_tables_still_starts_the_game()
    {
        using var assets = new AssetCopy();
        // Spoil returns the action that puts the file right again.
        var mend = assets.Spoil("assets/DataTables/GlobalConfig.csv");
        using var game = new GameHost(files: assets.Files, printed: LogLevel.Off);
        var notice = game.Await<UICommonDialog>();
        // Play must stay hidden however long the tables have been there, as long as the
        // configuration is missing.
        game.Host.Run(3);
        Assert.False(game.Page!.playButton.Node.ActiveInTree);
        // The file must be whole before the tap, because confirming is what tries again.
        mend();
        game.Host.Tap(notice.m_ConfirmGo.Node);
        game.GoHome();
    }

    [Fact]
    public void A_saved_story_without_any_story_leads_home()
    {
        using var game = new GameHost("story, chapter 99").GoHome();
        // There is no story to resume for chapter 99, so the saved status gives way to DressUp.
        Assert.Equal(UserModel.Status.DressUp, ProxyManager.userProxy.Model.status);
    }

    /// <summary>
    /// The cases are null in place of lists, a null entry, JSON that breaks off, and a number below
    /// the valid range.
    /// </summary>
    [Theory]
    [InlineData("UserProxy", "{\"CurrentCharacter\":null,\"FinishTaskIDs\":null}")]
    [InlineData("SHOP_INFO", "{\"2\":null}")]
    [InlineData("CertainLevelWin", "{\"Level\":")]
    [InlineData("next_level", "-1")]
    public void A_damaged_value_locks_nobody_out(string key, string text)
    {
        var store = StartSteps.ReturningPlayer();
        store.SetString(key, text);
        using var game = new GameHost(store).GoHome();
        // One more second at home, so that an error after the arrival counts too.
        game.Host.Run(1);
        Assert.None(game.App.Log.ErrorTexts);
    }

    [Fact]
    public void A_feature_that_fails_at_the_start_takes_no_other_along()
    {
        var store = StartSteps.ReturningPlayer();
        store.SetString(TileCollectManager.RecordKey, "{\"phase\":1,\"openTime\":1}");
        using var game = new GameHost(store, printed: LogLevel.Off);
        // The listener must be added between building the host and GoHome, because the event is
        // raised during the start. Its exception is logged as the one expected error, and the
        // decorations are still set up.
        EventManager.Instance.AddEventListener(Constant.Event.RefreshTileCollect,
            static _ => throw new InvalidOperationException("announced"));
        game.GoHome();
        Assert.Equal((1, true), (game.App.Log.Errors, DecorationManager.Instance.GetCollectingVolume() is not null));
    }

    private sealed class Stuck : State
    {
        public override void OnLeave(StateMachine owner, bool isShutdown) =>
            throw new InvalidOperationException("announced");
    }

    private sealed class Next : State;

    [Fact]
    public void A_scene_that_fails_to_tidy_up_is_left_all_the_same()
    {
        using var host = new HeadlessHost();
        host.App.Log.Printed = LogLevel.Off;
        var scenes = new StateMachine([new Stuck(), new Next()]);
        scenes.Start<Stuck>();
        scenes.ChangeState<Next>();
        // The change of state is completed although OnLeave threw, and the exception ends up in
        // the log.
        Assert.Equal((true, 1), (scenes.Current is Next, host.App.Log.Errors));
    }

    private sealed class Large : PoolPrefabBase;

    [Fact]
    public void What_is_handed_back_twice_is_handed_out_once()
    {
        using var game = new GameHost();
        var (pools, source) = (PrefabPoolManager.Instance, new Node("Large").Add<Large>());
        pools.CreatePool(source, 1, keepAsPrefabSource: false);
        var used = pools.Spawn(source.AssetId)!;
        pools.Despawn(used, false, false);
        // If the second return were stored as well, the pool would hold the same object twice and
        // the two spawns below would share it.
        pools.Despawn(used, false, false);
        Assert.NotSame(pools.Spawn(source.AssetId), pools.Spawn(source.AssetId));
    }
}
