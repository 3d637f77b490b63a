using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// Every sound of the game by name. Samples are rendered once, off the main thread, and kept between runs.
/// </summary>
public sealed class SoundShelf(AssetFiles files, PackedCache cache)
{
    // Raise it when the synthesiser sounds different: what is on disk is then rendered anew.
    private const int Version = 1;

    private readonly Lazy<string> instruments = new(() => files.ReadText("sound/voices.txt"));
    private readonly Lazy<Recipe> shared = new(() => Recipe.Read(files.ReadText("sound/voices.txt"), "voices"));
    private readonly ConcurrentDictionary<string, Lazy<Recipe>> recipes = new();
    private readonly ConcurrentDictionary<(string, int), Task<Samples>> effects = new();
    private readonly SemaphoreSlim preparing = new(2);
    private readonly TuneShelf tunes = new(cache);

    public bool Has(string name) => Find(name) is not null;

    /// <summary>How long it sounds, known without rendering it.</summary>
    public double Seconds(string name) => RecipeOf(name).Seconds;

    /// <summary>All samples of a sound, as soon as they are there. Those of tunes are not kept in memory.</summary>
    public Task<Samples> Load(string name, int variant = 0)
    {
        var recipe = RecipeOf(name);
        variant = Math.Clamp(variant, 0, recipe.Scale.Length - 1);
        return recipe.Tune
            ? Task.Run(() => tunes.Load(TuneOf(name, variant)))
            : effects.GetOrAdd((name, variant), _ => Task.Run(() => Make(name, recipe, variant)));
    }

    /// <summary>A sound to be played, as soon as its beginning is there; a recording waits for the rest.</summary>
    internal async Task<ISamples> Open(string name, int variant, bool waits)
    {
        if (!RecipeOf(name).Tune) return await Load(name, variant).ConfigureAwait(false);
        return await Task.Run(() => new TuneStream(tunes, TuneOf(name, variant), waits)).ConfigureAwait(false);
    }

    /// <summary>Renders sounds ahead, so that their first play is on time.</summary>
    public async Task Prepare(IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            var recipe = RecipeOf(name);
            for (var variant = 0; variant < recipe.Scale.Length; variant++)
            {
                await preparing.WaitAsync().ConfigureAwait(false);
                _ = Open(name, variant, waits: false).ContinueWith(_ => preparing.Release(), TaskScheduler.Default);
            }
        }
    }

    internal Recipe RecipeOf(string name) =>
        recipes.GetOrAdd(name, _ => new Lazy<Recipe>(() => Recipe.Read(ReadText(name), name, shared.Value))).Value;

    private string ReadText(string name) =>
        File.ReadAllText(Find(name) ?? throw new FileNotFoundException($"There is no sound \"{name}\"."));

    private string? Find(string name) => files.Find("sound/" + name) ?? files.Find(name);

    private Tune TuneOf(string name, int variant) =>
        new(RecipeOf(name), variant, KeyOf(name, [variant, Version, Tune.LongestPiece]));

    private UInt128 KeyOf(string name, ReadOnlySpan<int> settings) =>
        PackedCache.KeyOf(Encoding.UTF8.GetBytes(instruments.Value + ReadText(name)),
            MemoryMarshal.AsBytes(settings));

    private Samples Make(string name, Recipe recipe, int variant)
    {
        var key = KeyOf(name, [variant, Version]);
        if (cache.Find(key, out var entry))
        {
            var data = new short[entry.Length / sizeof(short)];
            if (cache.Read(entry, MemoryMarshal.AsBytes(data.AsSpan()))) return new Samples(data);
        }
        using var sound = new Synthesiser(recipe, variant);
        var samples = sound.ToSamples();
        // Whoever waits for the sound need not wait for the disk.
        Task.Run(() => cache.Write(key, 0, MemoryMarshal.AsBytes(samples.Data.AsSpan())));
        return samples;
    }
}
