/*
 * Makes a story's dressed rooms ahead of time and then switches between them.
 * InitUndertakeBackground fills undertakeBgDic with one hidden room per template; ShowUndertakeBg
 * only turns those on and off, so it has nothing to show until the dictionary is filled. A scene
 * whose template could not be made leaves no room active.
 */
namespace LumoGame;

public sealed partial class StoryUndertake
{
    /// <summary>Its children count in the units of the world.</summary>
    public Node Rooms = null!;

    public Blur RoomBlur = null!;

    private readonly Dictionary<string, MixAndMatchSkinBaseManager> undertakeBgDic = [];

    /// <summary>Furnishes each room once, as the first scene in it says.</summary>
    public void InitUndertakeBackground(List<StoryScene> scenes, UndertakeTestData? previewLook)
    {
        Rooms.DestroyChildren();
        undertakeBgDic.Clear();
        var preview = StoryConfig.TestModel ? previewLook : null;
        var inRooms = scenes.Where(static scene => scene is { IsRoom: true });
        // The first scene with a template settles the skins, position and scale of its room; what
        // a later scene with the same template says of them is not read.
        foreach (var scene in inRooms.DistinctBy(static scene => scene.undertakeBgPrefab))
        {
            if (Make(scene.undertakeBgPrefab, Rooms) is not { } room) continue;
            room.UpdateStorySkins(
                skin => scene.undertakeBgReplaceSkins.Find(pair => pair.originSkin == skin)?.replaceSkin ?? skin,
                () => scene.undertakeBgAdditionalSkins,
                preview?.characterModel, preview?.defaultSkin, scene.bgUndertakeChapter);
            (room.Node.LocalPosition, room.Node.Scale) = (scene.backgroundCoordinatePosition, scene.backgroundScale);
            Node.App.Sprites.Prepare(room.Node, Camera.UsualHalfHeight);
            room.Node.Active = false;
            // Make gives nothing for a null template, so the key can't be null here.
            undertakeBgDic[scene.undertakeBgPrefab!] = room;
        }
    }

    /// <summary>Shows the scene's room alone and in its light, if it has one.</summary>
    public void ShowUndertakeBg(StoryScene scene)
    {
        RoomBlur.Enabled = scene is { IsRoom: true, blurBackground: true };
        foreach (var (template, room) in undertakeBgDic)
        {
            room.Node.Active = scene.IsRoom && template == scene.undertakeBgPrefab;
            room.Room!.ShineOn(scene.backgroundColor);
        }
    }
}
