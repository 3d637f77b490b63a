namespace Engine;

/// <summary>Adds up everything that plays. The sound device asks for samples on a thread of its own.</summary>
public sealed class Mixer
{
    private const float DuckedLevel = 1 / 3f, DuckTime = .15f, ReturnTime = .5f, Ceiling = .7f;

    private readonly Lock padlock = new();
    private readonly List<PlayingSound> playing = [];
    private float tuneLevel = 1;

    public void Start(PlayingSound sound)
    {
        lock (padlock) playing.Add(sound);
    }

    public void Stop(PlayingSound sound, float seconds)
    {
        lock (padlock) sound.Stop(seconds);
    }

    /// <summary>
    /// Writes the next pairs of left and right; a recording may ask for the tunes' share of them as well.
    /// </summary>
    public void Fill(Span<float> mix, Span<float> tunes = default)
    {
        mix.Clear();
        lock (padlock)
        {
            var leads = false;
            foreach (var sound in playing) leads |= sound.Leads;
            var seconds = mix.Length / 2f / Synthesiser.Rate;
            tuneLevel = leads
                ? Math.Max(DuckedLevel, tuneLevel - seconds * (1 - DuckedLevel) / DuckTime)
                : Math.Min(1, tuneLevel + seconds * (1 - DuckedLevel) / ReturnTime);
            foreach (var sound in playing)
                if (sound.Tune) sound.Add(mix, tuneLevel);
            mix[..tunes.Length].CopyTo(tunes);
            foreach (var sound in playing)
                if (!sound.Tune) sound.Add(mix, 1);
            playing.RemoveAll(static sound => sound.Over);
        }
        foreach (ref var sample in mix)
        {
            var over = Math.Abs(sample) - Ceiling;
            if (over > 0) sample = MathF.CopySign(Ceiling + (1 - Ceiling) * MathF.Tanh(over / (1 - Ceiling)), sample);
        }
    }
}
