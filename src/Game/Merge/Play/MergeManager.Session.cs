namespace Merge;

/// <summary>The board on the screen: opened with a floor, hidden and shown again, closed when another floor opens.</summary>
public sealed partial class MergeManager
{
    public bool IsSessionOpen => false;

    public bool IsSessionVisible => false;

    /// <param name="viewport">Where the board stands, seven cells wide and six high.</param>
    public bool OpenShopSession(DRDodOvavFloor floorConfig, Node viewport, IMergeItemOverlayView itemOverlayView,
        [NotNullWhen(true)] out IMergeShopCommands? commands) => (commands = null) is not null;

    /// <summary>Keeps the board for the player's return.</summary>
    public void HideShopSession() { }

    public void CloseShopSession() { }

    public void SetInputEnabled(bool enabled) { }

    /// <summary>No hints while anybody asks for it.</summary>
    public void BeginIdleGuidePause() { }

    public void EndIdleGuidePause() { }

    /// <summary>Asked every second while the board is in sight.</summary>
    public void CheckBubbleExpiration() { }

    /// <summary>The viewport has another size.</summary>
    public bool RefreshVisibleSession() => false;

    public List<RewardItem> SettleCurrentShopItems() => [];

    public bool TryClaimCurrentShopSettlementRewards(List<RewardItem> rewards) => false;
}
