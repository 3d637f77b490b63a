using System.Text.Json;
using System.Text.Json.Serialization;

namespace MatchGame.UI;

/// <summary>The tool that a lesson hands out and has the player use.</summary>
public enum ShowItemGuide { NotGuide, Lollipop, Bomb, Switch, ColorBomb, MagicWand }

/// <summary>The lesson of the levels that name its id.</summary>
public sealed record GuideData(int id, List<GuideStepData> steps, LevelType type = LevelType.Normal,
    ShowItemGuide showItemGuide = ShowItemGuide.NotGuide)
{
    private const string File = "CandyLevels/guides.json";

    [JsonIgnore]
    public BoosterType? Tool =>
        showItemGuide == ShowItemGuide.NotGuide ? null : Enum.Parse<BoosterType>($"{showItemGuide}");

    public static List<GuideData> Load(AssetFiles files) =>
        JsonSerializer.Deserialize(files.ReadText(File), GuideJson.Default.GuideFile)!.guides;
}

/// <summary>One thing that a lesson says, and what it points at.</summary>
public sealed class GuideStepData
{
    /// <summary>The cells that may be tapped, equal for a single one; 0 is none.</summary>
    public int swapTileIndexA, swapTileIndexB;

    public List<int> highlightTiles = [];

    // What is left bright in the top bar.
    public List<ElementType> elementTypes = [];
    public List<CoverType> coverTypes = [];
    public List<CollectableType> collectableTypes = [];
    public List<SpecialBlockType> specialBlockTypes = [];
    public List<MovableBlockType> movableBlockTypes = [];
    public List<ObstacleType> obstacleTypes = [];
    public List<CandyColor> candyColors = [];
    public bool collectCoinGoal, showMoves;

    /// <summary>The panel's template; a step without one ends the lesson.</summary>
    public string guidePrefab = "";

    public bool showSkipBtn, showContinueBtn, autoClose;

    /// <summary>The text as written, and its key in the dictionary.</summary>
    public string guideTips = "", guideTipsNum = "";

    /// <summary>The numbers of the rules that fill the text's places: names for <see cref="RuleFacts"/>.</summary>
    public string[] facts = [];

    public float waitTime2Next;

    [JsonIgnore]
    public bool WantsTap => swapTileIndexA != 0 && swapTileIndexB != 0;
}

internal sealed record GuideFile(List<GuideData> guides);

[JsonSourceGenerationOptions(IncludeFields = true, UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
[JsonSerializable(typeof(GuideFile))]
internal sealed partial class GuideJson : JsonSerializerContext;
