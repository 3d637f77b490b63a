namespace LumoGame;

/// <summary>
/// Loads the level as a scene of its own. No layout carries it, since levels are played inside the home scene.
/// </summary>
[StandsReady]
public sealed class Loading : Component
{
    protected override void OnStarted() => GameEntry.Scene.LoadScene(AssetUtility.GetSceneAsset("CandyGameScene"));
}
