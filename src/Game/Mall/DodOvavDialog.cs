namespace LumoGame;

/// <summary>The mall's page.</summary>
[NotBuilt]
public sealed class DodOvavDialog : GuiForm, IHubPage
{
    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.DodOvav;

    /// <summary>Keeps the street as it is for the player's return.</summary>
    public static void PrepareForMainBottomSwitch() { }

    public void SetDirectMergeEntryInputBlocked(bool blocked) { }
}
