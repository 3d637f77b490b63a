/*
 * Plays steps by their start times on one timeline that is itself a tween. Appending, joining and
 * waiting only place items and stretch the length; Apply later turns the share into seconds and
 * moves each step to its own local time. The time shown last decides which calls were just
 * crossed, and whether the timeline runs forwards or back.
 */
namespace Engine;

/// <summary>
/// Tweens, waits and calls on one timeline. It plays by itself from the next frame on, unless it is nested.
/// </summary>
public sealed class Sequence : Tween
{
    /// <summary>
    /// Stands in for endless rounds of a nested step, whose infinite length would leave the
    /// timeline without an end.
    /// </summary>
    private const int Endless = 1_000_000;

    private readonly record struct Item(float Start, Tween? Tween, Action? Call);

    private readonly List<Item> items = [];
    /// <summary>
    /// Shown starts below 0 so that a call at 0 counts as crossed.
    /// </summary>
    private float length, lastStart, shown = -1;

    /// <summary>
    /// Steps ease themselves; with the default OutQuad, three quarters of the timeline would have
    /// passed at half the time.
    /// </summary>
    internal Sequence() => Easing = Engine.Ease.Linear;

    public override float Length => length;

    public bool Empty => items.Count == 0;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween? tween)
    {
        lastStart = length;
        return Insert(length, tween);
    }

    /// <summary>Together with the step that was appended last.</summary>
    public Sequence Join(Tween? tween) => Insert(lastStart, tween);

    /// <summary>
    /// The step's total length is read here, so its delay and rounds must be set before.
    /// </summary>
    public Sequence Insert(float at, Tween? tween)
    {
        if (tween is null) return this;
        App.Current.Tweens.Adopt(tween);
        if (tween.Rounds < 0) tween.Rounds = Endless;
        return Add(new Item(at, tween, null), tween.TotalLength);
    }

    public Sequence Wait(float seconds)
    {
        lastStart = length;
        length += seconds;
        return this;
    }

    /// <summary>After everything so far.</summary>
    public Sequence Call(Action call)
    {
        lastStart = length;
        return CallAt(length, call);
    }

    public Sequence CallAt(float at, Action call) => Add(new Item(at, null, call), 0);

    /// <summary>
    /// Keeps items sorted by start, equal ones in the order they were added.
    /// </summary>
    private Sequence Add(Item item, float lasts)
    {
        var place = items.Count;
        while (place > 0 && items[place - 1].Start > item.Start) place--;
        items.Insert(place, item);
        length = MathF.Max(length, item.Start + lasts);
        return this;
    }

    protected override void Begin() { }

    /// <summary>
    /// Forwards a call fires in (before, now], backwards in [now, before), so one at the turning
    /// point doesn't fire twice. A callback may end the sequence, hence the checks of Alive.
    /// </summary>
    protected override void Apply(float share, int rounds)
    {
        var (before, now) = (shown, share * length);
        shown = now;
        if (now >= before)
        {
            for (var i = 0; i < items.Count && Alive && items[i].Start <= now; i++)
                if (items[i].Tween is { } tween) tween.MoveTo(TimeIn(tween, now, items[i].Start));
                else if (items[i].Start > before) Raise(items[i].Call);
        }
        else
        {
            for (var i = items.Count - 1; i >= 0 && Alive; i--)
                if (items[i].Start > before) continue;
                else if (items[i].Tween is { } tween) tween.Back(MathF.Max(0, now - items[i].Start));
                else if (items[i].Start >= now && items[i].Start < before) Raise(items[i].Call);
        }
    }

    /// <summary>Rounding must not keep a step from its end, and from the calls there.</summary>
    private static float TimeIn(Tween step, float now, float start) =>
        now >= start + step.TotalLength ? step.TotalLength : now - start;

    /// <summary>
    /// Last to first, so that where steps share a value, the earliest one's start value remains.
    /// </summary>
    protected override void Rewind()
    {
        for (var i = items.Count - 1; i >= 0; i--) items[i].Tween?.Back(0);
        shown = -1;
    }
}
