namespace MatchGame.Core;

/// <summary>A scene with a canvas, and a stack of popups of its own that are no forms.</summary>
public abstract class BaseScene : Component
{
    private const int PanelOrder = 2;
    private const float PanelAlpha = .859375f, FadeTime = .2f;

    private static readonly Color Dark = Color.Parse("#1E084000");

    public Canvas canvas = null!;

    private readonly Stack<Popup> currentPopups = new();
    private readonly Stack<Image> currentPanels = new();

    public Canvas MainCanvas => canvas;

    public bool HasPopShowing() => currentPopups.Count > 0;

    /// <summary>Darkens the scene and shows a popup over it. A name without a template opens nothing.</summary>
    public void OpenPopup<T>(string popupName, Action<T>? onOpened = null) where T : Popup
    {
        if (Node.App.Templates.Get(popupName) is not { } template) return;
        var panel = MakePanel();
        currentPanels.Push(panel);
        panel.FadeTo(PanelAlpha, FadeTime).Ease(Ease.Linear);
        var popup = template.Copy(canvas.Node).Get<T>()!;
        popup.parentScene = this;
        onOpened?.Invoke(popup);
        currentPopups.Push(popup);
    }

    /// <summary>Takes the top popup off the stack, and its darkness off the scene; the popup ends by itself.</summary>
    public void ClosePopup(bool immediately)
    {
        if (!currentPopups.TryPop(out _)) return;
        var panel = currentPanels.Pop();
        panel.KillTweens();
        if (immediately) panel.Node.Destroy();
        else panel.FadeTo(0, FadeTime).Ease(Ease.Linear).OnComplete(panel.Node.Destroy);
    }

    public void CloseCurrentPopup(bool immediately)
    {
        if (currentPopups.TryPeek(out var popup)) popup.Close(immediately);
    }

    public void CloseAllPopup(bool immediately)
    {
        while (HasPopShowing()) CloseCurrentPopup(immediately);
    }

    private Image MakePanel()
    {
        var node = new Node("Panel", canvas.Node);
        node.Fill();
        var own = node.Add<Canvas>();
        own.OwnOrder = true;
        own.Order = canvas.Order + PanelOrder;
        var panel = node.Add<Image>();
        panel.Color = Dark;
        return panel;
    }
}
