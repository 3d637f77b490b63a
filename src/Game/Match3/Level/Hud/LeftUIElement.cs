namespace MatchGame.UI;

/// <summary>A goal that says in words what is still missing.</summary>
[StandsReady]
public sealed class LeftUIElement : GoalUiElement
{
    private const string TextLeft = "30087";

    protected override string GetAmountText(int amount) =>
        TextLeft.ToLocalizedString().Replace("{number}", $"{amount}");
}
