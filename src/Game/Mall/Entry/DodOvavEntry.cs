/*
 * Keeps the badge and the tips bubble on the mall's button in step with the gift boxes, the merge
 * pass and the mall's events. After a win ShowAnim starts the flight and keeps its sequence and
 * callback in two fields. EndArrival clears both, whether the flight completes, is replaced or is
 * cut off by disabling.
 */
using Merge;

namespace LumoGame;

/// <summary>
/// The mall's button on the home hub. The gift boxes of a win jump into it, and count when they have landed.
/// </summary>
public sealed class DodOvavEntry : EventEntry<DodOvavEntry>
{
    public GainFlight Flight = null!;
    public MallBadge Badge = null!;
    public MergeTips Tips = null!;

    private Sequence? arrival;
    private Action? arrived;

    /// <summary>
    /// Covers both stages of a win: the pending flag holds until MallLevels starts the flight, then
    /// the live sequence takes over. Meanwhile MallBadge leaves the new boxes out and MergeTips
    /// stays hidden.
    /// </summary>
    public static bool AreBoxesArriving =>
        TileGameRewardsHelper.Instance.dodOvavGiftPresentationPending || Instance is { arrival: { Alive: true } };

    protected override int[] RefreshedBy =>
    [
        Constant.Event.OnDodOvavCollectionChanged, Constant.Event.OnDodOvavWarehouseChanged,
        Constant.Event.OnDodOvavProductionChanged, Constant.Event.OnDodOvavOrderChanged,
        Constant.Event.OnDodOvavFloorUnlocked,
    ];

    public void RefreshGiftBoxRedHint() => Badge.Refresh();

    public void RefreshMergeTips() => Tips.Refresh();

    public void HideMergeTips() => Tips.Hide();

    /// <param name="giftBoxes">Before doubling.</param>
    /// <param name="done">Called exactly once, also when nothing can be shown.</param>
    public void ShowAnim(int giftBoxes, bool doubled, Action? done)
    {
        // A flight still running is ended first, so its callback is called before the new one
        // takes its place.
        EndArrival();
        if (giftBoxes < 1 || !ActiveAndEnabled)
        {
            done?.Invoke();
            return;
        }
        arrived = done;
        arrival = Flight.Icons(MallArt.GiftBox, giftBoxes, doubled).OwnedBy(this).OnComplete(EndArrival);
        // Filled only once the sequence is set, so that the badge already counts these boxes as
        // arriving.
        Fill();
    }

    protected override void Fill()
    {
        RefreshGiftBoxRedHint();
        RefreshMergeTips();
    }

    protected override void OnEnabled()
    {
        MergeManager.Instance.GiftBoxCountChanged += OnCountChanged;
        DodOvavMergePassManager.Instance.StateChanged += OnPassChanged;
        Fill();
    }

    protected override void OnDisabled()
    {
        MergeManager.Instance.GiftBoxCountChanged -= OnCountChanged;
        DodOvavMergePassManager.Instance.StateChanged -= OnPassChanged;
        EndArrival();
        HideMergeTips();
    }

    private void OnCountChanged(int count) => Fill();

    private void OnPassChanged(int floorId) => RefreshGiftBoxRedHint();

    private void EndArrival()
    {
        if (arrival is null) return;
        arrival.Kill();
        arrival = null;
        // Both fields are empty before the callback runs, so it may start another flight, and a
        // repeated EndArrival returns early instead of calling twice.
        var done = arrived;
        arrived = null;
        Flight.Clear();
        // With the sequence gone, the badge can now count the landed boxes.
        if (ActiveAndEnabled) Fill();
        done?.Invoke();
    }
}
