namespace Engine;

/// <summary>
/// Plays a <see cref="Engine.Film"/> on the game's clock, filling its node's rectangle and cut to it; on a node
/// without size, as large as the film is. Time stands still while it is hidden.
/// </summary>
public sealed partial class FilmPlayer : Component
{
    private int rounds, nextEvent, moves;
    private bool wanted;

    /// <summary>The film's name. Another one releases what was loaded.</summary>
    public string Film
    {
        get;
        set
        {
            if (field == value) return;
            Release();
            field = value;
        }
    } = "";

    /// <summary>Unless it is told, it loops if the film does.</summary>
    public bool? Loop { get; set; }

    public bool PlaysWhenShown { get; set; }

    public bool Silent { get; set; }

    /// <summary>It begins to run, also after a pause.</summary>
    public event Action? Began;

    /// <summary>Its end, or that of a round, is reached. The last moment stays.</summary>
    public event Action? Ended;

    public event Action<string>? Marked;

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the film.</summary>
    public float Time { get; private set; }

    /// <summary>Known before it is loaded; 0 for a film that is missing.</summary>
    public float Length => (reel.Alive() ? reel : Engine.Film.Find(Film)) is { } film ? film.Length : 0;

    private bool Loops => Loop ?? reel!.Loops;

    /// <summary>Plays a film from its beginning.</summary>
    public void Play(string film)
    {
        Film = film;
        Stop();
        Play();
    }

    /// <summary>Goes on, as soon as it is prepared; after its end, begins again.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        wanted = true;
        if (!IsPrepared)
        {
            Prepare();
            return;
        }
        if (Time >= Length) Seek(0);
        IsPlaying = true;
        Began?.Invoke();
    }

    public void Pause()
    {
        wanted = false;
        IsPlaying = false;
        moves++;
    }

    /// <summary>Pauses at the first moment.</summary>
    public void Stop()
    {
        Pause();
        Seek(0);
    }

    /// <summary>Jumps to a moment, without the events on the way.</summary>
    public void Seek(float seconds)
    {
        Time = seconds <= 0 ? 0 : MathF.Min(seconds, Length);
        rounds = 0;
        moves++;
        if (!reel.Alive()) return;
        nextEvent = reel.Events.Count(one => one.Time < Time);
        Show();
    }

    /// <summary>Shows one moment as a still.</summary>
    public void ShowStill(float seconds = 0)
    {
        Pause();
        Seek(seconds);
        Prepare();
    }

    protected internal override void OnEnabled()
    {
        if (PlaysWhenShown && Film.Length > 0) Play();
        if (reel.Alive()) Fit();
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying) return;
        Node.App.Pace.Stir();
        var (move, length) = (moves, Length);
        for (var time = Time + Node.App.Clock.Delta; ; time -= length, rounds++, nextEvent = 0)
        {
            Time = MathF.Min(time, length);
            Show();
            while (move == moves && nextEvent < reel!.Events.Count && reel.Events[nextEvent].Time <= Time)
                Mark(reel.Events[nextEvent++].Name);
            if (move != moves || time < length) return;
            wanted = IsPlaying = Loops;
            Ended?.Invoke();
            if (move != moves || !IsPlaying) return;
        }
    }

    protected internal override void OnDestroyed() => Release();

    private void Mark(string name)
    {
        if (!Silent && reel!.HasSound) Node.App.Sounds.Play(Engine.Film.SoundOf(name));
        Marked?.Invoke(name);
    }

    private void Show() => reel!.Show(Time + (reel.Loops ? rounds * reel.Length : 0));
}
