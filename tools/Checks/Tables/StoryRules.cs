/*
 * Holds the story's tables against each other: tasks against the looks they offer, chapters
 * against their JSON files, characters and the chapter directory against the rows they name.
 * Errors reads the chapters' JSON first, tallies the tasks used and the looks offered, and then
 * runs its rules, which turn offending rows into messages. The helpers below decide which ids
 * count as a look on offer, a chapter's task or a default look, so a change in Choices moves
 * several rules at once.
 */
using System.Text.Json.Nodes;

namespace Tools;

/// <summary>Chapters, their tasks and the looks they offer.</summary>
internal static class StoryRules
{
    /// <summary>
    /// Values of DRTasks.TaskType. Only the normal type must offer exactly three looks; for the
    /// other four Choices returns nothing, so the rules on looks pass them by.
    /// </summary>
    private const int TaskTypeNormal = 0, TaskTypeDinner = 3, TaskTypePumpkin = 7, TaskTypeSpecialTask = 8,
        TaskTypeSpecialClickTask = 9;
    /// <summary>
    /// These belong to different columns: SceneTypeRoom is compared with a look's SceneType, Dust
    /// and Pet with its Type, and LastChapterWithoutTown with the chapter ids in a StoryLine.
    /// </summary>
    private const int SceneTypeRoom = 2, Dust = 0, Pet = 33, LastChapterWithoutTown = 15;

    // Code treats these specially.
    private static readonly int[] ChaptersNeverUsed = [19, 46, 77], TasksNeverUsed = [20196, 20197, 20198];
    /// <summary>
    /// The second argument of Range is a count, so this spans 1003 to 1011.
    /// </summary>
    private static readonly int[] CharactersNeverUsed = [2, 9, 14, .. Enumerable.Range(1003, 9), 3002, 3004];

    public static IEnumerable<string> Errors(DesignData data)
    {
        // The row itself is the key, not its Id, so that the rules on DRStoryTaskDB can write
        // chapters[row]. The JSON is read here, before any rule runs.
        var chapters = data.Rows<DRStoryTaskDB>()
            .ToDictionary(row => row, row => data.Json($"DataTables/{row.ChapterFilePath}"));
        // Stays a list because repeats matter: a task id found here more than once is what the
        // rule about two chapters reports.
        var used = chapters.Values.SelectMany(TasksOf).ToList();
        // Counts how many times a look is on offer over all tasks. The rule below indexes
        // offered[id] without a test, which works because its ids come from the same Choices; take
        // them from elsewhere and a missing key throws.
        var offered = data.Rows<DRTasks>().SelectMany(Choices).CountBy(id => id).ToDictionary();
        // The spreads run the rules at once and in this order, so a StoryLine part that int.Parse
        // rejects throws out of Errors and leaves no partial list. The rule on low chapters drops
        // the leading ids up to 15 and then looks for another: of 14-15-16-12 it keeps 16 and 12,
        // and the 12 is reported.
        return
        [
            .. data.Wrong<DRTasks, int>(row => Choices(row).Where(id => !data.Has<DRSkins>(id)),
                "there is no look {0}"),
            .. data.Wrong<DRTasks>(row => row.TaskType == TaskTypeNormal && !MixesDress(row)
                && Choices(row).Length != 3,
                "a task offers three looks"),
            .. data.Wrong<DRTasks>(row => Choices(row).Select(data.Rows<DRSkins>().Find).OfType<DRSkins>()
                .DistinctBy(skin => (skin.SceneType, skin.Type)).Count() > 1,
                "its looks belong to different slots"),
            .. data.Wrong<DRTasks, int>(row => Choices(row).Where(id => offered[id] > 1),
                "look {0} is offered more than once"),
            .. data.Wrong<DRTasks, int>(row => Special(data, row), "there is no choice {0}"),
            .. data.Wrong<DRTasks>(row => row.UnlockCost > row.UnlockCost1 || row.UnlockCost1 > row.UnlockCost2
                || row.UnlockCost2 > row.UnlockCost3,
                "its prices don't rise"),
            .. data.Wrong<DRTasks>(row => TasksNeverUsed.Contains(row.Id), "the number has a meaning of its own"),
            .. data.Wrong<DRTasks>(row => !data.HasPicture(row.SpriteName, ""), "SpriteName leads to no picture"),
            .. data.Wrong<DRTasks>(row => row.TaskSound > 0 && !data.Has<DRSound>(row.TaskSound),
                "there is no such sound"),
            .. data.Wrong<DRSkins, int>(row => row.IsMultiSkin
                ? row.MultiSkins.Where(id => !data.Has<DRSkins>(id))
                : [], "there is no look {0}"),
            .. data.Wrong<DRSkins>(row => row.Id == 2020, "the number has a meaning of its own"),
            .. data.Wrong<DRSkins>(row => row.IsMultiSkin && Skins(data, row.MultiSkins)
                .FirstOrDefault()?.SkinPath != row.SkinPath,
                "a bundle begins with its garment"),
            .. data.Wrong<DRCharacters>(row => CharactersNeverUsed.Contains(row.Id),
                "the number has a meaning of its own"),
            .. data.Wrong<DRStoryTaskDB>(row => !BeginsWithWholeRoom(data, Skins(data, Looks(chapters[row]))),
                "its looks list the room first, with every part"),
            .. data.Wrong<DRStoryLine>(row => row.StoryLine.Split('-').Select(int.Parse)
                .SkipWhile(id => id <= LastChapterWithoutTown)
                .Any(id => id <= LastChapterWithoutTown),
                "a low chapter after a high one shuts the town again"),
            .. data.Wrong<DRSkins>(row => !data.Has<DRCharacters>(row.ChapterID), "it belongs to nobody"),
            .. data.Wrong<DRStoryTaskDB>(row => ChaptersNeverUsed.Contains(row.Id),
                "the number has a meaning of its own"),
            .. data.Wrong<DRStoryTaskDB>(row => !(bool)chapters[row]["isToBeContinue"]!
                && !data.Has<DRCharacterDirSys>(row.Id), "the directory lacks it"),
            .. data.Wrong<DRStoryTaskDB>(row => row.StoryAssetsPath != "-1.0" && !data.Files.Has(row.StoryAssetsPath)
                && !data.Files.Has(row.StoryAssetsPath.ToLowerInvariant()),
                "its story is missing"),
            .. data.Wrong<DRStoryTaskDB, int>(row => TasksOf(chapters[row]).Where(id => !data.Has<DRTasks>(id)),
                "there is no task {0}"),
            .. data.Wrong<DRStoryTaskDB, int>(row => Looks(chapters[row]).Where(id => !data.Has<DRSkins>(id)),
                "there is no look {0}"),
            .. data.Wrong<DRStoryTaskDB, string>(row =>
                People.Where(who => (int)(chapters[row][who] ?? 0) is var id and > 0
                && !data.Has<DRCharacters>(id)),
                "{0} is nobody"),
            .. data.Wrong<DRTasks>(row => used.Count(id => id == row.Id) > 1, "it stands in two chapters"),
            .. data.Wrong<DRStoryLine, string>(row => row.StoryLine.Split('-')
                .Where(id => !data.Has<DRStoryTaskDB>(int.Parse(id))),
                "there is no chapter {0}"),
            .. data.Wrong<DRCharacterDirSys>(row => !data.Has<DRCharacters>(row.CharacterID), "it belongs to nobody"),
            .. data.Wrong<DRCharacterDirSys>(row => !data.HasView(row.ChapterIcon), "ChapterIcon leads to no picture"),
            .. data.Wrong<DRCharacters>(row => row.PrefabID > 0
                && data.Rows<DRCharacters>()
                    .First(other => other.PrefabID == row.PrefabID).PrefabPath != row.PrefabPath,
                "PrefabID is that of another template"),
        ];
    }

    /// <summary>
    /// Properties of a chapter's JSON that hold a character id. A property that is absent reads as
    /// 0, and 0 or less means nobody, so only positive ids are looked up.
    /// </summary>
    private static readonly string[] People =
        ["characterID", "secondCharacterID", "underTakeCharacterID", "roomBgCharacterID"];

    /// <summary>
    /// Expects sections, list and taskId to be present; a missing one throws instead of becoming a
    /// message.
    /// </summary>
    private static IEnumerable<int> TasksOf(JsonNode chapter) =>
        from section in chapter["sections"]!.AsArray()
        from task in section!["list"]!.AsArray()
        select (int)task!["taskId"]!;

    /// <summary>
    /// Keeps the order of the file, on which BeginsWithWholeRoom depends.
    /// </summary>
    private static IEnumerable<int> Looks(JsonNode chapter) => chapter["defaultSkin"]!.AsArray().Select(id => (int)id!);

    /// <summary>Such a task names the first and the last of all mixtures of cut, dye and fabric.</summary>
    private static bool MixesDress(DRTasks row) => row is { SceneType: 0, Type: >= 29 and <= 31 };

    /// <summary>
    /// A 0 in SkinsArr is an empty place: 501, 502, 0 gives two looks, and a normal task is then
    /// reported for not offering three.
    /// </summary>
    private static int[] Choices(DRTasks row) =>
        row.TaskType is TaskTypeDinner or TaskTypePumpkin or TaskTypeSpecialTask or TaskTypeSpecialClickTask
            || MixesDress(row)
            ? []
            : [.. row.SkinsArr.Where(id => id != 0)];

    /// <summary>
    /// For these two types SkinsArr points into tables of their own instead of DRSkins. Zeros are
    /// not filtered out as in Choices, so a 0 needs a row like any other id.
    /// </summary>
    private static IEnumerable<int> Special(DesignData data, DRTasks row) => row.TaskType switch
    {
        TaskTypeSpecialTask => row.SkinsArr.Where(id => !data.Has<DRSpecialTaskSkin>(id)),
        TaskTypeSpecialClickTask => row.SkinsArr.Where(id => !data.Has<DRSpecialClickTaskSkin>(id)),
        _ => [],
    };

    /// <summary>
    /// Keeps the order of the ids and drops those without a row; rules of their own report such
    /// ids.
    /// </summary>
    private static DRSkins[] Skins(DesignData data, IEnumerable<int> ids) =>
        [.. ids.Select(data.Rows<DRSkins>().Find).OfType<DRSkins>()];

    /// <summary>
    /// A look's ChapterID is the id of its owner in DRCharacters, and here it tells one room from
    /// another. Suppose room 5 has looks of the types 1, 2 and 3: a list with 1 and 2 of room 5,
    /// then a look of another owner, then 3 of room 5 fails, because counting stops at the
    /// stranger.
    /// </summary>
    private static bool BeginsWithWholeRoom(DesignData data, DRSkins[] looks)
    {
        // The first look of a room decides which room is meant; a chapter without one has nothing
        // to prove.
        if (looks.FirstOrDefault(skin => skin.SceneType == SceneTypeRoom) is not { } room) return true;
        // Taken from the very start of the list, so a stranger in first place leaves only Dust and
        // Pet, the two types that may be left out.
        var listed = looks.TakeWhile(skin => skin.ChapterID == room.ChapterID).Select(skin => skin.Type)
            .Concat([Dust, Pet]).ToHashSet();
        // Compares types, not ids: one listed look of a type covers all looks of that type in the
        // room.
        return data.Rows<DRSkins>().All(skin => skin.ChapterID != room.ChapterID || listed.Contains(skin.Type));
    }
}
