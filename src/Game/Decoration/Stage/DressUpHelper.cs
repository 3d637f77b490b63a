namespace LumoGame;

/// <summary>Places the characters and the room of the home scene.</summary>
[NotBuilt]
public static class DressUpHelper
{
    private static readonly PerGame<List<MixAndMatchSkinBaseManager?>> characters = new(() => []);
    private static readonly PerGame<PoolPrefabBase?> room = new();
    private static readonly PerGame<MixAndMatchSkinBaseManager?> second = new();

    public static List<MixAndMatchSkinBaseManager?> curCharacters => characters.Value;

    public static PoolPrefabBase? homebg { get => room.Value; set => room.Value = value; }

    public static MixAndMatchSkinBaseManager? undertakeChara { get => second.Value; set => second.Value = value; }

    public static void InitLastChapterFileIndex() { }

    public static void CreateRoomBg() { }

    public static void SpawnCharacter() { }

    /// <summary>The text of a chapter's tasks, or none.</summary>
    public static TextAsset? LoadTaskData(Action? callback, int chapterID) => null;
}
