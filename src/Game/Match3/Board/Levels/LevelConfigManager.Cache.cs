using System.Text.Json;

namespace MatchGame.Common;

public sealed partial class LevelConfigManager
{
    private readonly Dictionary<string, int> positions = [];

    /// <summary>The level that was loaded last; the board plays on this very object.</summary>
    public CandyLevel? CatchedCandyLevel { get; private set; }

    /// <summary>What it was before it was played.</summary>
    private CandyLevel? CatchedCandyLevelSourceClone { get; set; }

    private int CatchedCandyLevelId { get; set; }
    private string? CatchedCandyLevelPath { get; set; }

    /// <summary>The level of that number. A missing or wrong file throws, and the level loaded before stays.</summary>
    public CandyLevel LoadCandyLevelConfig(int levelId)
    {
        var path = PathOf(levelId);
        if (CatchedCandyLevel is { } known && (CatchedCandyLevelId, CatchedCandyLevelPath) == (levelId, path)
            && !TestMode)
            return known;
        var loaded = CandyLevel.Parse(texts.Read(path));
        Provide(levelId, loaded);
        return loaded;
    }

    /// <summary>Lets a level stand in for the file of that number, until another one is loaded.</summary>
    public void Provide(int levelId, CandyLevel given)
    {
        CatchedCandyLevel = given;
        CatchedCandyLevelSourceClone = given.DeepCopy();
        CatchedCandyLevelPath = PathOf(levelId);
        CatchedCandyLevelId = levelId;
    }

    /// <summary>How hard the level is: 0, 1 or 2. The level that is being played stays the loaded one.</summary>
    public int GetPosition(int mappingLevel)
    {
        var path = PathOf(mappingLevel);
        if (!positions.TryGetValue(path, out var position) || TestMode)
            positions[path] = position = ReadPosition(texts.Read(path));
        return position;
    }

    private static int ReadPosition(string json)
    {
        using var file = JsonDocument.Parse(json);
        return file.RootElement.TryGetProperty(nameof(CandyLevel.position), out var position) ? position.GetInt32() : 0;
    }

    /// <summary>The text of the level's file.</summary>
    public string GetCandyLevelConfigText(int levelId) => texts.Read(PathOf(levelId));

    /// <summary>Makes the loaded level what its file says, after it has been played.</summary>
    public void CatchReloadClone()
    {
        if (CatchedCandyLevelSourceClone is { } clone) CatchedCandyLevel = clone.DeepCopy();
    }

    /// <summary>Lets the next one who asks have the level read anew.</summary>
    public void ClearCatchedCandyLevel()
    {
        CatchedCandyLevel = CatchedCandyLevelSourceClone = null;
        CatchedCandyLevelId = 0;
        CatchedCandyLevelPath = null;
    }

    /// <summary>The file of a mapped level: players of an experiment have their own where there is one.</summary>
    public string GetRuntimeCandyLevelPath(int mapLevel, out string source)
    {
        var group = ABExperimentManager.Instance.GetLevelStrategyGroup();
        var normal = LevelTexts.NameOf(mapLevel);
        var own = $"CandyLevels/AB/{mapLevel}";
        var hasOwn = group > 0 && Node.App.Files.Has(own);
        source = $"group:{group} {(hasOwn ? "AB" : group > 0 ? "ABMissingFallbackNormal" : "Normal")}";
        return hasOwn ? own : normal;
    }

    private string PathOf(int levelId)
    {
        var last = localConfig.period_level_id > 0 ? localConfig.period_level_id : LevelCircleIndex;
        return GetRuntimeCandyLevelPath(GetMapLevel(levelId, last), out _);
    }
}
