namespace LumoGame;

/// <summary>The mall's page.</summary>
[NotBuilt]
public sealed class DodOvavDialog : GuiForm, IHubPage
{
    public sealed record Data(bool OpenMergeDirectly = false);

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.DodOvav;

    /// <summary>Where the crown of a new store flies.</summary>
    public Vector2 LevelRewardTargetPosition => Node.WorldPosition;

    /// <summary>Keeps the street as it is for the player's return.</summary>
    public static void PrepareForMergeReturn() { }

    public static void PrepareForMainBottomSwitch() { }

    public void SetDirectMergeEntryInputBlocked(bool blocked) { }

    public bool TryOpenMergeEntry() => false;

    /// <summary>Shows the store that makes this product as soon as the dialog above has gone.</summary>
    public bool TryPrepareOrderProductNavigation(int productId) => false;

    public void SetLevelButtonSortingOrder(int sortingOrder) { }

    public void ResetLevelButtonSortingOrder() { }

    public void PlayLevelRewardReceived() { }
}
