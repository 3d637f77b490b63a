using System.Reflection;
using System.Runtime.CompilerServices;

namespace LumoGame;

/// <summary>
/// Stands between the game and a service that others have written. What the service throws is told once in the log, and
/// then counts as silence, which every caller has to bear anyway.
/// </summary>
public class Shield : DispatchProxy
{
    private readonly HashSet<string> told = [];
    private object service = null!;

    public static T Over<T>(T service) where T : class
    {
        if (service is Shield) return service;
        var shield = Create<T, Shield>();
        ((Shield)(object)shield).service = service;
        return shield;
    }

    /// <summary>The service itself, for those who know its class.</summary>
    public static T? Behind<T>(object shield) where T : class => ((Shield)shield).service as T;

    protected override object? Invoke(MethodInfo? method, object?[]? values)
    {
        try
        {
            return method!.Invoke(service, BindingFlags.DoNotWrapExceptions, null, values, null);
        }
        catch (Exception e)
        {
            var failure = $"{method!.DeclaringType!.Name}.{method.Name} fails: {e.Message}";
            // A local provider has nothing that could fail, but what the game does in its callbacks has.
            if (service.GetType().Assembly == typeof(Shield).Assembly) Log.Error(failure, e);
            else if (told.Add(method.Name)) Log.Warning(failure);
            return Nothing(method.ReturnType, e);
        }
    }

    private static object? Nothing(Type type, Exception e)
    {
        if (type == typeof(string)) return "";
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Promise<>))
            return type.GetMethod(nameof(Promise<>.Rejected))!.Invoke(null, [e]);
        return type.IsValueType && type != typeof(void) ? RuntimeHelpers.GetUninitializedObject(type) : null;
    }
}
