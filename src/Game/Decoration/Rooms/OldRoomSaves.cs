/*
 * Adds missing room entries to the save of a player who is in the lake's chapter, together with
 * the finished tasks that belong to them; a player in a later chapter gets only the dirt entry,
 * followed by a forced save.
 */
namespace LumoGame;

/// <summary>Completes saved games from before the lake's chapter had its cleaning, its swan and its pet.</summary>
internal static class OldRoomSaves
{
    private const int LakeChapter = 19, Lake = 3004;

    private static readonly (int FromGroup, RoomType Type, string Path, int Task)[] Additions =
    [
        (1, RoomType.LakeDirty, SkinTables.None, 20198),
        (2, RoomType.Swan, "Clara/Chapter10/Skeleton/TianE", 20196),
        (3, RoomType.Pet, "Clara/Chapter10/Skeleton/Pet1", 20197),
    ];

    public static void Repair()
    {
        var player = ProxyManager.userProxy;
        var model = player.Model;
        if (model.ChapterID == LakeChapter)
        {
            var skins = player.GetCharacter(Lake).roomSkins;
            // A player in group 2 gets the first two additions. TryAdd keeps an existing entry and
            // then skips its task, so repeated runs change nothing more.
            foreach (var addition in Additions.Where(addition => model.TaskListGroupID >= addition.FromGroup))
                if (skins.TryAdd($"{addition.Type}", addition.Path)) player.AddFinishTask(addition.Task);
        }
        else if (StoryLineManager.IndexOfStoryConfig(model.ChapterID) > StoryLineManager.IndexOfStoryConfig(LakeChapter)
            && player.GetCharacterModelInChapter(LakeChapter, Lake) is { } lake
            && lake.roomSkins.TryAdd($"{RoomType.LakeDirty}", SkinTables.None))
            player.ForceSave();
    }
}
