namespace LumoGame;

public sealed partial class StoryUndertake
{
    /// <summary>Its children count in the units of the world.</summary>
    public Node Rooms = null!;

    private readonly Dictionary<string, Node> undertakeBgDic = [];

    /// <summary>Furnishes each room once, as the first scene in it says.</summary>
    public void InitUndertakeBackground(List<StoryScene> scenes, UndertakeTestData? previewLook)
    {
        Rooms.DestroyChildren();
        undertakeBgDic.Clear();
        var preview = StoryConfig.TestModel ? previewLook : null;
        foreach (var scene in scenes.Where(static scene => scene is { IsRoom: true }).DistinctBy(static scene => scene.undertakeBgPrefab))
        {
            if (Make(scene.undertakeBgPrefab, Rooms) is not { } room) continue;
            room.UpdateStorySkins(skin => scene.undertakeBgReplaceSkins.Find(pair => pair.originSkin == skin)?.replaceSkin ?? skin,
                () => scene.undertakeBgAdditionalSkins, preview?.characterModel, preview?.defaultSkin, scene.bgUndertakeChapter);
            (room.Node.LocalPosition, room.Node.Scale) = (scene.backgroundCoordinatePosition, scene.backgroundScale);
            Node.App.Sprites.Prepare(room.Node, Camera.UsualHalfHeight);
            room.Node.Active = false;
            undertakeBgDic[scene.undertakeBgPrefab!] = room.Node;
        }
    }

    /// <summary>Shows the room of that template alone; none hides them all.</summary>
    public void ShowUndertakeBg(string? template)
    {
        foreach (var (name, room) in undertakeBgDic) room.Active = name == template;
    }
}
