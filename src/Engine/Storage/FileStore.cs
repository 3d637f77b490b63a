using Microsoft.Data.Sqlite;

namespace Engine;

/// <summary>
/// Saved values in a file of the player's data folder. What a frame has changed is in the file when the frame ends,
/// so a killed game loses nothing. A file that can't be read is kept aside; the last backup or a fresh start takes its
/// place, as it does that of a lost one.
/// </summary>
public sealed class FileStore : Store
{
    private const int Corrupt = 11, NotADatabase = 26, Busy = 5, Locked = 6, WriteFailed = 10, Full = 13;

    private readonly string path, backup;
    private readonly LogSink log;
    private SqliteConnection? file;
    private SqliteCommand? write, delete;

    public FileStore(string folder, LogSink log)
    {
        this.log = log;
        path = Path.Combine(folder, "save.db");
        backup = Path.Combine(folder, "save.backup.db");
        Directory.CreateDirectory(folder);
        // A fresh file in the place of a lost one would be backed up over the last good copy.
        var lost = !File.Exists(path) && File.Exists(backup);
        if (!lost && TryOpen()) return;
        KeepAside(path);
        Recovery = Recovery.FromBackup;
        if (File.Exists(backup))
        {
            File.Copy(backup, path);
            if (TryOpen()) return;
            KeepAside(path);
        }
        Recovery = Recovery.StartedAnew;
        if (!TryOpen()) throw new IOException($"Progress can't be saved in {folder}.");
    }

    public override void Commit()
    {
        if (Changed.Count == 0 || file is null) return;
        try
        {
            using var transaction = file.BeginTransaction();
            foreach (var key in Changed)
            {
                var command = Has(key) ? write! : delete!;
                command.Transaction = transaction;
                command.Parameters[0].Value = key;
                if (command == write) command.Parameters[1].Value = GetString(key);
                command.ExecuteNonQuery();
            }
            transaction.Commit();
            Changed.Clear();
            Failing = false;
        }
        catch (SqliteException e)
        {
            // The marks stay, so the next frame tries again; a full disk is told once.
            if (!Failing) log.Write(LogLevel.Warning, $"Progress could not be saved: {e.Message}");
            Failing = true;
        }
    }

    public override void Dispose()
    {
        if (file is null) return;
        Commit();
        Backup();
        Close();
        base.Dispose();
    }

    private bool TryOpen()
    {
        try
        {
            Open();
            Backup();
            return true;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NotADatabase)
        {
            Close();
            return false;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Full or WriteFailed)
        {
            Close();
            throw new DiskFullException($"Progress can't be saved in {path}. Is the disk full?", e);
        }
        catch (SqliteException e)
        {
            Close();
            var isTaken = e.SqliteErrorCode is Busy or Locked;
            throw new IOException(isTaken ? "The game is running already." : $"Progress can't be saved in {path}.", e);
        }
    }

    private void Open()
    {
        var fresh = !File.Exists(path);
        file = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path, Pooling = false, DefaultTimeout = 1
        }.ToString());
        file.Open();
        // Only one running game may write, since each keeps all values in memory.
        Run("PRAGMA locking_mode=EXCLUSIVE; PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL");
        using (var check = Command("PRAGMA quick_check(1)"))
            if (check.ExecuteScalar() as string != "ok") throw new SqliteException("The file is damaged.", Corrupt);
        // The first backup follows the table, so a file without both is that of a first start, perhaps a killed one.
        if (fresh || !File.Exists(backup))
            Run("CREATE TABLE IF NOT EXISTS saved (key TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID");
        using (var read = Command("SELECT name FROM sqlite_master WHERE name = 'saved'"))
            if (read.ExecuteScalar() is null) throw new SqliteException("The file is empty.", NotADatabase);
        var saved = new List<(string, string)>();
        using (var read = Command("SELECT key, value FROM saved"))
        using (var rows = read.ExecuteReader())
            while (rows.Read()) saved.Add((rows.GetString(0), rows.GetString(1)));
        foreach (var (key, value) in saved) Load(key, value);
        write = Command("INSERT INTO saved VALUES ($key, $value) ON CONFLICT DO UPDATE SET value = excluded.value",
            "$key", "$value");
        delete = Command("DELETE FROM saved WHERE key = $key", "$key");
    }

    private void Close()
    {
        write?.Dispose();
        delete?.Dispose();
        file?.Dispose();
        file = null;
    }

    /// <summary>Writes a second file beside the first, and puts it in the old one's place when it is whole.</summary>
    private void Backup()
    {
        var half = backup + ".new";
        try
        {
            File.Delete(half);
            using (var copy = Command("VACUUM INTO $path", "$path"))
            {
                copy.Parameters[0].Value = half;
                copy.ExecuteNonQuery();
            }
            File.Move(half, backup, true);
        }
        catch (Exception e) when (e is IOException or SqliteException)
        {
            log.Write(LogLevel.Warning, $"The progress could not be backed up: {e.Message}");
        }
    }

    private void KeepAside(string damaged)
    {
        var aside = $"{damaged}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmssfff}";
        foreach (var ending in (ReadOnlySpan<string>)["", "-wal", "-shm"])
            if (File.Exists(damaged + ending)) File.Move(damaged + ending, aside + ending, true);
        log.Write(LogLevel.Warning, $"The saved progress could not be read; it is kept as {aside}.");
    }

    private void Run(string text)
    {
        using var command = Command(text);
        command.ExecuteNonQuery();
    }

    private SqliteCommand Command(string text, params ReadOnlySpan<string> parameters)
    {
        var command = file!.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters) command.Parameters.Add(name, SqliteType.Text);
        return command;
    }
}
