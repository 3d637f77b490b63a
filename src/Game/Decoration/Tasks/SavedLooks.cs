namespace LumoGame;

/// <summary>Looks as the player's record has them, whoever stands on the stage.</summary>
public static class SavedLooks
{
    private const string OwedKey = "OwedLook";

    private static UserProxy Player => ProxyManager.userProxy;

    public static bool IsWorn(int characterId, DRSkins skin) => skin.IsMultiSkin
        ? PartsOf(skin).All(part => part is not null && IsWorn(characterId, part))
        : skin.SkinPath == (IsRoomPart(skin)
            ? Player.GetCharacter(characterId).roomSkins.GetValueOrDefault($"{(RoomType)skin.Type}")
            : Player.GetSkinPath(characterId, skin.SceneType, skin.Type));

    public static void Wear(DRSkins skin)
    {
        if (skin.IsMultiSkin)
        {
            foreach (var part in PartsOf(skin).OfType<DRSkins>()) Wear(part);
        }
        else if (IsRoomPart(skin))
        {
            var room = Player.GetCharacter(skin.ChapterID).roomSkins;
            room[$"{(RoomType)skin.Type}"] = skin.SkinPath;
            Player.SetRoomSkins(skin.ChapterID, room);
            if (GameEntry.DataTable.Row<DRSkins>(skin.AssistId1) is { } follower) Wear(follower);
        }
        else
        {
            foreach (var type in Displaced(skin)) Player.SetSkinPath(skin.ChapterID, skin.SceneType, (int)type, "");
            Player.SetSkinPath(skin.ChapterID, skin.SceneType, skin.Type, skin.SkinPath);
        }
    }

    /// <summary>Notes a look that is paid for but not worn yet; <see cref="Settle"/> puts it on, at the next start at the latest.</summary>
    public static void Owe(DRSkins skin) => GameEntry.Setting.SetInt(OwedKey, skin.Id);

    public static void Settle()
    {
        if (GameEntry.DataTable.Row<DRSkins>(GameEntry.Setting.GetInt(OwedKey)) is not { } owed) return;
        Wear(owed);
        GameEntry.Setting.SetInt(OwedKey, 0);
    }

    private static bool IsRoomPart(DRSkins skin) => skin.SceneType == (int)ChangeSectionType.ChangeSectionTypeRoom;

    private static IEnumerable<DRSkins?> PartsOf(DRSkins bundle) => bundle.MultiSkins.Select(GameEntry.DataTable.Row<DRSkins>);

    private static DressUpType[] Displaced(DRSkins skin) => ((ChangeSectionType)skin.SceneType, (DressUpType)skin.Type) switch
    {
        (not ChangeSectionType.ChangeSectionTypeDressUp, _) => [],
        (_, DressUpType.DressUpTypeDress) => [DressUpType.DressUpTypeShirt, DressUpType.DressUpTypeTrousers],
        (_, DressUpType.DressUpTypeShirt or DressUpType.DressUpTypeTrousers) => [DressUpType.DressUpTypeDress],
        _ => [],
    };
}
