namespace LumoGame;

/// <summary>A hook with a number, whose callbacks are bound where the object is made.</summary>
[StandsReady]
public sealed class CustomEvent
{
    public int EventID;
    public List<Action> boundEvent = [];
    private Action? action;

    public Action GetAction() => action ??= Invoke;

    public void Invoke()
    {
        foreach (var call in boundEvent.ToArray()) call();
    }
}

[StandsReady]
public sealed class CustomEventBehaviour : Component
{
    public List<CustomEvent> customEvents = [];
}
