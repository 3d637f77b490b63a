using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Engine;

/// <summary>
/// One open file of saved values, which no other game can open meanwhile. Whatever opens can be read and written;
/// for anything else a <see cref="SaveException"/> tells the trouble.
/// </summary>
internal sealed partial class SaveFile : IDisposable
{
    private const string Table = "CREATE TABLE saved (key TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID";

    /// <summary>To be raised when older games could no longer write the file.</summary>
    private const long Version = 0;

    /// <summary>A hundred times what a long game saves.</summary>
    private const long MostBytes = 100 << 20, MostValues = 200_000;

    private const int Busy = 5, Locked = 6, ReadOnly = 8, AccessFailed = 10, Full = 13, CantOpen = 14;

    private const int HasMoved = 20;

    private readonly string path, journal;
    private readonly SqliteConnection connection;
    private readonly SqliteCommand write, delete;

    /// <summary>Makes the file when there is none; one that lies there may be empty only at a first start.</summary>
    public SaveFile(string path, bool mayBeEmpty)
    {
        this.path = path;
        journal = path + "-wal";
        connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path, Pooling = false, DefaultTimeout = 1
        }.ToString());
        write = Command("INSERT INTO saved VALUES ($key, $value) ON CONFLICT DO UPDATE SET value = excluded.value",
            "$key", "$value");
        delete = Command("DELETE FROM saved WHERE key = $key", "$key");
        if (Directory.Exists(path)) throw new SaveException(SaveTrouble.Unusable, "A folder lies in its place.");
        mayBeEmpty |= !File.Exists(path);
        try
        {
            connection.Open();
            // Only one running game may write, since each keeps all values in memory.
            Run("PRAGMA locking_mode=EXCLUSIVE");
            CheckVersion();
            CheckWritable();
            Run("PRAGMA journal_mode=WAL; PRAGMA synchronous=FULL");
            CheckForm(mayBeEmpty);
            Found = Read();
        }
        catch (Exception e)
        {
            Dispose();
            if (e is SqliteException error) throw Explain(error);
            throw;
        }
    }

    /// <summary>What it held when it was opened.</summary>
    public IReadOnlyList<(string Key, string Value)> Found { get; }

    /// <summary>Whether its path still leads to this file: others may delete, move or replace it.</summary>
    public bool IsInPlace
    {
        get
        {
            // Windows keeps an open file where it is, and does not know the question.
            _ = FileControl(connection.Handle!.DangerousGetHandle(), 0, HasMoved, out var hasMoved);
            return hasMoved == 0 && File.Exists(journal);
        }
    }

    /// <summary>Writes all of it or nothing; a key without a value is deleted.</summary>
    public void Write(IEnumerable<(string Key, string? Value)> changes)
    {
        try
        {
            using var transaction = connection.BeginTransaction();
            foreach (var (key, value) in changes)
            {
                var command = value is null ? delete : write;
                command.Transaction = transaction;
                command.Parameters[0].Value = key;
                if (value is not null) command.Parameters[1].Value = value;
                command.ExecuteNonQuery();
            }
            transaction.Commit();
        }
        catch (SqliteException e)
        {
            throw Explain(e);
        }
    }

    public void CopyTo(string target)
    {
        using var copy = Command("VACUUM INTO $path", "$path");
        copy.Parameters[0].Value = target;
        try
        {
            copy.ExecuteNonQuery();
        }
        catch (SqliteException e)
        {
            throw Explain(e);
        }
    }

    /// <summary>Closes it when another file may lie in its place, to which its journal doesn't belong.</summary>
    public void Abandon()
    {
        Dispose();
        if (File.Exists(journal)) File.Delete(journal);
    }

    public void Dispose()
    {
        write.Dispose();
        delete.Dispose();
        connection.Dispose();
    }

    private void CheckVersion()
    {
        using var ask = Command("PRAGMA user_version");
        if (ask.ExecuteScalar() is > Version)
            throw new SaveException(SaveTrouble.Newer, $"A newer version of the game has written {path}.");
    }

    private void CheckWritable()
    {
        if (raw.sqlite3_db_readonly(connection.Handle, "main") == 0) return;
        throw MayBeWritten() ? Unusable("Its form can only be read.") : NoAccess();
    }

    private bool MayBeWritten()
    {
        try
        {
            using var file = File.OpenWrite(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Views, triggers and the like could do anything, so there must be none before a value is read.</summary>
    private void CheckForm(bool mayBeEmpty)
    {
        using var sizes = Command("SELECT page_count * page_size FROM pragma_page_count, pragma_page_size");
        if (sizes.ExecuteScalar() is > MostBytes) throw Unusable("It is far too long.");
        var made = new List<string?>();
        using (var ask = Command("SELECT sql FROM sqlite_master LIMIT 2"))
        using (var rows = ask.ExecuteReader())
            while (rows.Read()) made.Add(rows[0] as string);
        if (made.Count == 0 && mayBeEmpty) Run(Table);
        else if (made is not [Table]) throw Unusable("It holds something else than saved values.");
        using var check = Command("PRAGMA quick_check(1)");
        if (check.ExecuteScalar() is not "ok") throw Unusable("It is damaged.");
    }

    private List<(string Key, string Value)> Read()
    {
        var saved = new List<(string, string)>();
        using var read = Command($"SELECT key, value FROM saved LIMIT {MostValues + 1}");
        using var rows = read.ExecuteReader();
        while (rows.Read()) saved.Add((rows.GetString(0), rows.GetString(1)));
        return saved.Count <= MostValues ? saved : throw Unusable("It holds far too many values.");
    }

    private static SaveException Unusable(string why) => new(SaveTrouble.Unusable, why);

    private SaveException NoAccess(Exception? cause = null) =>
        new(SaveTrouble.NoAccess, $"The game can't write {path}.", cause);

    private SaveException NoRoom(Exception cause) =>
        new(SaveTrouble.DiskFull, $"There is no room for {path}.", cause);

    private SaveException Explain(SqliteException e) => e.SqliteErrorCode switch
    {
        Busy or Locked => new SaveException(SaveTrouble.Taken, "The game is running already.", e),
        Full => NoRoom(e),
        AccessFailed when DiskRoom.IsUsedUp(Path.GetDirectoryName(path)!) => NoRoom(e),
        CantOpen or ReadOnly or AccessFailed => NoAccess(e),
        _ => new SaveException(SaveTrouble.Unusable, e.Message, e),
    };

    private void Run(string text)
    {
        using var command = Command(text);
        command.ExecuteNonQuery();
    }

    private SqliteCommand Command(string text, params ReadOnlySpan<string> parameters)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters) command.Parameters.Add(name, SqliteType.Text);
        return command;
    }

    [LibraryImport("e_sqlite3", EntryPoint = "sqlite3_file_control")]
    private static partial int FileControl(nint connection, nint database, int question, out int answer);
}
