namespace Engine;

public sealed partial class Node
{
    /// <summary>From a pixel of the picture into the node's own space, through the camera that shows it.</summary>
    public Vector2 FromScreen(Vector2 pixel) => ToLocal(App.DrawList.ViewOf(ActualLayer).ToWorld(pixel));

    /// <summary>The pixel of the picture at which a point of the node's space is seen.</summary>
    public Vector2 ToScreen(Vector2 local) =>
        Vector2.Transform(ToWorld(local), App.DrawList.ViewOf(ActualLayer).ToScreen);
}
