namespace Engine;

/// <summary>
/// Takes the loudspeaker's place in a game without a window, and keeps all that it would have played.
/// </summary>
public sealed class SoundRecorder
{
    private readonly App app;
    private readonly Mixer mixer = new();
    private readonly List<short> mix = [], tunes = [];
    private readonly double began;

    public SoundRecorder(App app)
    {
        this.app = app;
        began = app.Clock.RealNow;
        app.Sounds.WaitsForSamples = true;
        app.Sounds.Mixer = mixer;
        app.LateUpdated += CatchUp;
    }

    public double Seconds => mix.Count / 2.0 / Samples.Rate;

    public Samples Mix => new([.. mix]);

    /// <summary>The music alone, as loud as it is in the mix.</summary>
    public Samples Tunes => new([.. tunes]);

    private void CatchUp()
    {
        var count = 2 * (int)((app.Clock.RealNow - began) * Samples.Rate) - mix.Count;
        if (count <= 0) return;
        var (all, music) = (new float[count], new float[count]);
        mixer.Fill(all, music);
        mix.AddRange(all.Select(Whole));
        tunes.AddRange(music.Select(Whole));

        static short Whole(float sample) => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
    }
}
