namespace LumoGame;

/// <summary>Lets presses on everything under its node count for the world behind too.</summary>
[StandsReady]
public sealed class UIIgnoreRaycase : Component
{
    private List<Graphic> maskableGraphics = [];

    protected override void OnStarted()
    {
        maskableGraphics = Node.FindAll<Graphic>(withHidden: true);
        foreach (var graphic in maskableGraphics) EasyInput.Instance.AddIgnoreUI(graphic.Node);
    }

    protected override void OnDestroyed()
    {
        foreach (var graphic in maskableGraphics) EasyInput.Instance.RemoveIgnoreUI(graphic.Node);
    }
}
