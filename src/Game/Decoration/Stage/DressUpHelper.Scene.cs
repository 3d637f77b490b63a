namespace LumoGame;

public static partial class DressUpHelper
{
    private static readonly PerGame<List<MixAndMatchSkinBaseManager?>> characters = new(() => []);
    private static readonly PerGame<MixAndMatchSkinBaseManager?> room = new(), second = new();
    private static readonly PerGame<int> current = new();

    public static List<MixAndMatchSkinBaseManager?> curCharacters => characters.Value;

    public static MixAndMatchSkinBaseManager? homebg { get => room.Value; set => room.Value = value; }

    public static MixAndMatchSkinBaseManager? undertakeChara { get => second.Value; set => second.Value = value; }

    /// <summary>Whose look is being edited. Naming a guest of the chapter brings her on in the main character's place.</summary>
    public static int CurrentCharacterID { get => current.Value; set => current.Value = value; }

    /// <summary>The person or room of that id in the home scene, guests included. All of them are tagged "Character".</summary>
    public static MixAndMatchSkinBaseManager? FindCharacter(int id) => null;

    public static void CreateRoomBg() { }

    public static MixAndMatchSkinBaseManager? SpawnCharacter() => null;

    public static Vector3 GetCameraPosOffset() => default;

    public static void HideMainCharacter() { }
}
