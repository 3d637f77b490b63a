namespace LumoGame;

/// <summary>What a routine can wait for until somebody else completes or cancels it.</summary>
[StandsReady]
public sealed class CustomCoroutine
{
    private enum State { Waiting = -1, Completed = 1, Cancelled = 2 }

    private State state = State.Waiting;

    public bool KeepWaiting => state == State.Waiting;

    public bool HasCancelled => state == State.Cancelled;

    public static implicit operator Wait(CustomCoroutine routine) => Wait.While(() => routine.KeepWaiting);

    /// <summary>Makes one and gives the call that completes it.</summary>
    public static Action Until(out CustomCoroutine routine)
    {
        var made = routine = new CustomCoroutine();
        return made.Complete;
    }

    /// <summary>Waits again.</summary>
    public void Reset() => state = State.Waiting;

    public void Complete() => End(State.Completed);

    public void Cancel() => End(State.Cancelled);

    private void End(State how)
    {
        if (KeepWaiting) state = how;
    }
}
