/*
 * Checks the mixing of sounds and the account the app keeps of them. The tests with a bare Mixer
 * feed it constant or counted samples, so that the output shows the volume or the place directly.
 * A mixer keeps its place between fills, so each call of After goes on from the one before. The
 * others run a headless host and look at the ids from Play or at what a SoundRecorder has
 * gathered.
 */
namespace Engine.Tests;

public sealed class MixerTests
{
    private const int Rate = Samples.Rate;

    private readonly Mixer mixer = new();
    private readonly SoundGroup group = new("Sound");

    private PlayingSound Start(float level, double seconds, bool loop = false, bool tune = false, float pitch = 1,
        float fadeIn = 0)
    {
        // Two equal values for each moment, left and right, so whatever differs from the level in
        // the output comes from the mixer.
        var samples = new Samples([.. Enumerable.Repeat((short)(level * short.MaxValue), (int)(seconds * Rate) * 2)]);
        var sound = new PlayingSound(group, 1, pitch, loop, tune, fadeIn) { Samples = samples };
        mixer.Start(sound);
        return sound;
    }

    /// <summary>The last left sample after that time, mixed in parts as a device asks for them.</summary>
    private float After(double seconds)
    {
        // A hundredth of a second in pairs of left and right; After(.1) fills it ten times and
        // returns the left value of the last pair.
        var part = new float[2 * Rate / 100];
        for (var i = 0; i < Math.Round(seconds * 100); i++) mixer.Fill(part);
        return part[^2];
    }

    [Fact]
    public void Sounds_add_up_and_bend_before_they_clip()
    {
        Start(.3f, 1);
        Start(.3f, 1, pitch: 2);
        Assert.Equal(.6, After(.1), 2);
        // The plain sum would be 1.5. By .7 seconds this sound has ended, and so has the one at
        // double pitch, which lasts half as long; .3 remains.
        Start(.9f, .2);
        Assert.InRange(After(.1), .9f, 1);
        Assert.Equal(.3, After(.5), 2);
        Assert.Equal(0, After(.5), 2);
    }

    [Fact]
    public void Loops_go_on_until_they_are_stopped_with_their_fade()
    {
        // Half a second into the fade of one second the level is half of .5. The sound itself
        // lasts .1, so it has looped by then.
        var sound = Start(.5f, .1, loop: true, fadeIn: 1);
        Assert.Equal(.25, After(.5), 2);
        Assert.Equal(.5, After(1), 2);
        mixer.Stop(sound, 1);
        Assert.Equal(.25, After(.5), 2);
        After(.6);
        Assert.True(sound.Over);
    }

    [Fact]
    public void What_is_late_is_silent_and_then_goes_on_where_it_was()
    {
        var late = new LateSamples();
        var part = new float[200];
        mixer.Start(new PlayingSound(group, 1, 1, true, false, 0) { Samples = late });
        // A fill takes 100 moments, and part[100] is the left value of the 50th. The fill that
        // finds nothing is silent and does not move the place, so the third starts at 100, not at
        // 200.
        foreach (var (there, first) in ((bool, int)[])[(true, 0), (false, 0), (true, 100), (true, 200)])
        {
            late.There = there;
            mixer.Fill(part);
            Assert.Equal(there ? first + 50 : 0, part[100] * short.MaxValue, .1);
        }
    }

    /// <summary>Each sample is its own number.</summary>
    private sealed class LateSamples : ISamples
    {
        public bool There { get; set; }

        public int Length => 10000;

        public bool Read(int from, Span<short> into)
        {
            // Both channels get the number of their moment. The numbers are written even when the
            // answer is no, so a mixer that used them regardless would be caught.
            for (var i = 0; i < into.Length; i++) into[i] = (short)(from + i / 2);
            return There;
        }
    }

    [Fact]
    public void Tunes_step_back_while_a_long_sound_plays()
    {
        var tunes = new SoundGroup("Music");
        var tune = new Samples([.. Enumerable.Repeat((short)16384, 2 * Rate)]);
        mixer.Start(new PlayingSound(tunes, 1, 1, true, true, 0) { Samples = tune });
        Assert.Equal(.5, After(.2), 2);
        // Silent itself, so the output is the tune alone, lowered to a third. It ends at 2.2
        // seconds, and by 2.8 the tune is back at its level.
        Start(0, 2);
        Assert.Equal(.5 / 3, After(.2), 2);
        Assert.Equal(.5, After(2.4), 2);
        tunes.Muted = true;
        Assert.Equal(0, After(.1), 2);
    }

    [Fact]
    public void A_recording_holds_what_was_played_at_its_time_unless_it_was_muted()
    {
        using var host = new HeadlessHost();
        var (sounds, recorder) = (host.App.Sounds, new SoundRecorder(host.App));
        // The muted sound starts at 0 and the other at .5, so the first sample that is not zero
        // must lie at .5. Its index is halved because left and right alternate.
        foreach (var muted in (bool[])[true, false])
        {
            sounds.Group("Sound").Muted = muted;
            sounds.Play("effects/Button");
            host.Run(.5f);
        }
        Assert.Equal(.5, Array.FindIndex(recorder.Mix.Data, sample => sample != 0) / 2.0 / Samples.Rate,
            tolerance: .002);
        Assert.DoesNotContain(recorder.Tunes.Data, sample => sample != 0);
    }

    [Fact]
    public void A_silent_game_keeps_the_same_account_of_what_plays()
    {
        using var host = new HeadlessHost();
        var sounds = host.App.Sounds;
        // Nothing listens here, yet the sound ends in its time. An unknown name gives 0, and a
        // stopped tune counts as over at once, even while it has a fade.
        var id = sounds.Play("effects/Button");
        Assert.True(sounds.Playing(id));
        Assert.Equal(1, sounds.Count("effects/Button"));
        host.Run(.2f);
        Assert.False(sounds.Playing(id));
        Assert.Equal(0, sounds.Play("effects/nothing"));
        var tune = sounds.Play("tunes/home", "Music", loop: true);
        host.Run(1);
        Assert.True(sounds.Playing(tune));
        sounds.Stop(tune, 1);
        Assert.False(sounds.Playing(tune));
    }

    [Fact]
    public void A_loudspeaker_that_comes_late_plays_what_still_loops()
    {
        using var host = new HeadlessHost();
        var sounds = host.App.Sounds;
        // Starts a second before the recorder is there, which must still pick it up.
        var loop = sounds.Play("effects/Button", loop: true);
        host.Run(1);
        var recorder = new SoundRecorder(host.App);
        host.Run(.5f);
        Assert.Contains(recorder.Mix.Data, static sample => sample != 0);
        sounds.Stop(loop);
        host.Run(.5f);
        Assert.Equal(0, recorder.Mix.Data[^1]);
    }
}
