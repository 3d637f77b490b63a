namespace Engine;

public sealed partial class Figure : IMoving
{
    private readonly List<FigureTrack> tracks = [];

    /// <summary>The animations that it begins with, one on each track.</summary>
    public string[] Plays { get; set; } = [];

    public float Speed { get; set; } = 1;

    public bool RealTime { get; set; }

    /// <summary>An animation, or one round of a loop, has ended; with its track and name.</summary>
    public event Action<int, string>? Completed;

    /// <summary>An event of an animation was passed; with the track and the event's name.</summary>
    public event Action<int, string>? Marked;

    public bool HasAnimation(string name) => Data?.FindAnimation(name) is not null;

    /// <summary>The animation that plays on a track, or whose last pose stays there.</summary>
    public string? Current(int track = 0) => track < tracks.Count ? tracks[track].Animation?.Name : null;

    /// <summary>
    /// Replaces all that plays and waits on a track; tracks add up. It loops if the data says so, unless told
    /// otherwise. The callback comes at its first end, not when it is replaced. An unknown name changes nothing and
    /// calls back at once.
    /// </summary>
    public bool Play(string name, bool? loop = null, int track = 0, Action? ended = null)
    {
        if (Data?.FindAnimation(name) is not { } animation)
        {
            ended?.Invoke();
            return false;
        }
        var line = Track(track);
        line.Waiting.Clear();
        line.Start(animation, loop ?? animation.Loops);
        line.OnEnd = ended;
        PoseChanged();
        return true;
    }

    /// <summary>Plays it some seconds after the one before it has ended, or has ended a round.</summary>
    public bool Queue(string name, bool? loop = null, float delay = 0, int track = 0)
    {
        if (Current(track) is null) return Play(name, loop, track);
        if (Data?.FindAnimation(name) is not { } animation) return false;
        tracks[track].Waiting.Enqueue((animation, loop ?? animation.Loops, delay));
        return true;
    }

    public void ClearTrack(int track)
    {
        if (track >= tracks.Count) return;
        tracks[track].Waiting.Clear();
        tracks[track].Start(null, false);
        PoseChanged();
    }

    /// <summary>Back to the rest pose.</summary>
    public void ClearTracks()
    {
        for (var i = 0; i < tracks.Count; i++) ClearTrack(i);
    }

    /// <summary>Begins again with <see cref="Plays"/>.</summary>
    public void Restart()
    {
        ClearTracks();
        for (var i = 0; i < Plays.Length; i++) Play(Plays[i], track: i);
    }

    protected internal override void OnCreated()
    {
        for (var i = 0; i < Plays.Length; i++)
            if (Current(i) is null) Play(Plays[i], track: i);
    }

    protected internal override void OnUpdate()
    {
        if (skin is not null && dressedIn >= 0 && skin.Version != dressedIn) ClothesChanged();
        var seconds = (RealTime ? Node.App.Clock.RealDelta : Node.App.Clock.Delta) * Speed;
        if (seconds <= 0) return;
        for (var i = 0; i < tracks.Count && !IsDestroyed; i++) Advance(i, tracks[i], seconds);
    }

    private FigureTrack Track(int index)
    {
        while (tracks.Count <= index) tracks.Add(new FigureTrack());
        return tracks[index];
    }

    private void Advance(int index, FigureTrack track, float seconds)
    {
        if (track.Animation is not { } animation) return;
        if (track.Moves) PoseChanged();
        track.Blend(seconds);
        if (track.Waiting.Count > 0 && (track.Ended || track.Waited is not null))
            track.Waited = (track.Waited ?? 0) + seconds;
        if (!track.Ended && !Run(index, track, animation, track.Time + seconds)) return;
        if (!track.Waiting.TryPeek(out var next) || !(track.Waited >= next.Delay)) return;
        track.Waiting.Dequeue();
        track.Start(next.Animation, next.Loops);
        PoseChanged();
    }

    /// <summary>
    /// Moves on to a time, through as many ends as lie on the way; false when a listener has started something else.
    /// </summary>
    private bool Run(int index, FigureTrack track, FigureAnimation animation, float time)
    {
        var starts = track.Starts;
        for (; ; time -= animation.Duration, track.NextEvent = 0)
        {
            track.Time = MathF.Min(time, animation.Duration);
            while (starts == track.Starts && track.NextEvent < animation.Events.Count
                && animation.Events[track.NextEvent].Time <= time)
            {
                var name = animation.Events[track.NextEvent++].Name;
                Marked?.Invoke(index, name);
            }
            if (starts != track.Starts || time < animation.Duration) break;
            track.Ended = !track.Loops || animation.Duration <= 0;
            if (track.Waiting.Count > 0) track.Waited ??= time - animation.Duration;
            var ended = track.OnEnd;
            track.OnEnd = null;
            Completed?.Invoke(index, animation.Name);
            ended?.Invoke();
            if (starts != track.Starts || track.Ended) break;
        }
        return starts == track.Starts;
    }
}
