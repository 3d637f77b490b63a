namespace Engine.Tests;

public sealed class StoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("store").FullName;
    private readonly List<string> told = [];
    private readonly LogSink log = new() { Printed = LogLevel.Error };

    public StoreTests() => log.Written += line => told.Add(line.Text);

    public void Dispose() => Directory.Delete(folder, true);

    private string Save => Path.Combine(folder, "save.db");

    [Fact]
    public void A_text_that_is_set_for_later_is_made_once_and_not_at_all_when_it_is_deleted()
    {
        var (store, made) = (new Store(), 0);
        for (var i = 0; i < 30; i++) store.SetLater("kept", new Lazy<string>(() => $"{++made}"));
        store.SetLater("gone", new Lazy<string>(() => $"{++made}"));
        store.Delete("gone");
        store.Commit();
        Assert.Equal((1, 1, false), (made, store.GetInt("kept"), store.Has("gone")));
    }

    [Fact]
    public void A_killed_game_finds_all_that_its_last_whole_frame_had_set()
    {
        var killed = Directory.CreateDirectory(Path.Combine(folder, "killed")).FullName;
        using var store = new FileStore(folder, log);
        using var host = new HeadlessHost(new App { Log = log, Store = store });
        store.SetInt("coins", 5);
        store.SetString("gone", "x");
        host.Step();
        store.SetInt("coins", 7);
        store.Delete("gone");
        store.SetString("name", "Zoë 'n' co");
        host.Step();
        store.SetInt("coins", 100);
        foreach (var file in Directory.GetFiles(folder, "save.db*"))
            File.Copy(file, Path.Combine(killed, Path.GetFileName(file)));

        using var next = new FileStore(killed, log);
        Assert.Equal(7, next.GetInt("coins"));
        Assert.Equal("Zoë 'n' co", next.GetString("name"));
        Assert.False(next.Has("gone"));
        Assert.Empty(told);
    }

    public static TheoryData<string> Damages => new("empty", "scribbled", "cut");

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_damaged_file_is_kept_aside_and_the_backup_takes_its_place(string damage)
    {
        using (var store = new FileStore(folder, log))
            for (var i = 0; i < 500; i++) store.SetInt($"level {i}", i);
        var bytes = File.ReadAllBytes(Save);
        File.WriteAllBytes(Save, damage switch
        {
            "empty" => [],
            "cut" => bytes[..(bytes.Length / 2)],
            _ => [.. bytes.Select((b, i) => i > 4096 && i % 3 == 0 ? (byte)(b ^ 0x5a) : b)],
        });

        using var next = new FileStore(folder, log);
        Assert.Equal(499, next.GetInt("level 499"));
        Assert.Single(told);
        Assert.Single(Directory.GetFiles(folder, "save.db.damaged-*"));
        Assert.Equal(Recovery.FromBackup, next.Recovery);
    }

    [Fact]
    public void A_lost_file_comes_back_from_the_backup()
    {
        using (var store = new FileStore(folder, log)) store.SetInt("coins", 5);
        File.Delete(Save);
        using var next = new FileStore(folder, log);
        Assert.Equal((5, Recovery.FromBackup), (next.GetInt("coins"), next.Recovery));
    }

    [Fact]
    public void Without_a_backup_a_damaged_file_gives_a_fresh_start()
    {
        File.WriteAllText(Save, new string('?', 5000));
        using (var store = new FileStore(folder, log))
        {
            Assert.Empty(store.Keys);
            Assert.Equal(Recovery.StartedAnew, store.Recovery);
            store.SetInt("coins", 1);
        }
        using var next = new FileStore(folder, log);
        Assert.Equal(1, next.GetInt("coins"));
        Assert.Single(told);
    }

    [Theory]
    [InlineData("")]
    [InlineData("PRAGMA journal_mode=WAL")]
    public void A_first_start_that_was_killed_early_has_lost_nothing(string done)
    {
        using (var file = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={Save};Pooling=false"))
        {
            file.Open();
            using var command = new Microsoft.Data.Sqlite.SqliteCommand(done, file);
            command.ExecuteNonQuery();
        }
        using var next = new FileStore(folder, log);
        Assert.Equal(Recovery.None, next.Recovery);
        Assert.Empty(told);
    }

    [Fact]
    public void On_a_full_disk_the_cache_gives_way_within_the_frame()
    {
        var cache = Path.Combine(folder, "painted.cache");
        using var host = new HeadlessHost(new App { Store = new CrowdedStore(cache), CacheFile = cache });
        host.App.Cache.Write(1, 0, "pixels"u8);
        Assert.True(File.Exists(cache));
        host.Step();
        Assert.False(host.App.Store.Failing);
        host.App.Cache.Write(2, 0, "more pixels"u8);
        Assert.False(File.Exists(cache));
    }

    /// <summary>Has no room while that file is there.</summary>
    private sealed class CrowdedStore(string rival) : Store
    {
        public override void Commit() => Failing = File.Exists(rival);
    }

    [Fact]
    public void A_second_game_on_the_same_folder_is_refused()
    {
        using var store = new FileStore(folder, log);
        Assert.Throws<IOException>(() => new FileStore(folder, log));
        Assert.Empty(Directory.GetFiles(folder, "*damaged*"));
    }
}
