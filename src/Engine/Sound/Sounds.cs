namespace Engine;

/// <summary>A sound at the moment of its start.</summary>
public readonly record struct Cue(string Name, int Variant, SoundGroup Group, bool IsTune);

/// <summary>
/// Plays sounds by name. Without a loudspeaker the same calls keep the same account of time, in silence.
/// </summary>
public sealed class Sounds(App app)
{
    // A sound that is ready later than this no longer belongs to what one sees.
    private const double TooLate = .25;

    private readonly record struct Playback(PlayingSound Sound, string Name, int Variant, double Ends)
    {
        public bool Loops => double.IsPositiveInfinity(Ends);
    }

    private readonly Dictionary<string, SoundGroup> groups = [];
    private readonly Dictionary<int, Playback> plays = [];
    private readonly HashSet<string> missing = [];
    private int lastId;

    public SoundShelf Shelf { get; } = new(app.Files, app.Cache);

    /// <summary>Set by a host once it has a loudspeaker, which then plays what has been looping in silence.</summary>
    internal Mixer? Mixer
    {
        get;
        set
        {
            field = value;
            if (value is null) return;
            foreach (var play in plays.Values)
                if (play.Loops) Send(value, play);
        }
    }

    /// <summary>A recording has time to wait until a sound is rendered.</summary>
    internal bool WaitsForSamples { get; set; }

    public event Action<Cue>? Started;

    /// <summary>Groups come into being when they are first named.</summary>
    public SoundGroup Group(string name) =>
        groups.TryGetValue(name, out var group) ? group : groups[name] = new SoundGroup(name);

    /// <summary>
    /// Starts a sound and returns its serial id, or 0 when there is none of that name.
    /// The name may end with the number of a variant: "effects/merge:3".
    /// </summary>
    public int Play(string name, string group = "Sound", float volume = 1, bool loop = false, float pitch = 1,
        float fadeIn = 0, int variant = 0)
    {
        if (name.LastIndexOf(':') is var colon and > 0 && int.TryParse(name.AsSpan(colon + 1), out var number))
        {
            name = name[..colon];
            variant = number;
        }
        if (Find(name) is not { } recipe) return 0;
        pitch = Math.Clamp(pitch, .1f, 4);
        var sound = new PlayingSound(Group(group), volume, pitch, loop, recipe.Tune, fadeIn);
        var now = app.Clock.RealNow;
        foreach (var (old, known) in plays)
            if (known.Ends < now) plays.Remove(old);
        var ends = loop ? double.PositiveInfinity : now + recipe.Seconds / pitch;
        var play = plays[++lastId] = new Playback(sound, name, variant, ends);
        if (Mixer is { } mixer) Send(mixer, play);
        Started?.Invoke(new Cue(name, variant, Group(group), recipe.Tune));
        return lastId;
    }

    public void Stop(int id, float fade = 0)
    {
        if (!plays.Remove(id, out var play)) return;
        if (Mixer is { } mixer) mixer.Stop(play.Sound, fade);
    }

    public void StopAll(float fade = 0)
    {
        foreach (var id in plays.Keys.ToArray()) Stop(id, fade);
    }

    public bool Playing(int id) => plays.TryGetValue(id, out var play) && play.Ends > app.Clock.RealNow;

    /// <summary>How many sounds of that name are heard now.</summary>
    public int Count(string name) => plays.Values.Count(play => play.Name == name && play.Ends > app.Clock.RealNow);

    /// <summary>Renders sounds ahead, so that their first play is on time.</summary>
    public void Prepare(IEnumerable<string> names)
    {
        if (Mixer is not null) _ = Shelf.Prepare([.. names.Where(name => Find(name) is not null)]);
    }

    private Recipe? Find(string name)
    {
        try
        {
            return missing.Contains(name) ? null : Shelf.RecipeOf(name);
        }
        catch (Exception e) when (e is FormatException or IOException)
        {
            missing.Add(name);
            app.Log.Write(LogLevel.Error, e.Message);
            return null;
        }
    }

    private void Send(Mixer mixer, Playback play)
    {
        var asked = DateTime.UtcNow;
        var samples = Shelf.Open(play.Name, play.Variant, WaitsForSamples);
        if (WaitsForSamples || samples.IsCompletedSuccessfully) Begin();
        else samples.ContinueWith(_ => Begin(), default, TaskContinuationOptions.OnlyOnRanToCompletion,
            TaskScheduler.Default);

        void Begin()
        {
            if (!play.Loops && (DateTime.UtcNow - asked).TotalSeconds > TooLate) return;
            play.Sound.Samples = samples.Result;
            mixer.Start(play.Sound);
        }
    }
}
