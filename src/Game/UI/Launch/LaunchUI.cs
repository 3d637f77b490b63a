namespace LumoGame;

/// <summary>The picture behind the launch page.</summary>
public sealed class LaunchUI : MonoSingleton<LaunchUI>
{
    public const string CanvasName = "LaunchCanvas";

    private Node? launchCanvas;

    /// <summary>Shows the picture again, after it has gone with the first scene.</summary>
    public void ShowLanuchBg()
    {
        if (launchCanvas.Alive()) return;
        launchCanvas = GameEntry.Resource.Instantiate(BuiltinResources.Load<Node>("Prefabs/UI/" + CanvasName)!, GameEntry.UI.InstanceRoot);
        launchCanvas.Name = CanvasName;
        launchCanvas.SetFirst();
    }

    public void HideLanuchBg()
    {
        if (launchCanvas.Alive()) launchCanvas.Destroy();
        launchCanvas = null;
    }

    /// <summary>The first scene stands: the picture isn't needed any more.</summary>
    public static void DestroyLaunchCanvas()
    {
        if (GameEntry.UI.InstanceRoot.Child(CanvasName) is { } canvas) canvas.Destroy();
    }
}
