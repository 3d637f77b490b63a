using System.Diagnostics;

namespace Tools;

/// <summary>Something worth timing. Add a class under Benchmarks and it takes part.</summary>
internal abstract class Benchmark
{
    /// <summary>What one call of <see cref="Run"/> does.</summary>
    public abstract string About { get; }

    /// <summary>The best of so many calls counts.</summary>
    public virtual int Rounds => 15;

    /// <summary>Why it can't run here, if so.</summary>
    public virtual string? Hindrance => null;

    /// <summary>Is not timed.</summary>
    public virtual void Prepare() { }

    public abstract void Run();

    /// <summary>The milliseconds of one call.</summary>
    public virtual double Time()
    {
        var start = Stopwatch.GetTimestamp();
        Run();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public virtual void CleanUp() { }

    /// <summary>Something that does the same in the barest way, to be compared with.</summary>
    public virtual Benchmark? Against => null;
}
