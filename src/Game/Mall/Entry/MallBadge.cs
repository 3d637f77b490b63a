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

    private Routine? waiting;
    private long awaited;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static bool IsBuilding =>
        !Mall.HasCompletedAllReleasedFloors() && Mall.TryGetCurrentFloorConfig(out var floor)
        && Mall.GetFloorState(floor) != DodOvavFloorState.CoinLocked;

    private static int BoxesInHand =>
        MergeManager.Instance.GiftBoxCount
            - (DodOvavEntry.AreBoxesArriving ? TileGameRewardsHelper.Instance.DodOvavGiftRewardCount : 0);

    public void Refresh()
    {
        var (nextGoods, isOpen) = (0L, Mall.IsDodOvavUnlocked());
        var boxes = isOpen && IsBuilding ? BoxesInHand : 0;
        Show(boxes > 0 || isOpen && HasAnythingToFetch(out nextGoods), boxes);
        Await(nextGoods);
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnDisabled() => Await(0);

    private static bool HasAnythingToFetch(out long nextGoods)
    {
        nextGoods = 0;
        return Mall.HasCollectionClaimableReward() || Mall.HasCollectableProduction(out nextGoods)
            || Mall.HasClaimableOrderEntry()
            || DodOvavMergePassManager.Instance.GetClaimableRewardCount(Mall.CurrentFloorId) > 0;
    }

    private void Show(bool shown, int count)
    {
        Disc.Node.Active = shown;
        Disc.Node.Size = new Vector2(count switch { <= 1 => DotSize, < 10 => DigitSize, _ => NumberSize });
        Number.Text = count > 1 ? $"{count}" : "";
    }

    /// <summary>Looks again when the next goods are ready.</summary>
    private void Await(long readyAt)
    {
        if (!ActiveAndEnabled) readyAt = 0;
        if (awaited == readyAt) return;
        waiting?.Stop();
        awaited = readyAt;
        if (readyAt > 0) waiting = Run(LookAgain());
    }

    // No frames run while the window is minimized, but the stores go on.
    private IEnumerator<Wait> LookAgain()
    {
        do yield return Wait.RealSeconds(1);
        while (TimeUtils.GetTimeStamp(true) < awaited);
        awaited = 0;
        Refresh();
    }
}
