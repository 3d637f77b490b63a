/*
 * Loads tables, configuration and words through the game's own components on one node and notes in
 * "heard" what their events tell. A load call only asks; the answer comes in a later frame, so
 * each test runs the host until enough has been heard. A success is noted as the bare name, a
 * failure as the name with its message. The order of the notes is part of what is checked.
 */
namespace Game.Tests.Data;

/// <summary>The managers of design data in a running game.</summary>
public sealed class DataLoadTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Node node = new("managers");
    private readonly List<string> heard = [];
    private readonly DataTableComponent tables;
    private readonly ConfigComponent config;
    private readonly LocalizationComponent words;

    public DataLoadTests()
    {
        node.Add<ResourceComponent>();
        var events = node.Add<EventComponent>();
        tables = node.Add<DataTableComponent>();
        config = node.Add<ConfigComponent>();
        words = node.Add<LocalizationComponent>();
        Listen<DataTableComponent>();
        Listen<ConfigComponent>();
        Listen<LocalizationComponent>();

        // The event numbers belong to the closed generic type, so each component needs its own
        // pair of subscriptions.
        void Listen<T>() where T : FrameworkComponent
        {
            events.Subscribe(LoadSucceeded<T>.EventId, (_, args) => heard.Add(((LoadSucceeded<T>)args).Name));
            events.Subscribe(LoadFailed<T>.EventId,
                (_, args) => heard.Add($"{((LoadFailed<T>)args).Name}: {((LoadFailed<T>)args).ErrorMessage}"));
        }
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Tables_arrive_in_later_frames_and_once()
    {
        tables.LoadDataTable("Item", true, this);
        tables.LoadDataTable("Scene", true, this);
        tables.LoadDataTable("A_B_C", true, this);
        tables.LoadDataTable("Unknown", true, this);
        // No frame has run yet. Asking for rows that are not there gives an empty sequence, not
        // null.
        Assert.False(tables.Has<DRItem>());
        Assert.Empty(tables.Rows<DRItem>());
        // Four tables were asked for, but only two are heard of: A_B_C and Unknown bring neither a
        // success nor a failure.
        Assert.True(host.RunUntil(() => heard.Count == 2, 5));
        Assert.Equal(["Item", "Scene"], heard);
        Assert.Equal("StoryScene", tables.Row<DRScene>(5)!.AssetName);
        // A table is loaded once; asking again is answered by a failure and the rows stay.
        tables.LoadDataTable("Item", false, this);
        tables.LoadDataTable("Item_Extra", true, this);
        host.RunUntil(() => heard.Count == 4, 5);
        Assert.Equal("Item: Already exist data table 'LumoGame.DRItem'.", heard[2]);
        Assert.StartsWith("Item_Extra: ", heard[3]);
    }

    [Fact]
    public void Idle_work_waits_for_loads_and_both_spare_the_frame_that_asks()
    {
        node.Add<Asker>().Ask = resources =>
        {
            // Registered before the load on purpose: the idle work must still come after it.
            resources.WhenIdle(() => heard.Add("idle"));
            resources.LoadAsset("DataTables/Item.txt", LoadCallbacks.Either(() => heard.Add("loaded")));
        };
        // In this step the question is asked, and neither callback may run yet, although the
        // resources get their turn later in the same frame.
        host.Step();
        Assert.None(heard);
        host.Step();
        Assert.Equal(["loaded", "idle"], heard);
    }

    /// <summary>Asks before the managers have their turn in the same frame.</summary>
    private sealed class Asker : Component
    {
        public Action<ResourceComponent>? Ask;

        protected override void OnUpdate()
        {
            Ask?.Invoke(Get<ResourceComponent>()!);
            // Cleared after the call, so the question is asked in the first frame only.
            Ask = null;
        }
    }

    [Fact]
    public void Configuration_names_the_scenes()
    {
        config.LoadConfig("GlobalConfig", false, this);
        Assert.True(host.RunUntil(() => heard.Count == 1, 5));
        // One entry is read in four ways. The text "2" is a valid number but not a true value, so
        // GetBool gives false.
        Assert.Equal((2, 2f, "2", false), (config.GetInt("Scene.CandyGameScene"),
            config.GetFloat("Scene.CandyGameScene"),
            config.GetString("Scene.CandyGameScene"), config.GetBool("Scene.CandyGameScene")));
        // A missing name gives the default value of the type.
        Assert.Equal((0, false), (config.GetInt("nothing"), config.Has("nothing")));
    }

    [Fact]
    public void A_language_without_words_speaks_English()
    {
        words.LoadDictionary("uiText_Greek", false, this);
        Assert.True(host.RunUntil(() => heard.Count == 1, 5));
        // The load counts as a success under the name that was asked for, although the words are
        // English.
        Assert.Equal(["uiText_Greek"], heard);
        Assert.True(words.Has("10000"));
        Assert.Equal("<NoKey>7", words.GetString("7"));
        // Clearing removes the loaded words, but the English ones remain available.
        words.Clear();
        Assert.True(words.Has("10000"));
    }

    [Fact]
    public void Dictionary_lines_without_a_number_or_a_text_are_left_out()
    {
        // One above the highest level that is used here, so nothing is printed while errors are
        // still counted.
        host.App.Log.Printed = LogLevel.Error + 1;
        const string Lines = "1|header\n +030119 | Hello,\\nWorld |more\r\n0|none\nx|none\nalone\n\n5|five";
        var entries = CsvLocalizationHelper.ParseDictionary(Lines);
        // The number is read as a number, so " +030119 " becomes "30119". The written \n turns
        // into a line break, and the third column is dropped.
        Assert.Equal([("30119", "Hello,\nWorld"), ("5", "five")], entries);
        // The header and the blank line are passed over silently, which leaves the lines with 0, x
        // and alone for the three errors.
        Assert.Equal(3, host.App.Log.Errors);
    }

    [Fact]
    public void A_module_is_ready_once_every_file_that_it_named_has_come()
    {
        var module = new ItemModule();
        module.Preload();
        Assert.False(module.IsPreloadReady);
        // The last argument ties the load to the module. The configuration below is asked for on
        // behalf of the test and does not count for it.
        tables.LoadDataTable("Item", true, module);
        config.LoadConfig("GlobalConfig", false, this);
        host.RunUntil(() => heard.Count == 2, 5);
        // Two files have come, but the words that the module named are still missing.
        Assert.False(module.IsPreloadReady);
        words.LoadDictionary("uiText_English", false, module);
        Assert.True(host.RunUntil(() => module.IsPreloadReady, 5));
        module.Load();
        module.Unload();
    }

    private sealed class ItemModule : DataBase
    {
        protected override void OnPreload()
        {
            LoadDataTable("Item");
            LoadDictionary("uiText_English");
        }
    }
}
