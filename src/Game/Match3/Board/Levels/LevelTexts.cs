namespace MatchGame.Common;

/// <summary>The text of every level: from its file, or made on the spot from its recipe. Any thread may ask.</summary>
public sealed class LevelTexts(AssetFiles files)
{
    private const string Recipes = "CandyLevels/recipes.json";

    // A failure is not kept, so that the next level tries again.
    private readonly Lazy<LevelRecipes> recipes =
        new(() => new LevelRecipes(files.ReadText(Recipes)), LazyThreadSafetyMode.PublicationOnly);

    public static string NameOf(int number) => $"CandyLevels/Normal/{number}";

    public string Read(string name)
    {
        // Earlier versions left files for the recipes under generated/; they may be stale or empty.
        if (files.Find(name) is { } file && !file.StartsWith(files.Generated, StringComparison.Ordinal))
            return File.ReadAllText(file);
        return recipes.Value.Levels.FirstOrDefault(recipe => NameOf(recipe.N) == name) is { } found
            ? recipes.Value.Make(found)
            : throw new FileNotFoundException($"There is no level \"{name}\".");
    }
}
