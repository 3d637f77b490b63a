namespace GameBase;

/// <summary>A value that tells its listeners the new and the last one whenever it changes.</summary>
[StandsReady]
public class TSimpleNotifier<T>(T? defaultValue = default)
{
    private T? m_curValue = defaultValue, m_lastValue;
    private Action<T?, T?>? m_Listeners;

    public T? Value
    {
        get => m_curValue;
        set
        {
            if (EqualityComparer<T>.Default.Equals(m_curValue, value)) return;
            m_lastValue = m_curValue;
            m_curValue = value;
            _NotifyChanged();
        }
    }

    public T? LastValue => m_lastValue;

    /// <summary>The new listener hears the present state at once.</summary>
    public void AddEventListener(Action<T?, T?> fun)
    {
        m_Listeners += fun;
        fun(m_curValue, m_lastValue);
    }

    public void RemoveEventListener(Action<T?, T?> fun) => m_Listeners -= fun;

    public void RemoveAllEventListener() => m_Listeners = null;

    public void _NotifyChanged() => m_Listeners?.Invoke(m_curValue, m_lastValue);
}
