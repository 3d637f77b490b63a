namespace Framework;

/// <summary>One state of a machine. All states are made and initialised once, and one at a time is current.</summary>
public abstract class State
{
    public virtual void OnInit(StateMachine owner) { }

    public virtual void OnEnter(StateMachine owner) { }

    public virtual void OnUpdate(StateMachine owner, float elapse, float realElapse) { }

    public virtual void OnLeave(StateMachine owner, bool isShutdown) { }

    public virtual void OnDestroy(StateMachine owner) { }

    protected static void ChangeState<T>(StateMachine owner) where T : State => owner.ChangeState<T>();
}

/// <summary>States by class, the current one, and the named data that they share.</summary>
public sealed class StateMachine(IEnumerable<State> states)
{
    private readonly Dictionary<Type, State> states = states.ToDictionary(s => s.GetType());
    private readonly Dictionary<string, object?> data = new(StringComparer.Ordinal);

    public State? Current { get; private set; }

    /// <summary>Seconds since the current state was entered.</summary>
    public float CurrentTime { get; private set; }

    public T? Get<T>() where T : State => states.GetValueOrDefault(typeof(T)) as T;

    public void Start<T>() where T : State
    {
        foreach (var state in states.Values) state.OnInit(this);
        Enter(typeof(T));
    }

    /// <summary>
    /// Leaves the current state and enters another, inside this call. What fails in leaving is told, and keeps nobody
    /// back.
    /// </summary>
    public void ChangeState<T>() where T : State
    {
        if (!states.ContainsKey(typeof(T))) throw new FrameworkException($"There is no state {typeof(T).Name}.");
        if (Current is { } left) App.Current.Guard(null, () => left.OnLeave(this, false));
        Enter(typeof(T));
    }

    private void Enter(Type type)
    {
        Current = states[type];
        CurrentTime = 0;
        Current.OnEnter(this);
    }

    public void Update(float elapse, float realElapse)
    {
        CurrentTime += elapse;
        Current?.OnUpdate(this, elapse, realElapse);
    }

    public void Shutdown()
    {
        Current?.OnLeave(this, true);
        Current = null;
        foreach (var state in states.Values) state.OnDestroy(this);
    }

    public bool HasData(string name) => data.ContainsKey(name);

    /// <summary>The named value; the type's empty value when it was never set.</summary>
    public T? GetData<T>(string name) => data.GetValueOrDefault(name) is T value ? value : default;

    public void SetData<T>(string name, T value) => data[name] = value;

    public bool RemoveData(string name) => data.Remove(name);
}
