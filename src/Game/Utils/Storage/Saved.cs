namespace LumoGame;

/// <summary>
/// A record in the store, read when this is made. A text that can't be read, or whose record fails
/// <paramref name="isSound"/>, is kept aside, and a fresh record takes its place.
/// </summary>
public sealed class Saved<T>(string key, Func<T>? fresh = null, Func<T, bool>? isSound = null) where T : class, new()
{
    /// <summary>Whoever replaces it or changes it in place calls <see cref="Save"/>.</summary>
    public T Value { get; set; } = GameEntry.Setting.GetObject(key, isSound: isSound) ?? fresh?.Invoke() ?? new T();

    /// <summary>Costs next to nothing: the record is written once, with all else of this frame.</summary>
    public void Save() => GameEntry.Setting.KeepObject(key, Value);

    public void Change(Action<T> change)
    {
        change(Value);
        Save();
    }

    /// <summary>Begins again with a fresh record, as for a new round of an event.</summary>
    public void Reset()
    {
        Value = fresh?.Invoke() ?? new T();
        Save();
    }
}
