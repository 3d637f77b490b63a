namespace LumoGame;

/// <summary>The button that ends a talk without words.</summary>
public sealed class StoryButtonUI : StoryUI
{
    private const float FadeSeconds = .2f;

    public Button button = null!;
    public Label text = null!;

    /// <summary>None while it can't be pressed.</summary>
    private Action? clickAction;

    private Tween? fade;

    private CanvasGroup Group => Node.GetOrAdd<CanvasGroup>();

    public void Show(StoryButton storyButton, Action clickAction)
    {
        this.clickAction = clickAction;
        (text.Text, text.FontSize) = (storyButton.ButtonLocalizationText, storyButton.buttonTextSize);
        button.Node.Width = storyButton.buttonWidth;
        button.Node.AnchoredPosition = button.Node.AnchoredPosition with { Y = storyButton.buttonOffsetY };
        (Node.Active, Group.Alpha) = (true, 0);
        FadeTo(1);
    }

    public void HandleClick() => FadeOut(clickAction);

    /// <summary>Its talk has ended in another way.</summary>
    public void Hide() => FadeOut(null);

    protected override void OnCreated() => button.Clicked.Add(HandleClick);

    private void FadeOut(Action? then)
    {
        if (clickAction is null) return;
        clickAction = null;
        FadeTo(0).OnComplete(() =>
        {
            Node.Active = false;
            then?.Invoke();
        });
    }

    private Tween FadeTo(float alpha)
    {
        fade?.Kill();
        return fade = Group.FadeTo(alpha, FadeSeconds).Ease(Ease.InOutCubic);
    }
}
