namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    public GameUi gameUi = null!;
    public MatchGameTopCanvas topBarUI = null!;

    /// <summary>Where a point of the board is seen, in the space of a node of the interface.</summary>
    public Vector2 BoardToInterface(Vector2 world, Node space) =>
        space.ToLocal(uiCamera.ScreenToWorld(mainCamera.WorldToScreen(world)));

    /// <summary>The point of the board that is seen behind a point of the interface's world.</summary>
    public Vector2 InterfaceToBoard(Vector2 world) => mainCamera.ScreenToWorld(uiCamera.WorldToScreen(world));
}
