using System.Text.Json;

namespace MatchGame.Common;

/// <summary>A level as its file tells it. The board changes it while it is played.</summary>
public sealed class CandyLevel
{
    public int id, width, height;

    /// <summary>The lesson that goes with the level.</summary>
    public int guideID;

    /// <summary>The cells row by row, from the upper left; none is an empty cell.</summary>
    public List<CandyLevelTile?> tiles = [];

    public List<CurtainData> curtainDatas = [];
    public List<MultiTileObject> bigObjects = [];
    public LevelType levelType;
    public LimitType limitType;

    /// <summary>Moves, or seconds.</summary>
    public int limit;

    public List<CandyGoal> goals = [];

    /// <summary>0 normal, 1 hard, 2 super hard.</summary>
    public int position;

    public List<CandyColor> availableColors = [];

    /// <summary>Counts only when it is as long as the list of colours.</summary>
    public List<float> availableColorsWeighting = [];

    public int collectableChance;
    public bool globalGenerateCollectable = true;
    public bool awardSpecialCandies = true;
    public AwardedSpecialCandyType awardedSpecialCandyType;

    /// <summary>Reads a level file. A name that means nothing is passed over, unless mistakes are looked for.</summary>
    public static CandyLevel Parse(string json, bool isStrict = false)
    {
        try
        {
            return (isStrict
                ? JsonSerializer.Deserialize<CandyLevel>(json, StrictLevelJson.Options)
                : JsonSerializer.Deserialize(json, LevelJson.Default.CandyLevel))
                ?? throw new JsonException("The level is empty.");
        }
        catch (JsonException e) when (e.LineNumber is { } line)
        {
            var text = json.Split('\n')[line].Trim();
            throw new JsonException($"Line {line + 1}, {e.Path}, can't be read: {text}", e);
        }
    }

    public CandyLevel DeepCopy() => Parse(JsonSerializer.Serialize(this, LevelJson.Default.CandyLevel));

    public CollectMovableBlockGoal? GetMovableBlockGoal(MovableBlockType type) =>
        goals.OfType<CollectMovableBlockGoal>().FirstOrDefault(goal => goal.blockType == type);

    public int GetElementNum(ElementType type) => tiles.Count(tile => tile?.elementType == type);
}
