/*
 * Turns the mall's state into a numbered disc, a bare dot or nothing. Refresh reads everything
 * anew, on enabling and when DodOvavEntry asks, so no count is kept here.
 */
using Merge;

namespace LumoGame;

/// <summary>
/// How many gift boxes wait for the floor that is being built; else a dot for anything in the mall that can be
/// fetched.
/// </summary>
public sealed class MallBadge : Component
{
    private const float DotSize = 18, DigitSize = 20, NumberSize = 26;

    public Image Disc = null!;
    public Label Number = null!;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static bool IsBuilding =>
        !Mall.HasCompletedAllReleasedFloors() && Mall.TryGetCurrentFloorConfig(out var floor)
        && Mall.GetFloorState(floor) != DodOvavFloorState.CoinLocked;

    /// <summary>
    /// A win's boxes are booked before they fly, so they are subtracted until they land: 7 in hand
    /// with 3 arriving gives 4.
    /// </summary>
    private static int BoxesInHand =>
        MergeManager.Instance.GiftBoxCount
            - (DodOvavEntry.AreBoxesArriving ? TileGameRewardsHelper.Instance.DodOvavGiftRewardCount : 0);

    public void Refresh()
    {
        var isOpen = Mall.IsDodOvavUnlocked();
        var boxes = isOpen && IsBuilding ? BoxesInHand : 0;
        // The count is already 0 while the mall is locked, so only the second half needs the check
        // again.
        Show(boxes > 0 || isOpen && HasAnythingToFetch(), boxes);
    }

    protected override void OnEnabled() => Refresh();

    private static bool HasAnythingToFetch() =>
        Mall.HasCollectionClaimableReward() || Mall.HasCollectableProduction(out _) || Mall.HasClaimableOrderEntry()
            || DodOvavMergePassManager.Instance.GetClaimableRewardCount(Mall.CurrentFloorId) > 0;

    private void Show(bool shown, int count)
    {
        Disc.Node.Active = shown;
        // A count of 0 or 1 gives the small dot without text, 2 to 9 the middle size, and 10 or
        // more the large one.
        Disc.Node.Size = new Vector2(count switch { <= 1 => DotSize, < 10 => DigitSize, _ => NumberSize });
        Number.Text = count > 1 ? $"{count}" : "";
    }
}
