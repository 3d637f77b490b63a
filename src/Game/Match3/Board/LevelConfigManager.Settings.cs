/*
 * Starts with an empty configuration and refreshes the level build on creation.
 */
namespace MatchGame.Common;

public sealed partial class LevelConfigManager
{
    private LevelConfigData localConfig = new();

    protected override void OnCreated() => LevelBuild.Refresh(Node.App.Files);
}
