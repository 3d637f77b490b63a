/*
 * Makes sounds through the shelf of an App and checks them in three ways: known sounds against the
 * measures in figures.json, a written tone for breaks between its samples, and damaged texts for
 * silence with a single line in the log. The last two write their text through a SoundFolder,
 * which also keeps the cache of each test apart.
 */
using System.Text.Json;
using Tools;

namespace Engine.Tests;

public sealed class SynthesiserTests : IDisposable
{
    // Together they use every wave, filter, bus and kind of note.
    private static readonly string[] Spread =
    [
        "effects/Coin", "effects/CandyMatch", "effects/CandyWrap", "effects/Snow", "effects/talk-3", "effects/firework",
        "effects/typing", "effects/volume-1", "effects/truck-in", "effects/sink-away", "effects/BuyPopButton",
        "effects/gate-open", "effects/level-start", "tunes/town",
    ];

    private static readonly string FiguresFile = Path.Combine(AppContext.BaseDirectory, "Sound", "figures.json");

    /// <summary>
    /// Read once for all tests. Each name in Spread needs an entry, or the lookup throws.
    /// </summary>
    private static readonly Dictionary<string, SoundMeasure> Figures =
        JsonSerializer.Deserialize<Dictionary<string, SoundMeasure>>(File.ReadAllText(FiguresFile))!;

    private readonly SoundFolder folder = new();

    [Fact]
    public async Task Sounds_measure_as_they_were_written_to()
    {
        // The cache lies in a new folder, so nothing kept from an earlier run is measured.
        using var app = new App { CacheFile = folder.CacheFile };
        foreach (var name in Spread)
        {
            var measure = SoundMeasure.Of(await app.Sounds.Shelf.Load(name));
            Assert.True(measure.Agrees(Figures[name]), $"{name}: {measure} instead of {Figures[name]}");
        }
    }

    [Fact]
    public async Task A_long_tone_swings_evenly_with_all_its_echoes()
    {
        using var app = folder.Game("length 4000\nvoice a room=.5 echo=.5 chorus=.5\nsine a=50 s=1 r=50\na C4:60");
        // Left and right alternate, so steps of two stay in one channel. Values of 100, 140 and
        // 170 give 170 - 280 + 100 = -10.
        var data = (await app.Sounds.Shelf.Load("made")).Data;
        // At 262 Hz the steps between samples change by at most 46; whatever breaks off makes one that stands out.
        for (var i = 4; i < data.Length; i++) Assert.InRange(data[i] - 2 * data[i - 2] + data[i - 4], -60, 60);
    }

    [Theory]
    [InlineData("voice a like=nobody")]
    [InlineData("voice a\nsine a=fast")]
    [InlineData("voice a\nsine\nnobody C4")]
    [InlineData("voice a\nsine\na H4")]
    [InlineData("voice a\nsine loud=3\na C4")]
    [InlineData("lenght 3")]
    public void A_damaged_sound_is_silent_and_told_in_one_line(string text)
    {
        using var app = folder.Game(text);
        var told = new List<string>();
        app.Log.Written += line => told.Add(line.Text);
        // Both attempts give 0, but only one line may be told, and it must name the sound and the
        // place.
        Assert.Equal(0, app.Sounds.Play("made"));
        Assert.Equal(0, app.Sounds.Play("made"));
        Assert.Contains("made, line", Assert.Single(told));
    }

    public void Dispose() => folder.Dispose();
}
