namespace Engine;

/// <summary>
/// A static value that belongs to the running game of the current thread, and is gone with it.
/// Declare it as <c>private static readonly PerGame&lt;T&gt;</c>.
/// A lasting one is the host's setting, and stays when the game starts over.
/// </summary>
public sealed class PerGame<T>(Func<T>? create = null, bool lasting = false)
{
    private Dictionary<object, object?> Values => lasting ? App.Current.Lasting : App.Current.Values;

    // The holder itself is the key, so two games never share a value.
    public T Value
    {
        get
        {
            var values = Values;
            if (values.TryGetValue(this, out var known)) return (T)known!;
            var made = create is null ? default! : create();
            values[this] = made;
            return made;
        }
        set => Values[this] = value;
    }

    public void Reset() => Values.Remove(this);
}
