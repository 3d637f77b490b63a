/*
 * Starts the level scene through a Loading node instead of the home screen, reloads it and checks
 * that it is playing under its own scene name.
 */
namespace Game.Tests;

public sealed class LevelSceneTests() : HomeGame("level 17")
{
    [Fact]
    public void A_level_can_be_played_as_a_scene_of_its_own()
    {
        new Node("loader").Add<Loading>();
        Host.Run(.5f);
        var scene = MatchGameScene.Instance;
        scene.ReloadScene();
        Host.Run(3);
        Assert.Equal(("CandyGameScene.scene(Clone)", GameProcedure.Playing), (scene.Name, scene.gameProcedure));
    }
}
