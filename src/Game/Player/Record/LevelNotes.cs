namespace LumoGame;

/// <summary>
/// Small numbers about single levels, by keys such as "plays_30". One record holds them all, since they are kept for
/// good; a missing one is 0.
/// </summary>
public sealed class LevelNotes : TSingleton<LevelNotes>
{
    /// <summary>Each number once had a place of its own in the store.</summary>
    private static readonly string[] FormerKeys =
        ["THREE_MATCH_LEVEL_", "shown_steps_in_level_", "Candy_Game_Guide_Param_"];

    /// <summary>By what stands before the last "_" of the key, then by what follows it.</summary>
    private readonly Saved<Dictionary<string, Dictionary<string, int>>> notes = new("LevelNotes");

    private LevelNotes()
    {
        var store = App.Current.Store;
        foreach (var key in store.Keys.Where(key => FormerKeys.Any(key.StartsWith)).ToList())
        {
            SetInt(key, store.GetInt(key));
            store.Delete(key);
        }
    }

    public int GetInt(string key)
    {
        var (subject, level) = Split(key);
        return notes.Value.GetValueOrDefault(subject)?.GetValueOrDefault(level) ?? 0;
    }

    public void SetInt(string key, int value)
    {
        var (subject, level) = Split(key);
        if (!notes.Value.TryGetValue(subject, out var levels)) notes.Value[subject] = levels = [];
        levels[level] = value;
        notes.Save();
    }

    /// <summary>Forgets all keys that begin so, up to the last "_".</summary>
    public void Forget(string start)
    {
        if (notes.Value.Remove(Split(start).Subject)) notes.Save();
    }

    private static (string Subject, string Level) Split(string key)
    {
        var cut = key.LastIndexOf('_');
        return (key[..cut], key[(cut + 1)..]);
    }
}
