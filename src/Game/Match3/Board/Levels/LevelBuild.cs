using System.Text;

namespace MatchGame.Common;

/// <summary>Makes the files of the levels that exist as recipes only.</summary>
public static class LevelBuild
{
    private const string Recipes = "CandyLevels/recipes.json";

    /// <summary>Makes all of them again if they are stale.</summary>
    public static void Refresh(AssetFiles files)
    {
        // It is written last: while it is there, all are.
        var mark = new GeneratedFile(files, "CandyLevels/made.txt", Recipes);
        if (!mark.IsStale) return;
        var recipes = new LevelRecipes(File.ReadAllText(mark.Source));
        Parallel.ForEach(recipes.Levels, recipe =>
            new GeneratedFile(files, $"CandyLevels/Normal/{recipe.N}.json", Recipes).Write(Encoding.UTF8.GetBytes(recipes.Make(recipe))));
        mark.Write(Encoding.UTF8.GetBytes($"{recipes.Levels.Count} levels"));
    }
}
