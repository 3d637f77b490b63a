/*
 * Ties the merge board's page to the DodOvav tab of the hub.
 */
namespace LumoGame;

/// <summary>The merge board's page.</summary>
[NotBuilt]
public sealed class MergeMainDialog : GuiForm, IHubPage
{
    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.DodOvav;

    public static void CloseForMainBottomSwitch() { }
}
