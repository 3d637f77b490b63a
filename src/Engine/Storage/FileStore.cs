namespace Engine;

/// <summary>
/// Saved values in a file of the player's data folder. What a frame has changed is in the file when the frame ends,
/// so a killed game loses nothing. A file that can't be used is kept aside; the last backup or a fresh start takes its
/// place, as it does that of a lost one. When the file goes away during play, everything is written anew.
/// </summary>
public sealed class FileStore : Store
{
    private readonly string folder, path, backup;
    private readonly LogSink log;
    private SaveFile? file;
    private bool closed, forgets;

    public FileStore(string folder, LogSink log)
    {
        this.log = log;
        this.folder = folder;
        path = Path.Combine(folder, "save.db");
        backup = Path.Combine(folder, "save.backup.db");
        try
        {
            Directory.CreateDirectory(folder);
            // A fresh file in the place of a lost one would be backed up over the last good copy.
            var lost = !Path.Exists(path) && File.Exists(backup);
            file = (lost ? null : Open()) ?? Restore() ?? BeginAnew();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw SaveException.From(e);
        }
        foreach (var (key, value) in file.Found) Load(key, value);
        Backup();
    }

    /// <summary>The backup forgets it too, with the next commit.</summary>
    public override void DeleteAll()
    {
        base.DeleteAll();
        forgets = true;
    }

    public override void Commit()
    {
        // Another game that has taken the file's place goes on with it.
        if (closed || Trouble == SaveTrouble.Taken) return;
        try
        {
            if (file is not { IsInPlace: true } || !Write(file)) Write(Replace());
            Trouble = SaveTrouble.None;
            if (forgets) Backup();
            forgets = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The marks stay, so the next frame tries again; a lasting trouble is told once.
            if (!Failing) log.Write(LogLevel.Warning, $"Progress could not be saved: {e.Message}");
            Trouble = SaveException.From(e).Trouble;
        }
    }

    public override void Dispose()
    {
        if (closed) return;
        Commit();
        Backup();
        closed = true;
        file?.Dispose();
        base.Dispose();
    }

    /// <summary>The file, made if there is none; null when it could not be used and was kept aside.</summary>
    private SaveFile? Open()
    {
        try
        {
            // The first backup follows the table, so a file without both comes of a first start, perhaps a killed one.
            return new SaveFile(path, mayBeEmpty: !File.Exists(backup));
        }
        catch (SaveException e) when (e.Trouble == SaveTrouble.Unusable)
        {
            KeepAside(path, e.Message);
            return null;
        }
    }

    private SaveFile? Restore()
    {
        if (!File.Exists(backup)) return null;
        // What is left beside a lost file would be taken for a part of the backup.
        KeepAside(path, "The file was lost.");
        var half = path + ".new";
        File.Copy(backup, half, true);
        File.Move(half, path);
        Recovery = Recovery.FromBackup;
        return Open();
    }

    private SaveFile BeginAnew()
    {
        Recovery = Recovery.StartedAnew;
        return OpenFresh();
    }

    private SaveFile OpenFresh() => Open() ?? throw new IOException($"Progress can't be saved in {folder}.");

    /// <summary>False when the file has been damaged during play. Then its changes stay marked.</summary>
    private bool Write(SaveFile target)
    {
        try
        {
            if (HasChanged) target.Write(Changed.Select(key => (key, Has(key) ? GetString(key) : null)));
            Changed.Clear();
            return true;
        }
        catch (SaveException e) when (e.Trouble == SaveTrouble.Unusable)
        {
            return false;
        }
    }

    /// <summary>Others have deleted, moved, replaced or damaged the open file: all values go into a new one.</summary>
    private SaveFile Replace()
    {
        var gone = file;
        file = null;
        gone?.Abandon();
        Directory.CreateDirectory(folder);
        // This fails if another game has the file that lies there now.
        file = Open();
        if (file is { Found.Count: > 0 })
        {
            file.Dispose();
            file = null;
            KeepAside(path, "It came during play.");
        }
        file ??= OpenFresh();
        Changed.UnionWith(Keys);
        return file;
    }

    /// <summary>Writes a second file beside the first, and puts it in the old one's place when it is whole.</summary>
    private void Backup()
    {
        if (file is null || Failing) return;
        var half = backup + ".new";
        try
        {
            File.Delete(half);
            file.CopyTo(half);
            if (Directory.Exists(backup)) KeepAside(backup, "A folder lies in its place.");
            File.Move(half, backup, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log.Write(LogLevel.Warning, $"The progress could not be backed up: {e.Message}");
        }
    }

    private void KeepAside(string unusable, string why)
    {
        var aside = $"{unusable}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmssfff}";
        string[] parts = [.. new[] { "", "-wal", "-shm", "-journal" }.Where(part => Path.Exists(unusable + part))];
        if (parts.Length == 0) return;
        foreach (var part in parts) Directory.Move(unusable + part, aside + part);
        log.Write(LogLevel.Warning, $"The saved progress can't be used: {why} It is kept as {aside}.");
    }
}
