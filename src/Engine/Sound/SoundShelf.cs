using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Every sound of the game by name. Samples are rendered once, off the main thread, and kept on disk by content.</summary>
public sealed class SoundShelf(AssetFiles files, string cache)
{
    // Raise it when the synthesiser sounds different: what is on disk is then rendered anew.
    private const int Version = 1;

    private readonly Lazy<string> instruments = new(() => files.ReadText("sound/voices.txt"));
    private readonly ConcurrentDictionary<string, Lazy<Recipe>> recipes = new();
    private readonly ConcurrentDictionary<(string, int), Task<Samples>> effects = new();
    private readonly SemaphoreSlim preparing = new(2);

    public bool Has(string name) => Find(name) is not null;

    /// <summary>How long it sounds, known without rendering it.</summary>
    public double Seconds(string name) => RecipeOf(name).Seconds;

    /// <summary>A tune has no end of its own: it is made to be played in a loop.</summary>
    public bool IsTune(string name) => RecipeOf(name).Tune;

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
        recipes.GetOrAdd(name, _ => new Lazy<Recipe>(() => Recipe.Read(instruments.Value, File.ReadAllText(Find(name) ?? throw new FileNotFoundException($"There is no sound \"{name}\".")), name))).Value;

    private string? Find(string name) => files.Find("sound/" + name) ?? files.Find(name);

    private Samples Make(string name, Recipe recipe, int variant)
    {
        var key = SHA256.HashData(Encoding.UTF8.GetBytes($"{Version}|{variant}|{instruments.Value}|{File.ReadAllText(Find(name)!)}"));
        var path = Path.Combine(cache, Convert.ToHexStringLower(key.AsSpan(0, 12)) + ".pcm");
        var expected = 4 * (long)Math.Round(recipe.Seconds * Synthesiser.Rate);
        if (new FileInfo(path) is { Exists: true } file && file.Length == expected) return Read(path);
        var samples = Synthesiser.Render(recipe, variant);
        try
        {
            Directory.CreateDirectory(cache);
            var half = $"{path}.{Environment.CurrentManagedThreadId}";
            using (var stream = File.Create(half)) stream.Write(MemoryMarshal.AsBytes(samples.Data.AsSpan()));
            File.Move(half, path, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Without a cache the sound is rendered again at the next start.
        }
        return samples;
    }

    private static Samples Read(string path)
    {
        using var stream = File.OpenRead(path);
        var data = new short[stream.Length / 2];
        stream.ReadExactly(MemoryMarshal.AsBytes(data.AsSpan()));
        return new Samples(data);
    }
}
