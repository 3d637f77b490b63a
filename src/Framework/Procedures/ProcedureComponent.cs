namespace Framework;

/// <summary>Runs the chain of procedures that leads from the start to the scenes.</summary>
public sealed class ProcedureComponent : FrameworkComponent
{
    private StateMachine? machine;

    public State? CurrentProcedure => machine?.Current;

    public bool IsCurrent<T>() where T : State => CurrentProcedure is T;

    public T? GetProcedure<T>() where T : State => machine?.Get<T>();

    /// <summary>Initialises all procedures and enters the first.</summary>
    public void Begin<TFirst>(params IEnumerable<State> procedures) where TFirst : State
    {
        machine = new StateMachine(procedures);
        machine.Start<TFirst>();
    }

    protected internal override void Tick(float elapse, float realElapse) => machine?.Update(elapse, realElapse);

    protected override void OnDestroyed()
    {
        machine?.Shutdown();
        base.OnDestroyed();
    }
}
