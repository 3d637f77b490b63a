/*
 * Checks that names in table columns lead to something that can be shown, and returns one line for
 * each that does not. Errors sends plain columns through Missing, which asks Exists about each
 * name, while people of the mall and films are looked up in two files read before the rules run.
 * Boxed checks the picture that goes with a gift of several things. Named first drops the names
 * that stand for nothing.
 */
using System.Text.Json.Nodes;

namespace Tools;

/// <summary>The names that stand for a piece of clothing, a face, a person or a film instead of a file.</summary>
internal static class PictureRules
{
    private static readonly string[] Boxes =
        ["ui_Pass_baoxiang_lv", "ui_Pass_baoxiang_lan", "ui_Pass_baoxiang_zi", "ui_Pass_baoxiang_hong"];

    public static IEnumerable<string> Errors(DesignData data)
    {
        var mall = data.Json("art/mall/people.json")["people"]!;
        // The films are searched for as text, with both quotes around the name, so that "walk" is
        // not taken as found where only "walk2" exists.
        var baby = data.Files.ReadText("layouts/films/baby.templates");
        return
        [
            .. Missing<DRSkins>(data, row => [row.SkinPath, row.SpriteName, row.SpriteName1, row.SpriteName2]),
            .. Missing<DRTasks>(data, row => [row.TaskListSprite, row.FeedBackIcon]),
            .. Missing<DRDinnerSkin>(data, row => [row.SpriteName]),
            .. Missing<DRSpecialTaskSkin>(data, row => [row.SpriteName]),
            .. Missing<DRSpecialClickTaskSkin>(data, row => [row.SpriteName]),
            .. Missing<DRSpecialTaskSkeleton>(data, row => [row.HomeBg]),
            .. Missing<DRTownCharacter>(data, row => [row.Avator]),
            .. Missing<DRDodOvavNPC>(data, row => [row.LevelTileSkeletonPath]),
            .. data.Wrong<DRDodOvavNPC, string>(row => Named(row.Avatar, row.SkeletonPath)
                .Where(name => mall[Path.GetFileName(name)] is null),
                "there is no person {0}"),
            .. data.Wrong<DRDodOvavNPC, string>(row => Named(row.Image)
                .Where(name => mall[name] is null && !data.HasPicture(name, "town/people/")),
                "there is no person {0}"),
            .. data.Wrong<DRBabyCare, string>(row => Named(row.Loop, row.AnimationInteractive)
                .Where(film => !baby.Contains($"name=\"{film}\"")),
                "there is no film {0}"),
            .. Boxed<DRPassReward>(data, row => row.PassReward, row => row.PassRewardIcon),
            .. Boxed<DRStreakWinReward>(data, row => row.Rewards, row => row.RewardIcon),
            .. Boxed<DRCollectReward>(data, row => row.Reward, row => row.RewardIcon),
            .. Boxed<DRStreakStormScoreReward>(data, row => row.Reward, row => row.RewardIcon),
        ];
    }

    /// <summary>
    /// Drops the texts that mean no value, so an empty column is not reported as a missing picture,
    /// and reports a name used twice in one row once.
    /// </summary>
    private static IEnumerable<string> Named(params string[] names) =>
        names.Where(name => !Rewards.IsNone(name)).Distinct();

    private static IEnumerable<string> Missing<T>(DesignData data, Func<T, string[]> names) where T
        : Framework.DataRow, new() =>
        data.Wrong<T, string>(row => Named(names(row)).Where(name => !Exists(data, name)), "there is no picture {0}");

    /// <summary>Several things in one gift are shown as a box, which needs its picture.</summary>
    private static IEnumerable<string> Boxed<T>(DesignData data, Func<T, string> reward,
        Func<T, string> picture) where T : Framework.DataRow, new() =>
    [
        .. data.Wrong<T>(row => Rewards.Parse(reward(row)).Length > 1 && Rewards.IsNone(picture(row)),
            "several things need the picture of a box"),
        .. data.Wrong<T, string>(row => Named(picture(row)).Except(Boxes), "there is no box {0}"),
    ];

    /// <summary>
    /// Drops what follows a colon, splits at the slashes and takes the first arm that fits, so the
    /// fixed words win over a person, and a person over a plain picture. For a person with a
    /// figure, "someone/none" is accepted as it is, "someone/tones/red" needs the colour group red,
    /// "someone/glad" the face glad, and "someone/coat/blue" the skin coat/blue.
    /// </summary>
    private static bool Exists(DesignData data, string name) => name.Split(':')[0].Split('/') switch
    {
        ["SpriteBig" or "ui_Wall" or "ui_Floor", var room, var part] => data.HasPicture($"{room}/{part}", "story/"),
        ["Skeleton", var animated] => data.Files.Has($"layouts/stage/Skeleton/{animated}.layout"),
        [var person, .. var what] when FigureOf(data, person) is { } figure => what switch
        {
            ["none"] => true,
            ["tones", var group] => figure["colours"]![group] is not null,
            [var mood] => figure["faces"]![mood] is not null,
            _ => figure["skins"]![string.Join('/', what)] is not null,
        },
        _ => data.HasPicture(name, "", "story/"),
    };

    /// <summary>
    /// The cast gives the name of the figure, and that names the file to read. Null, for a person
    /// not in the cast or without a figure, sends Exists on to its plain picture lookup.
    /// </summary>
    private static JsonNode? FigureOf(DesignData data, string person) =>
        data.Json("story/cast.json")[person]?["figure"] is { } figure ? data.Json($"art/figures/{figure}.json") : null;
}
