namespace LumoGame;

/// <summary>The merge board's page.</summary>
[NotBuilt]
public sealed class MergeMainDialog : GuiForm, IHubPage
{
    /// <param name="SourceFloorView">The floor in the building from which the player comes.</param>
    /// <param name="SourceRect">The button that was tapped; the entrance starts there.</param>
    /// <param name="SourceContentRoot">The building.</param>
    public sealed record Data(DRDodOvavFloor FloorConfig, DodOvavFloor? SourceFloorView, Node? SourceRect, Node? SourceContentRoot);

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.DodOvav;

    public static void CloseForMainBottomSwitch() { }
}
