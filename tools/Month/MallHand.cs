/*
 * Taps one button of the mall per call, chosen by the topmost popup. Inside the building a store
 * with a red point comes first, then a gate to a floor that the purse can pay, then the merge
 * board. Act returns null when nothing fits, which passes the turn on. Begin has to be called for
 * each visit, or the hand stays silent once its taps are used up.
 */
namespace Tools;

/// <summary>Runs her mall: fetches what its stores have made, buys the next floor, and goes to merge for it.</summary>
internal sealed class MallHand(Finger finger, Purse purse) : IHand
{
    private const float Moment = .6f;
    private const int MostDeeds = 14;

    /// <summary>
    /// Taps since Begin. At 14 Act gives up, so goods that keep coming cannot hold her here.
    /// </summary>
    private int deeds;

    private bool WantsNextFloor =>
        DodOvavManager.Instance.TryGetCurrentFloorConfig(out var floor) && purse.PaysCoins(floor.UnlockCoin);

    public void Begin() => deeds = 0;

    public float? Act()
    {
        if (deeds >= MostDeeds || PopupAnswers.Open is not [.., var top] || Next(top) is not { } next) return null;
        deeds++;
        finger.Tap(next);
        return Moment;
    }

    private Node? Next(GuiForm top) => top switch
    {
        DodOvavDialog { Panel: { } building } => ReadyGoods(building) ?? WantedGate(building) ?? MergeBoard(building),
        DodOvavCoinUnlockFloorDialog { Btn_Go.Node: var buy } when WantsNextFloor && Finger.Reaches(buy) => buy,
        _ => null,
    };

    private static Node? ReadyGoods(DodOvavPanel building) =>
        building.Node.FindAll<DodOvavFloorProductionView>()
            .Where(store => store.RedPoint.ActiveInTree).Select(store => store.Bubble.Node)
            .FirstOrDefault(Finger.Reaches);

    private Node? WantedGate(DodOvavPanel building) =>
        WantsNextFloor
            ? building.Node.FindAll<FloorGate>().Select(gate => gate.Buy.Node).FirstOrDefault(Finger.Reaches)
            : null;

    /// <summary>
    /// Without gift boxes the board is not opened from here, even if its button is in reach.
    /// </summary>
    private static Node? MergeBoard(DodOvavPanel building) =>
        Merge.MergeManager.Instance.GiftBoxCount > 0 && Finger.Reaches(building.MergeButton.Face.Node)
            ? building.MergeButton.Face.Node
            : null;
}
