namespace Engine;

/// <summary>
/// A static value that belongs to the running game of the current thread, and is gone with it.
/// Declare it as <c>private static readonly PerGame&lt;T&gt;</c>.
/// </summary>
public sealed class PerGame<T>(Func<T>? create = null)
{
    // The holder itself is the key, so two games never share a value.
    public T Value
    {
        get
        {
            var values = App.Current.Values;
            if (values.TryGetValue(this, out var known)) return (T)known!;
            var made = create is null ? default! : create();
            values[this] = made;
            return made;
        }
        set => App.Current.Values[this] = value;
    }

    public void Reset() => App.Current.Values.Remove(this);
}
