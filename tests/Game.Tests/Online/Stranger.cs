/*
 * Wraps an object behind its interface and changes how calls are answered. As creates the proxy,
 * and Invoke passes each call on to the known object, after Estrange has replaced the callbacks
 * among its arguments. When the known object calls back, Answer delays, doubles or drops that
 * call. A service that throws does so at once, before the known object is reached.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Game.Tests.Online;

public enum Manner { Throws, AnswersLate, AnswersTwice, NeverAnswers }

/// <summary>Makes a service of ours, or whoever listens to it, behave as somebody else's may.</summary>
public class Stranger : DispatchProxy
{
    /// <summary>Nobody waits so long.</summary>
    private const float Late = 45;

    private object known = null!;
    private Manner manner;

    /// <summary>
    /// T has to be an interface, as DispatchProxy demands. It creates the object itself through a
    /// constructor without parameters, so the fields can only be set afterwards.
    /// </summary>
    public static T As<T>(Manner manner, T known) where T : class
    {
        var stranger = Create<T, Stranger>();
        ((Stranger)(object)stranger).known = known;
        ((Stranger)(object)stranger).manner = manner;
        return stranger;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? values)
    {
        object? result = null;
        // A store listener belongs to the game, so the call to it is itself the answer and is
        // treated as one. A service is called at once, and only its callbacks are changed.
        if (known is IStoreListener) Answer(Call);
        else if (manner == Manner.Throws) throw new InvalidOperationException("It is broken.");
        else Call();
        return result;

        void Call() => result =
            method!.Invoke(known, BindingFlags.DoNotWrapExceptions, null, [.. values!.Select(Estrange)], null);
    }

    private object? Estrange(object? value)
    {
        switch (value)
        {
            case IStoreListener listener: return As(manner, listener);
            case Delegate call: return Estrange(call);
            case AdCallbacks calls:
                // A copy is changed, so the caller's own callbacks stay as they were.
                var strange = calls with { };
                foreach (var call in typeof(AdCallbacks).GetProperties())
                    call.SetValue(strange, Estrange(call.GetValue(calls)));
                return strange;
            default: return value;
        }
    }

    /// <summary>The same call, answered in this manner.</summary>
    private Delegate Estrange(Delegate call)
    {
        // Builds a delegate of the same type at run time: an Action<string> f becomes s =>
        // Answer(() => f(s)). The new body returns nothing, so only delegates without a result can
        // be wrapped.
        var values = call.GetType().GetMethod(nameof(Action.Invoke))!.GetParameters()
            .Select(static value => Expression.Parameter(value.ParameterType)).ToArray();
        var answer = Expression.Lambda<Action>(Expression.Invoke(Expression.Constant(call), values));
        return Expression.Lambda(call.GetType(), Expression.Invoke(Expression.Constant((Action<Action>)Answer), answer),
            values).Compile();
    }

    private void Answer(Action call)
    {
        if (manner == Manner.AnswersLate) ServiceClock.After(Late, call);
        if (manner != Manner.AnswersTwice) return;
        call();
        call();
    }
}
