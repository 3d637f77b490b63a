namespace LumoGame;

/// <summary>The picture behind the launch page.</summary>
public sealed class LaunchUI : MonoSingleton<LaunchUI>
{
    private const float FadeTime = .35f;
    private const int InFront = 45000;

    private Node? launchCanvas;

    /// <summary>Shows the picture again, after it has gone with the first scene.</summary>
    public void ShowLanuchBg()
    {
        if (launchCanvas.Alive()) return;
        var template = AssetUtility.GetUIPrefab("LaunchCanvas");
        if (!Node.App.Templates.IsSound(template))
        {
            LoadFailures.Tell(ShowLanuchBg);
            return;
        }
        launchCanvas = Node.App.Templates.Make(template, GameEntry.UI.InstanceRoot);
        launchCanvas.SetFirst();
    }

    public void HideLanuchBg()
    {
        if (launchCanvas.Alive()) launchCanvas.Destroy();
        launchCanvas = null;
    }

    /// <summary>Melts away over a first scene that has come without a cover.</summary>
    public void FadeLaunchBg()
    {
        if (!launchCanvas.Alive()) return;
        var (canvas, group) = (launchCanvas.GetOrAdd<Canvas>(), launchCanvas.GetOrAdd<CanvasGroup>());
        canvas.OwnOrder = true;
        canvas.Order = InFront;
        canvas.TakesTaps = false;
        Motion.To(() => group.Alpha, alpha => group.Alpha = alpha, 0, FadeTime).OwnedBy(launchCanvas)
            .OnComplete(launchCanvas.Destroy);
        launchCanvas = null;
    }
}
