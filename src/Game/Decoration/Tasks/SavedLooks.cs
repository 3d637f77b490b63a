namespace LumoGame;

/// <summary>Looks as the player's record has them, whoever stands on the stage.</summary>
public static class SavedLooks
{
    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>A piece of a bundle may stand for something that is taken off.</summary>
    public static bool IsWorn(DRSkins skin) => SkinTables.Pieces(skin).All(piece =>
        piece.SkinPath == PathIn(piece)
        || skin.IsMultiSkin && Player.GetCharacter(piece.ChapterID).needRemoveExtraSkinList.Contains(piece.SkinPath));

    /// <summary>Saves a look without showing it. Dirt and the like is taken off by it instead.</summary>
    public static void Wear(DRSkins skin)
    {
        var outfit = new Outfit(skin.ChapterID, Player.GetCharacter(skin.ChapterID));
        foreach (var piece in SkinTables.Pieces(skin))
        {
            if (SkinKind.Of(piece).IsRoom) outfit.Look.roomSkins[$"{(RoomType)piece.Type}"] = piece.SkinPath;
            else if (outfit.Extras().Contains(piece.SkinPath)) outfit.Banish(piece.SkinPath);
            else outfit.Wear(SkinKind.Of(piece), piece.SkinPath);
        }
        outfit.Save();
        if (SkinKind.Of(skin).IsRoom && SkinTables.Row(skin.AssistId1) is { } follower) Wear(follower);
    }

    private static string? PathIn(DRSkins slot) => SkinKind.Of(slot).IsRoom
        ? Player.GetCharacter(slot.ChapterID).roomSkins.GetValueOrDefault($"{(RoomType)slot.Type}")
        : Player.GetSkinPath(slot.ChapterID, slot.SceneType, slot.Type);
}
