/*
 * Plays a tune through an app that makes it in pieces, disturbs the cache on the way, and compares
 * the recording sample by sample with a second Mixer that has the whole tune.
 */
namespace Engine.Tests;

public sealed class TuneTests : IDisposable
{
    // Eight seconds, of which no piece holds more than three.
    private const string Tune = "step 499\nvoice a vol=.5 room=.3\nsaw s=.6 r=900\na C4:3 D4:5 G4:2 A4:3 E4:3";

    private readonly SoundFolder folder = new();

    [Theory]
    [InlineData("kept", 1)]
    [InlineData("kept", 1.37f)]
    [InlineData("damaged", 1)]
    [InlineData("deleted", 1)]
    [InlineData("never written", 1)]
    public async Task A_tune_sounds_on_from_its_pieces_as_it_does_in_one(string cache, float pitch)
    {
        // A folder in the place of the cache file keeps that file from being written.
        if (cache == "never written") Directory.CreateDirectory(folder.CacheFile);
        using var host = new HeadlessHost(folder.Game(Tune));
        var whole = await host.App.Sounds.Shelf.Load("made");
        // The notes take 3 + 5 + 2 + 3 + 3 = 16 steps of .499 seconds.
        Assert.Equal(7.984, whole.Seconds, .001);
        var recorder = new SoundRecorder(host.App);
        host.App.Sounds.Play("made", loop: true, pitch: pitch);
        host.Run(1);
        // Writes zeros over the whole file while the game has it open and is playing.
        if (cache == "damaged")
            using (var file = new FileStream(folder.CacheFile, FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
                file.Write(new byte[file.Length]);
        if (cache == "deleted") Assert.True(host.App.Cache.GiveWay());
        // Long enough to pass the end of the tune and loop more than once.
        host.Run(20);

        var mixer = new Mixer();
        mixer.Start(new PlayingSound(new SoundGroup("Sound"), 1, pitch, true, true, 0) { Samples = whole });
        var wanted = new float[recorder.Mix.Data.Length];
        mixer.Fill(wanted);
        Assert.Equal(wanted.Select(static sample => (short)(sample * short.MaxValue)), recorder.Mix.Data);
    }

    public void Dispose() => folder.Dispose();
}
