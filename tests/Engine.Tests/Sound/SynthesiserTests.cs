using System.Text.Json;
using Tools;

namespace Engine.Tests;

public sealed class SynthesiserTests
{
    // Together they use every wave, filter, bus and kind of note.
    private static readonly string[] Spread =
    [
        "effects/Coin", "effects/CandyMatch", "effects/CandyWrap", "effects/Snow", "effects/talk-3", "effects/firework",
        "effects/typing", "effects/volume-1", "effects/truck-in", "effects/sink-away", "effects/BuyPopButton",
        "effects/gate-open", "effects/level-start", "tunes/town",
    ];

    private static readonly Dictionary<string, SoundMeasure> Figures =
        JsonSerializer.Deserialize<Dictionary<string,
            SoundMeasure>>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Sound", "figures.json")))!;

    [Fact]
    public async Task Sounds_measure_as_they_were_written_to()
    {
        using var app = new App { CacheFile = Path.GetTempFileName() };
        foreach (var name in Spread)
        {
            var measure = SoundMeasure.Of(await app.Sounds.Shelf.Load(name));
            Assert.True(measure.Agrees(Figures[name]), $"{name}: {measure} instead of {Figures[name]}");
        }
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
        var folder = Directory.CreateTempSubdirectory("sound").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "sound"));
        File.WriteAllText(Path.Combine(folder, "sound", "voices.txt"), "");
        File.WriteAllText(Path.Combine(folder, "sound", "broken.txt"), text);
        using var app = new App { Files = new AssetFiles(folder) };
        var told = new List<string>();
        app.Log.Written += line => told.Add(line.Text);
        Assert.Equal(0, app.Sounds.Play("broken"));
        Assert.Equal(0, app.Sounds.Play("broken"));
        Assert.Contains("broken, line", Assert.Single(told));
        Directory.Delete(folder, true);
    }
}
