namespace Engine;

/// <summary>Everybody who is told when something happens. A method is removed by naming it again.</summary>
public abstract class ListenerList<TCall> where TCall : Delegate
{
    protected TCall? All { get; private set; }

    public int Count => All?.GetInvocationList().Length ?? 0;

    public void Add(TCall listener) => All = (TCall)Delegate.Combine(All, listener);

    public void Remove(TCall listener) => All = (TCall?)Delegate.RemoveAll(All, listener);

    public void Clear() => All = null;

    /// <summary>Makes it the only one.</summary>
    public void Set(TCall listener) => All = listener;
}

public sealed class Listeners : ListenerList<Action>
{
    public void Tell() => All?.Invoke();
}

public sealed class Listeners<T> : ListenerList<Action<T>>
{
    public void Tell(T value) => All?.Invoke(value);
}
