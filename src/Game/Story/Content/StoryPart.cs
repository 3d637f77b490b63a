namespace LumoGame;

/// <summary>The story of one chapter.</summary>
public sealed class StoryPart
{
    public List<StoryScene> scenes = [];

    /// <summary>In the story's order; they must not overlap.</summary>
    public List<StorySkipArea> skipAreaList = [];

    /// <summary>Those who may be shown as the player has dressed them.</summary>
    public List<StoryCharacter> undertakeCharacterList = [];

    public UndertakeTestData? undertakeTestBgData;
    public List<UndertakeTestData> undertakeTestData = [];

    /// <summary>Tells every talk its scene, and where a skip from it would lead.</summary>
    public void InitTalkData()
    {
        var (area, inside) = (0, false);
        foreach (var scene in scenes)
            foreach (var talk in scene?.talks ?? [])
            {
                if (talk is null) throw new FormatException($"scene {scene!.name} 里存在空的talk.");
                var here = new StorySceneAndTalk(scene, talk);
                if (inside && here == skipAreaList[area].end)
                {
                    area++;
                    inside = false;
                }
                else inside |= area < skipAreaList.Count && here == skipAreaList[area].start;
                talk.TheScene = scene;
                talk.Replay = false;
                talk.HasSkipButton = inside;
                talk.SkipTargetSceneAndTalk = inside ? skipAreaList[area].end : default;
            }
    }
}

/// <summary>A place in the story; the default is none.</summary>
public readonly record struct StorySceneAndTalk(StoryScene? scene, StoryTalk? talk);

/// <summary>The talks from one place up to, and without, another.</summary>
public sealed record StorySkipArea(StorySceneAndTalk start, StorySceneAndTalk end);

/// <summary>The look that somebody wears in a preview.</summary>
public sealed record UndertakeTestData(StoryCharacter? character, CharacterModel? characterModel,
    string defaultSkin = "");

/// <summary>What the resources of a story are sorted by.</summary>
[StandsReady]
public static class StoryLabelConstant
{
    public const string
        Background = "Background", DialogCharacter = "DialogCharacter", CloseupCharacter = "CloseupCharacter",
        Message = "Message", DialogUI = "DialogUI", BGM = "BGM", SoundEffect = "SoundEffect", Unknown = "Unknown",
        HighQualityBg = "HighQualityBg", NormalQualityBg = "NormalQualityBg", Particle = "Particle";

    public static IReadOnlyList<string> LabelList { get; } =
    [
        Background, DialogCharacter, CloseupCharacter, Message, DialogUI, BGM, SoundEffect,
        HighQualityBg, NormalQualityBg, Particle, Unknown,
    ];
}
