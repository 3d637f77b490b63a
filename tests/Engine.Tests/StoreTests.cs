/*
 * Checks what a FileStore keeps when its files are lost, damaged, replaced or shared. Most tests
 * set values, close or commit the store, harm the files, and open another store on the same folder
 * or on a copy. A folder serves one store at a time, so a test closes the first before it opens
 * the next; copies made while a store is open stand for a game that was killed. The list told
 * gathers the lines of the log and shows whether trouble was reported, and how often.
 */
using Microsoft.Data.Sqlite;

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
        // Each call replaces the text waiting under the same key, so only the last is made, at the
        // commit. The counter then stands at 1, which is also the value stored.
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
        // No step follows, so this value belongs to an unfinished frame and must not turn up in
        // the copy.
        store.SetInt("coins", 100);
        // Copied while the store is open. The pattern also takes the files SQLite keeps beside the
        // save, such as save.db-wal, where the latest changes may still be.
        foreach (var file in Directory.GetFiles(folder, "save.db*"))
            File.Copy(file, Path.Combine(killed, Path.GetFileName(file)));

        using var next = new FileStore(killed, log);
        Assert.Equal(7, next.GetInt("coins"));
        Assert.Equal("Zoë 'n' co", next.GetString("name"));
        Assert.False(next.Has("gone"));
        Assert.None(told);
    }

    /// <summary>
    /// Puts a view with the right name and columns in the place of the table. Its rows never end,
    /// so a store that simply read them all would not come back.
    /// </summary>
    private const string EndlessView = """
        ALTER TABLE saved RENAME TO other;
        CREATE VIEW saved AS WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n)
            SELECT 'key ' || i AS key, 'value' AS value FROM n
        """;

    /// <summary>
    /// The text only names the case; the action gets the path of a closed save. The cut needs a
    /// file of more than 20,000 bytes, which the 500 values of the test provide. In the header of
    /// an SQLite file, byte 18 is the version needed for writing, and byte 47 belongs to the number
    /// of the schema format.
    /// </summary>
    public static TheoryData<string, Action<string>> Damages => new()
    {
        { "empty", save => File.WriteAllBytes(save, []) },
        { "cut", save => File.WriteAllBytes(save, File.ReadAllBytes(save)[..20_000]) },
        { "scribbled", save => Scribble(save, 4096..) },
        { "header of another format", save => Scribble(save, 47..48) },
        { "header that allows no writing", save => Scribble(save, 18..19) },
        { "folder", save => { File.Delete(save); Directory.CreateDirectory(Path.Combine(save, "full")); } },
        { "renamed column", save => Change(save, "ALTER TABLE saved RENAME COLUMN value TO content") },
        { "further column", save => Change(save, "ALTER TABLE saved ADD COLUMN extra TEXT") },
        { "endless view", save => Change(save, EndlessView) },
        { "trigger", save => Change(save, "CREATE TRIGGER t AFTER INSERT ON saved BEGIN DELETE FROM saved; END") },
        { "too many values", save => Change(save, """
            INSERT INTO saved WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n LIMIT 200001)
                SELECT 'key ' || i, '' FROM n
            """) },
    };

    private static void Scribble(string save, Range where)
    {
        var bytes = File.ReadAllBytes(save);
        // Changes every byte in the range, as the mask is not zero: 4 becomes 0x5e, for example.
        foreach (ref var part in bytes.AsSpan(where)) part ^= 0x5a;
        File.WriteAllBytes(save, bytes);
    }

    private static void Change(string save, string statement)
    {
        // Without pooling the file is really closed at the end; a pooled connection would keep it
        // open while the test goes on to read or open it.
        using var file = new SqliteConnection($"Data Source={save};Pooling=false");
        file.Open();
        using var command = new SqliteCommand(statement, file);
        command.ExecuteNonQuery();
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_file_that_can_not_be_used_is_kept_aside_and_the_backup_takes_its_place(string _,
        Action<string> damage)
    {
        // Closing the store writes both the values and the backup, and must come before the
        // damage.
        using (var store = new FileStore(folder, log))
            for (var i = 0; i < 500; i++) store.SetInt($"level {i}", i);
        damage(Save);

        using var next = new FileStore(folder, log);
        Assert.Equal(499, next.GetInt("level 499"));
        // One line in the log and one entry set aside: the damage is told once, and the unusable
        // file is kept.
        Assert.Single(told);
        Assert.Single(Directory.GetFileSystemEntries(folder, "save.db.damaged-*"));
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
    public void What_is_deleted_for_good_does_not_come_back_from_the_backup()
    {
        using (var store = new FileStore(folder, log)) store.SetString("name", "Zoë");
        // Closing the first store has left a backup that holds the name.
        using var open = new FileStore(folder, log);
        open.DeleteAll();
        open.SetString("language", "German");
        open.Commit();
        var lost = Directory.CreateDirectory(Path.Combine(folder, "lost")).FullName;
        // Only the backup is copied, and while the store is still open. The name must therefore be
        // out of it by the commit, not just after closing.
        File.Copy(Path.Combine(folder, "save.backup.db"), Path.Combine(lost, "save.backup.db"));
        using var next = new FileStore(lost, log);
        Assert.Equal((false, "German"), (next.Has("name"), next.GetString("language")));
    }

    [Fact]
    public void A_file_of_a_newer_version_is_refused_and_left_alone()
    {
        using (var store = new FileStore(folder, log)) store.SetInt("coins", 5);
        // A further column alone counts as damage, as in Damages; together with the higher version
        // it means a newer game, whose file must not be set aside.
        Change(Save, "PRAGMA user_version = 1; ALTER TABLE saved ADD COLUMN extra TEXT");
        var before = File.ReadAllBytes(Save);
        var refusal = Assert.Throws<SaveException>(() => new FileStore(folder, log));
        Assert.Equal(SaveTrouble.Newer, refusal.Trouble);
        Assert.Equal(before, File.ReadAllBytes(Save));
        // Nothing was put aside, and no file of SQLite was left beside the save.
        Assert.Single(Directory.GetFiles(folder, "save.db*"));
    }

    /// <summary>
    /// Each action gets the folder of a store that is open and has committed.
    /// </summary>
    public static TheoryData<string, Action<string>> Losses => new()
    {
        { "save", folder => File.Delete(Path.Combine(folder, "save.db")) },
        { "its last changes", folder => File.Delete(Path.Combine(folder, "save.db-wal")) },
        { "folder", folder => Directory.Delete(folder, true) },
    };

    [Theory]
    [MemberData(nameof(Losses))]
    public void A_file_that_goes_away_during_play_is_written_anew(string _, Action<string> lose)
    {
        var (home, killed) = (Path.Combine(folder, "home"), Path.Combine(folder, "killed"));
        using var store = new FileStore(home, log);
        store.SetInt("coins", 5);
        store.SetInt("level", 3);
        store.Commit();
        lose(home);
        // Only the coins are set again, so the level can be found later only if the store writes
        // all it holds and not just the change.
        store.SetInt("coins", 7);
        store.Commit();
        Directory.CreateDirectory(killed);
        // The pattern does not match save.backup.db, so the values must come from the save itself,
        // and Recovery.None confirms it.
        foreach (var file in Directory.GetFiles(home, "save.db*"))
            File.Copy(file, Path.Combine(killed, Path.GetFileName(file)));

        using var next = new FileStore(killed, log);
        Assert.Equal((7, 3, Recovery.None), (next.GetInt("coins"), next.GetInt("level"), next.Recovery));
    }

    [Fact]
    public void A_file_that_replaces_the_open_one_is_kept_aside_whole()
    {
        var (mine, other) = (Path.Combine(folder, "mine"), Path.Combine(folder, "other"));
        // Closed before its file is moved, so that save.db holds the coins without help from a
        // file beside it.
        using (var elsewhere = new FileStore(other, log)) elsewhere.SetInt("coins", 9);
        using (var store = new FileStore(mine, log))
        {
            for (var i = 0; i < 500; i++) store.SetInt($"level {i}", i);
            store.Commit();
            // Takes the place of a file that is in use. The next commit must notice this, put the
            // stranger aside and write all 501 values anew.
            File.Move(Path.Combine(other, "save.db"), Path.Combine(mine, "save.db"), true);
            store.SetInt("coins", 7);
            store.Commit();
        }
        using (var next = new FileStore(mine, log))
            Assert.Equal((7, 499), (next.GetInt("coins"), next.GetInt("level 499")));
        // Goes back to its old folder to show that it was kept unharmed; Single also checks that
        // just one was put aside.
        File.Move(Directory.GetFiles(mine, "save.db.damaged-*").Single(), Path.Combine(other, "save.db"));
        using var kept = new FileStore(other, log);
        Assert.Equal((9, Recovery.None), (kept.GetInt("coins"), kept.Recovery));
    }

    [Fact]
    public void Where_another_game_has_taken_the_place_this_one_writes_no_more()
    {
        using var store = new FileStore(folder, log);
        store.SetInt("coins", 5);
        store.Commit();
        // With both files gone, a second store can open the folder although the first is still
        // running.
        File.Delete(Save);
        File.Delete(Save + "-wal");
        using (var other = new FileStore(folder, log))
        {
            other.SetInt("coins", 9);
            other.Commit();
            store.SetInt("coins", 6);
            // The first store finds the place taken and reports it; the other is not disturbed.
            store.Commit();
            Assert.Equal((SaveTrouble.Taken, SaveTrouble.None), (store.Trouble, other.Trouble));
        }
        // The other has closed by now, but the first must still not write, neither here nor on
        // closing, or the 9 would be lost.
        store.Commit();
        store.Dispose();
        using var next = new FileStore(folder, log);
        Assert.Equal(9, next.GetInt("coins"));
    }

    [Fact]
    public void A_backup_that_can_not_be_written_only_brings_a_warning()
    {
        // A folder with this name stands in the way of the new backup. The save must be written
        // all the same.
        Directory.CreateDirectory(Path.Combine(folder, "save.backup.db.new"));
        using (var store = new FileStore(folder, log)) store.SetInt("coins", 5);
        Assert.All(told, text => Assert.Contains("could not be backed up", text));
        using var next = new FileStore(folder, log);
        Assert.Equal(5, next.GetInt("coins"));
    }

    [Fact]
    public void Without_a_backup_a_damaged_file_gives_a_fresh_start()
    {
        // Not an SQLite file, and there is no backup to turn to. The store starts without keys but
        // must be able to save again.
        File.WriteAllText(Save, new string('?', 5000));
        using (var store = new FileStore(folder, log))
        {
            Assert.None(store.Keys);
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
        // The connection makes the file when there is none, so the store meets a save that was
        // begun but has no table yet. That is neither damage nor a reason for a line in the log.
        Change(Save, done);
        using var next = new FileStore(folder, log);
        Assert.Equal(Recovery.None, next.Recovery);
        Assert.None(told);
    }

    [Fact]
    public void On_a_full_disk_the_cache_gives_way_within_the_frame()
    {
        var cache = Path.Combine(folder, "painted.cache");
        using var host = new HeadlessHost(new App { Store = new CrowdedStore(cache), CacheFile = cache });
        // Makes the cache file, and while that is there the store reports a full disk.
        host.App.Cache.Write(1, 0, "pixels"u8);
        Assert.True(File.Exists(cache));
        // Within this one step the commit fails, the cache gives up its file, and a further commit
        // succeeds.
        host.Step();
        Assert.False(host.App.Store.Failing);
        // After giving way the cache must not make its file again, or the disk would be full once
        // more.
        host.App.Cache.Write(2, 0, "more pixels"u8);
        Assert.False(File.Exists(cache));
    }

    /// <summary>Has no room while that file is there.</summary>
    private sealed class CrowdedStore(string rival) : Store
    {
        /// <summary>
        /// Worked out afresh at each commit, so the trouble ends with the first one after the file
        /// has gone.
        /// </summary>
        public override void Commit() => Trouble = File.Exists(rival) ? SaveTrouble.DiskFull : SaveTrouble.None;
    }

    [Fact]
    public void A_second_game_on_the_same_folder_is_refused()
    {
        using var store = new FileStore(folder, log);
        Assert.Equal(SaveTrouble.Taken, Assert.Throws<SaveException>(() => new FileStore(folder, log)).Trouble);
        // A save that is in use must not be taken for a damaged one and moved away from the game
        // that has it open.
        Assert.None(Directory.GetFiles(folder, "*damaged*"));
    }
}
