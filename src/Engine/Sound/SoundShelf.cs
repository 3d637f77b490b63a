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

    /// <summary>A tune takes 50 MB while it is rendered, so they take turns.</summary>
    private readonly Lock turn = new();

    public bool Has(string name) => Find(name) is not null;

    /// <summary>How long it sounds, known without rendering it.</summary>
    public double Seconds(string name) => RecipeOf(name).Seconds;

    /// <summary>The samples of a sound, as soon as they are there. Tunes are not kept in memory.</summary>
    public Task<Samples> Load(string name, int variant = 0)
    {
        var recipe = RecipeOf(name);
        if (recipe.Tune) return Task.Run(() => Make(name, recipe, variant));
        variant = Math.Clamp(variant, 0, recipe.Scale.Length - 1);
        return effects.GetOrAdd((name, variant), _ => Task.Run(() => Make(name, recipe, variant)));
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
                _ = Load(name, variant).ContinueWith(_ => preparing.Release(), TaskScheduler.Default);
            }
        }
    }

    internal Recipe RecipeOf(string name) =>
        recipes.GetOrAdd(name, _ => new Lazy<Recipe>(() => Recipe.Read(ReadText(name), name, shared.Value))).Value;

    private string ReadText(string name) =>
        File.ReadAllText(Find(name) ?? throw new FileNotFoundException($"There is no sound \"{name}\"."));

    private string? Find(string name) => files.Find("sound/" + name) ?? files.Find(name);

    private Samples Make(string name, Recipe recipe, int variant)
    {
        var key = PackedCache.KeyOf(Encoding.UTF8.GetBytes(instruments.Value + ReadText(name)),
            MemoryMarshal.AsBytes<int>([variant, Version]));
        if (cache.Find(key, out var entry))
        {
            var data = new short[entry.Length / sizeof(short)];
            if (cache.Read(entry, MemoryMarshal.AsBytes(data.AsSpan()))) return new Samples(data);
        }
        var samples = recipe.Tune ? RenderInTurn(recipe, variant) : Synthesiser.Render(recipe, variant);
        // Whoever waits for the sound need not wait for the disk.
        Task.Run(() => cache.Write(key, 0, MemoryMarshal.AsBytes(samples.Data.AsSpan())));
        return samples;
    }

    private Samples RenderInTurn(Recipe recipe, int variant)
    {
        lock (turn) return Synthesiser.Render(recipe, variant);
    }
}
