namespace Engine;

/// <summary>
/// Plays one named clip at a time on the nodes below it. A clip that is left, or hidden, takes its changes back.
/// </summary>
public sealed class Animator : Component, IMoving
{
    private Dictionary<string, int>? integers;
    private Clip? clip;
    private float length;
    private int plays, nextEvent;

    public Clip[] Clips { get; set; } = [];

    /// <summary>The clip that plays whenever it is shown.</summary>
    public string? First { get; set; }

    public float Speed { get; set; } = 1;

    public bool RealTime { get; set; }

    /// <summary>An event of the clip was passed; with the event's name.</summary>
    public event Action<string>? Marked;

    /// <summary>A clip, or one round of a loop, has ended; with the clip's name.</summary>
    public event Action<string>? Completed;

    /// <summary>The clip that plays, or whose last pose stays.</summary>
    public string? Current => clip?.Name;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the current clip.</summary>
    public float Time { get; private set; }

    public float LengthOf(string name) => Find(name)?.Length ?? 0;

    /// <summary>
    /// Starts a clip at a share of its length and shows that pose at once; false when there is none of that name.
    /// </summary>
    public bool Play(string name, float from = 0) => Begin(Find(name), from);

    /// <summary>Starts the first clip that listens to the trigger and whose conditions hold, if there is one.</summary>
    public void SetTrigger(string trigger)
    {
        foreach (var one in Clips)
            if ((one.Trigger ?? one.Name) == trigger && Holds(one) && Begin(one, 0)) return;
    }

    public int GetInteger(string name) => integers?.GetValueOrDefault(name) ?? 0;

    public void SetInteger(string name, int value)
    {
        if (GetInteger(name) == value) return;
        (integers ??= [])[name] = value;
        foreach (var one in Clips)
        {
            if (one.Trigger is not null || !Asks(one, name) || !Holds(one)) continue;
            if (one != clip) Begin(one, 0);
            return;
        }
    }

    /// <summary>Ends the clip and takes its changes back.</summary>
    public void Stop()
    {
        var left = clip;
        clip = null;
        IsPlaying = false;
        plays++;
        if (left is null) return;
        for (var i = left.Tracks.Length - 1; i >= 0; i--) left.Tracks[i].Undo();
    }

    /// <summary>Shows the first clip as it is after so many seconds, and stands still.</summary>
    internal void Hold(float seconds)
    {
        Speed = 0;
        if (First is not null && Find(First) is { Length: > 0 } first)
            Begin(first, first.Loop ? seconds / first.Length % 1 : MathF.Min(1, seconds / first.Length));
    }

    protected internal override void OnEnabled()
    {
        if (clip is null && First is not null) Play(First);
    }

    protected internal override void OnDisabled()
    {
        integers?.Clear();
        Stop();
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying) return;
        var (playing, play) = (clip!, plays);
        var time = Time + (RealTime ? Node.App.Clock.RealDelta : Node.App.Clock.Delta) * Speed;
        while (time >= length)
        {
            if (!Reach(playing, length)) return;
            IsPlaying = playing.Loop && length > 0;
            Completed?.Invoke(playing.Name);
            if (play != plays) return;
            if (!IsPlaying)
            {
                if (playing.Next is { } next) Play(next);
                return;
            }
            time -= length;
            Time = 0;
            nextEvent = 0;
        }
        Reach(playing, time);
    }

    /// <summary>Poses and tells the events on the way; false when a listener has started something else.</summary>
    private bool Reach(Clip playing, float time)
    {
        var play = plays;
        Time = time;
        foreach (var track in playing.Tracks)
            if (play == plays) track.Pose(time);
        while (play == plays && nextEvent < playing.Events.Length && playing.Events[nextEvent].Time <= time)
        {
            var name = playing.Events[nextEvent++].Name;
            Marked?.Invoke(name);
        }
        return play == plays;
    }

    private bool Begin(Clip? next, float from)
    {
        if (next is null) return false;
        Stop();
        clip = next;
        length = next.Length;
        IsPlaying = true;
        nextEvent = 0;
        Time = from * length;
        next.Events.AsSpan().Sort(static (a, b) => a.Time.CompareTo(b.Time));
        while (nextEvent < next.Events.Length && next.Events[nextEvent].Time < Time) nextEvent++;
        foreach (var track in next.Tracks) track.Begin(Node);
        foreach (var track in next.Tracks) track.Pose(Time);
        return true;
    }

    private Clip? Find(string name)
    {
        foreach (var one in Clips)
            if (one.Name == name) return one;
        return null;
    }

    private bool Holds(Clip one)
    {
        foreach (var condition in one.When)
            if (GetInteger(condition.Integer) != condition.Value) return false;
        return true;
    }

    private static bool Asks(Clip one, string integer)
    {
        foreach (var condition in one.When)
            if (condition.Integer == integer) return true;
        return false;
    }
}
