/*
 * Checks how values fetched from a remote configuration put the player into an experiment group,
 * when entering it is reported, and how a forced group overrides it. StartWith begins a new run
 * with a given values file, so a test that calls it repeatedly follows one install through several
 * runs. What must outlast a run, such as the last good group, a forced group or the fact of having
 * entered, is therefore checked after a later StartWith.
 */
namespace Game.Tests.Online;

public sealed class ExperimentTests() : HomeGame
{
    private const string Key = ABExperimentManager.ExperimentKeyLevelStrategy, Entered = "ab_exp_enter_" + Key;

    private static ABExperimentManager Experiments => ABExperimentManager.Instance;

    private static FBRemoteConfigManager Remote => FBRemoteConfigManager.Instance;

    /// <summary>
    /// Only an exact match counts. An unknown number, a missing one, a capital letter or a trailing
    /// character all lead to the default group v0.
    /// </summary>
    [Theory]
    [InlineData("v1", "v1")]
    [InlineData("v3", "v3")]
    [InlineData("v4", "v0")]
    [InlineData("v", "v0")]
    [InlineData("V2", "v0")]
    [InlineData("v1x", "v0")]
    public void Only_a_group_that_the_experiment_has_is_taken(string remote, string group)
    {
        StartWith($$"""{"{{Key}}":"{{remote}}"}""");
        Assert.Equal(group, Experiments.GetGroup(Key));
    }

    [Fact]
    public void An_experiment_is_entered_once_an_install_and_never_by_the_default_group()
    {
        Experiments.TryEnter(Key);
        Assert.Empty(EventLog.Named(Entered));
        StartWith($$"""{"{{Key}}":"v2"}""");
        // While the services are not ready, both attempts are held back. Once they are, a run of
        // 1.1 seconds gives the held entry time to go out, and it must go out once in spite of two
        // calls.
        TLog.adjustInited = false;
        Experiments.TryEnter(Key);
        Experiments.TryEnter(Key);
        Assert.Empty(EventLog.Named(Entered));
        TLog.adjustInited = true;
        Host.Run(1.1f);
        Assert.Equal("v2", Assert.Single(EventLog.Named(Entered),
            entry => entry.Channel == EventChannel.Analytics).Values[Key]);
        StartWith($$"""{"{{Key}}":"v3"}""");
        Experiments.TryEnter(Key);
        // The second run's log holds no entry although the remote group is now v3, so having
        // entered is remembered per install and not per group.
        Assert.Empty(EventLog.Named(Entered));
        Assert.Equal(("v0", 2), (game.App.Store.GetString(ABExperimentManager.GetLocalInitKey(Key)),
            Experiments.GetLevelStrategyGroup()));
    }

    /// <summary>
    /// The service fails, the text breaks off, or it is valid JSON but no object. Each time the
    /// fetch counts as completed but not successful, and v2 from the run before stays in force.
    /// </summary>
    [Theory]
    [InlineData("service RemoteValues Failing", "{}")]
    [InlineData("", "{\"level_strategy\":")]
    [InlineData("", "[1]")]
    public void After_a_failed_fetch_the_last_group_holds_and_nobody_enters(string trouble, string values)
    {
        StartWith($$"""{"{{Key}}":"v2"}""");
        StartWith(values, trouble);
        Experiments.TryEnter(Key);
        Assert.Equal((true, false, "v2"),
            (Remote.HasRemoteConfigFetchCompleted, Remote.WasRemoteConfigFetchSuccessful, Experiments.GetGroup(Key)));
        Assert.Empty(EventLog.Named(Entered));
    }

    [Fact]
    public void Values_count_in_the_run_that_fetched_them_and_one_of_the_wrong_shape_spoils_no_other()
    {
        StartWith("""
            {"kPurchaseGuideLimit": 4, "kNewChapterStoryHasUpdate": "soon", "KRecordRegionFiltering": {"Android": {"regions": ["US"]}}}
            """);
        Assert.Equal((4, true, false),
            (Remote.PurchaseGuideLimit, Remote.RegionCanRecord("US"), Remote.RegionCanRecord("PL")));
        // "soon" does not fit the chapter update, so that model keeps a latestChapter of 36, which
        // the file does not contain, and the fetch still counts as successful.
        Assert.Equal((true, 36),
            (Remote.WasRemoteConfigFetchSuccessful, Remote.ChapterUpdateModel.Android!.latestChapter));
    }

    [Fact]
    public void A_forced_group_wins_until_it_is_cleared()
    {
        StartWith($$"""{"{{Key}}":"v1"}""");
        Experiments.SetDebugGroup(Key, "v2");
        // v9 is not a group of the experiment, so this call is ignored and v2 stays forced, even
        // through the restart. Clearing it brings back the remote v1 at once.
        Experiments.SetDebugGroup(Key, "v9");
        StartWith($$"""{"{{Key}}":"v1"}""");
        Assert.Equal("v2", Experiments.GetGroup(Key));
        Experiments.ClearDebugGroup(Key);
        Assert.Equal("v1", Experiments.GetGroup(Key));
    }

    [Fact]
    public void The_tables_experiment_picks_the_test_server_only_when_forced()
    {
        ServiceSettings.Current.Server.TestUrl = "https://test.invalid";
        Assert.Equal("", GameNet.NetConstant.URL);
        game.App.Store.SetInt(ABTestManager.ForcedGroupPrefix + "net_url_for_test", 1);
        Assert.Equal("https://test.invalid", GameNet.NetConstant.URL);
    }

    private void StartWith(string values, string trouble = "")
    {
        // The log is checked first, because the next line replaces the game and its log with it.
        Assert.None(game.App.Log.ErrorTexts);
        game = game.Restart(trouble);
        // The file goes into the folder of the new game, and must be there before GoHome, during
        // which the values are fetched.
        File.WriteAllText(Path.Combine(game.App.DataFolder, LocalRemoteValues.FileName), values);
        game.GoHome();
    }
}
