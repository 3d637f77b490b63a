namespace LumoGame;

public static class BehaviourUtils
{
    /// <summary>Calls after some seconds, unless the component's node is hidden before.</summary>
    public static void Delay(this Component component, float delayTime, Action? action)
    {
        component.Run(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(delayTime);
            action?.Invoke();
        }
    }

    /// <summary>The first one on the node or anywhere under it.</summary>
    public static bool TryGetFirstChildComponent<T>(this Node transform, [NotNullWhen(true)] out T? component)
        where T : class =>
        (component = transform.Find<T>(withHidden: true)) is not null;
}
