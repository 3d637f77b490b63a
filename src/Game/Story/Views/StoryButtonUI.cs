/*
 * Shows a talk's button and runs the given action once the button has faded out after a press.
 * Hide fades it without running the action.
 */
namespace LumoGame;

/// <summary>The button that ends a talk without words.</summary>
public sealed class StoryButtonUI : StoryUI
{
    private const float FadeSeconds = .2f;

    public Button button = null!;
    public Label text = null!;

    /// <summary>None while it can't be pressed.</summary>
    private Action? clickAction;

    public void Show(StoryButton storyButton, Action clickAction)
    {
        this.clickAction = clickAction;
        text.Text = storyButton.ButtonLocalizationText;
        text.FontSize = storyButton.buttonTextSize;
        button.Node.Width = storyButton.buttonWidth;
        button.Node.AnchoredPosition = button.Node.AnchoredPosition with { Y = storyButton.buttonOffsetY };
        Node.Appear(FadeSeconds).Ease(Ease.InOutCubic);
    }

    /// <summary>
    /// The action is read as an argument before FadeOut empties the field, so it survives until the
    /// fade ends.
    /// </summary>
    public void HandleClick() => FadeOut(clickAction);

    /// <summary>Its talk has ended in another way.</summary>
    public void Hide() => FadeOut(null);

    protected override void OnCreated() => button.Clicked.Add(HandleClick);

    private void FadeOut(Action? then)
    {
        // An empty field means that the button is already going: a second press or a late Hide
        // does nothing, and the action runs at most once for each Show.
        if (clickAction is null) return;
        clickAction = null;
        Node.Vanish(FadeSeconds).Ease(Ease.InOutCubic).OnComplete(() => then?.Invoke());
    }
}
