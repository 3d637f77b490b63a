namespace Engine;

/// <summary>What a loop does after its first round.</summary>
public enum LoopMode
{
    /// <summary>Again from the start.</summary>
    Restart,

    /// <summary>Back and forth.</summary>
    BackAndForth,

    /// <summary>On from where the last round ended.</summary>
    Add,
}

/// <summary>
/// A change that runs over time. Settings are chained before it starts; see <see cref="TweenSettings"/>.
/// </summary>
public abstract class Tween
{
    internal Func<float, float>? Curve;
    internal Ease Easing = Eases.Default;
    internal float StartDelay;
    internal int Rounds = 1;
    internal LoopMode Mode;
    internal bool Real, Nested, EndsWithHiding, Waiting = true;
    internal Action? Updated, Completed, Killed;
    private float position;
    private int round;
    private bool begun;

    /// <summary>What it is killed by; for the shortcuts, the node or component that changes.</summary>
    public object? Target { get; internal set; }

    /// <summary>Its destruction ends the tween silently.</summary>
    public EngineObject? Owner { get; internal set; }

    /// <summary>Neither completed nor killed.</summary>
    public bool Alive { get; private set; } = true;

    /// <summary>Seconds of one round.</summary>
    public abstract float Length { get; }

    /// <summary>Seconds of everything, the delay too; endless for endless loops.</summary>
    public float TotalLength => Rounds < 0 ? float.PositiveInfinity : StartDelay + MathF.Max(0, Length) * Rounds;

    public float Position => position;

    /// <summary>Reads the start values; runs when the tween starts, not when it is made.</summary>
    protected abstract void Begin();

    /// <summary>
    /// Shows the state at a share of the way. Rounds counts the finished ones for <see cref="LoopMode.Add"/>.
    /// </summary>
    protected abstract void Apply(float share, int rounds);

    /// <summary>Brings everything back to the start, for the next round.</summary>
    protected virtual void Rewind() { }

    /// <summary>Jumps to the end, with every callback on the way.</summary>
    public void Complete()
    {
        if (!Alive) return;
        MoveTo(Rounds < 0 ? StartDelay + Length * (round + 1) : TotalLength);
        if (!Alive) return;
        Raise(Completed);
        End();
    }

    public void Kill(bool complete = false)
    {
        if (!Alive) return;
        if (complete) Complete();
        else End();
    }

    private void End()
    {
        if (!Alive) return;
        Alive = false;
        Raise(Killed);
    }

    /// <summary>Ends without a word: its owner is gone.</summary>
    internal void Drop() => Alive = false;

    /// <summary>Has reached its end inside a sequence that may still turn back.</summary>
    internal bool Over { get; private set; }

    internal void Advance(float seconds)
    {
        // An endless loop forgets its rounds by pairs: next to days of them a frame would count for nothing.
        if (Rounds < 0 && Mode != LoopMode.Add && round > 1 && seconds > 0)
        {
            var pairs = round & ~1;
            round -= pairs;
            position -= pairs * Length;
        }
        MoveTo(position + seconds);
    }

    internal void MoveTo(float time)
    {
        if (!Alive || Over || Owner is { IsDestroyed: true }) return;
        position = time;
        if (time < StartDelay) return;
        if (!begun)
        {
            begun = true;
            Begin();
        }
        var length = Length;
        var local = time - StartDelay;
        var done = Rounds >= 0 && local >= length * Rounds;
        var target = done ? Rounds - 1 : length <= 0 ? round : (int)(local / length);
        while (round < target && Alive)
        {
            Show(1);
            round++;
            if (Mode != LoopMode.BackAndForth) Rewind();
        }
        if (!Alive) return;
        Show(done || length <= 0 ? 1 : local / length - round);
        Raise(Updated);
        if (!done || !Alive) return;
        Over = true;
        Raise(Completed);
        if (!Nested) End();
    }

    /// <summary>Shows an earlier moment, without callbacks.</summary>
    internal void Back(float time)
    {
        if (!Alive || !begun || Owner is { IsDestroyed: true }) return;
        Over = false;
        position = time;
        var local = MathF.Max(0, time - StartDelay);
        var length = Length;
        round = length <= 0 ? 0 : Math.Min((int)(local / length), Math.Max(0, Rounds - 1));
        Show(length <= 0 ? 0 : local / length - round);
        if (time <= 0) Rewind();
    }

    private void Show(float share)
    {
        if (Mode == LoopMode.BackAndForth && (round & 1) == 1) share = 1 - share;
        Apply(Curve is null ? Easing.At(share) : Curve(share), Mode == LoopMode.Add ? round : 0);
    }

    internal static void Raise(Action? callback)
    {
        if (callback is not null) App.Current.Guard(null, callback);
    }
}
