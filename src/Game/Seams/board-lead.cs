namespace MatchGame.Scenes;

public abstract partial class BaseScene : Component;

public sealed partial class MatchGameScene
{
    public bool CanMatchTile(int x, int y) => true;
}
