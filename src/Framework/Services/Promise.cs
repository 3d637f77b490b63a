namespace Framework;

/// <summary>An answer that comes later, on the main thread, or an error in its place.</summary>
public sealed class Promise<T>
{
    private Action<T>? done;
    private Action<Exception>? failed;
    private (T Value, bool Here) result;
    private Exception? error;

    public static Promise<T> Rejected(Exception error)
    {
        var promise = new Promise<T>();
        promise.Reject(error);
        return promise;
    }

    public bool Pending => !result.Here && error is null;

    /// <summary>Called at once when the answer is there already.</summary>
    public Promise<T> Then(Action<T> call)
    {
        if (result.Here) call(result.Value);
        else done += call;
        return this;
    }

    public Promise<T> Catch(Action<Exception> call)
    {
        if (error is not null) call(error);
        else failed += call;
        return this;
    }

    public void Resolve(T value)
    {
        if (!Pending) return;
        result = (value, true);
        done?.Invoke(value);
    }

    public void Reject(Exception reason)
    {
        if (!Pending) return;
        error = reason;
        failed?.Invoke(reason);
    }
}
