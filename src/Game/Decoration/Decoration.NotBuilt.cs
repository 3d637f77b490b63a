namespace LumoGame;

/// <summary>Dresses a character; every character template carries one.</summary>
[NotBuilt]
public class MixAndMatchSkinBaseManager : ActivatablePoolPrefabBase;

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

[NotBuilt]
public sealed class DressUpManager : MonoSingleton<DressUpManager>
{
    public void Init() { }

    public void SwitchChapterOrTaskGroup(bool moveOn, bool storyEndReached) { }
}

[NotBuilt]
public sealed class DecorationManager : MonoSingleton<DecorationManager>
{
    public bool isExitFromLevel;

    /// <summary>Until the album is there, no milestone gives its card packs.</summary>
    public bool IsOffered => false;

    public void Init() { }

    public bool IsDecorationUnLock() => false;

    public void CheckShowPackReward(List<RewardItem>? rewardItems, float delay = 0, Action? callback = null) => callback?.Invoke();
}

public enum CameraViewPortType { CameraViewPortTypeDressUp = 0, CameraViewPortRoom = 8 }

/// <summary>Moves the view of the home scene.</summary>
[NotBuilt]
public sealed class CameraManager : Component
{
    private static readonly PerGame<CameraManager?> instance = new();

    public static CameraManager? Instance => instance.Value.OrNone();

    protected override void OnCreated() => instance.Value = this;

    public void HideCharacterCamera() { }

    public void ChangeViewPortType(CameraViewPortType type, Action? completion = null) => completion?.Invoke();
}
