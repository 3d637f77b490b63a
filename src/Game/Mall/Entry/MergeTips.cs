using Merge;

namespace LumoGame;

/// <summary>
/// Floats over the mall's button when gift boxes have piled up, and leads straight to the merge board.
/// </summary>
public sealed class MergeTips : Component
{
    private const int FewestBoxes = 5;

    public Button Bubble = null!;
    public Image Gift = null!;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    /// <summary>The player knows the board, and has something to do there.</summary>
    private static bool IsWorthIt => Mall.IsDodOvavUnlocked()
        && MergeManager.Instance is { GiftBoxCount: >= FewestBoxes, IsMergeNewPlayerGuideCompleted: true }
        && Mall is { Data.PendingStoreOpeningFloorId: 0 } && Mall.TryGetCurrentFloorConfig(out var floor)
        && Mall.GetFloorState(floor) != DodOvavFloorState.CoinLocked && Mall.HasAvailableMergeContent();

    private static bool IsAtHome => UIManager.TryGetMainPageUI(out var hub) && hub.IsHomeBottomPageActive
        && !UIManager.CheckHasUIForm(UIFormType.DodOvavDialog) && !UIManager.CheckHasUIForm(UIFormType.MergeMainDialog);

    public void Refresh()
    {
        Bubble.Node.Active = IsWorthIt && IsAtHome && !DodOvavEntry.AreBoxesArriving;
        if (Bubble.Node.Active) Gift.Sprite = MallArt.GiftBox;
    }

    public void Hide() => Bubble.Node.Active = false;

    protected override void OnCreated() => Bubble.Clicked.Add(DirectMergeEntry.ClickDodOvavMergeTips);
}
