using System.Reflection;

namespace LumoGame;

[StandsReady]
public static class CoroutineExtension
{
    /// <summary>
    /// Starts a routine where it can run, else does nothing. Force shows and enables the component first.
    /// </summary>
    public static Routine? SafeStartCoroutine(this Component? component, IEnumerator<Wait>? routine, bool force = false)
    {
        if (routine is null || !component.Alive()) return null;
        if (force && !component.ActiveAndEnabled) component.Node.Active = component.Enabled = true;
        return component.ActiveAndEnabled ? component.Run(routine) : null;
    }

    /// <summary>Starts the component's routine of that name.</summary>
    public static Routine? SafeStartCoroutine(this Component? component, string methodName, params object?[] arg)
    {
        var method = component.OrNone()?.GetType()
            .GetMethod(methodName, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        return component.Alive() && component.ActiveAndEnabled
            ? component.SafeStartCoroutine(method?.Invoke(component, arg) as IEnumerator<Wait>)
            : null;
    }
}
