using System.Collections.Concurrent;

namespace Engine;

internal sealed partial class PictureStore
{
    /// <summary>More painters than this beside a running game make its frames late.</summary>
    private const int PaintersInPlay = 2;

    /// <summary>A game that waits longer than this stands still anyway, and all processors may paint.</summary>
    private static readonly TimeSpan OneFrame = TimeSpan.FromMilliseconds(16);

    private readonly record struct Job(Order Order, TaskCompletionSource Done, int[] Left);

    private readonly ConcurrentQueue<Job> urgent = new(), later = new();
    private readonly ConcurrentQueue<(Order Order, Picture Picture)> finished = new();
    private int painters;

    /// <summary>Hands orders to the painters; the task ends when all are done.</summary>
    private Task Start(List<Order> batch, ConcurrentQueue<Job> queue, bool hurry)
    {
        if (batch.Count == 0) return Task.CompletedTask;
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        int[] left = [batch.Count];
        foreach (var order in batch) queue.Enqueue(new Job(order, done, left));
        Employ(Math.Min(batch.Count, hurry ? Environment.ProcessorCount : PaintersInPlay));
        return done.Task;
    }

    private void Employ(int most)
    {
        while (Volatile.Read(ref painters) < most)
        {
            Interlocked.Increment(ref painters);
            ThreadPool.UnsafeQueueUserWorkItem(static store => store.Work(), this, preferLocal: false);
        }
    }

    private void Work()
    {
        do
        {
            while (urgent.TryDequeue(out var job) || later.TryDequeue(out job)) Do(job);
            Interlocked.Decrement(ref painters);
        }
        while (Rejoin());
    }

    private void Do(Job job)
    {
        finished.Enqueue((job.Order, painter.Paint(job.Order.Key.Sprite, job.Order.Key.Look, job.Order.Scale)));
        if (Interlocked.Decrement(ref job.Left[0]) == 0) job.Done.SetResult();
        if (Live) app.Post(app.Redraw);
    }

    /// <summary>An order may have come between the last look and the leaving.</summary>
    private bool Rejoin()
    {
        if (urgent.IsEmpty && later.IsEmpty) return false;
        Interlocked.Increment(ref painters);
        return true;
    }
}
