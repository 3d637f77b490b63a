/*
 * Matches a popup's reward cells to the counters and buttons they belong to and starts their
 * flights. Send looks up each kind among the cells and leaves the drawing to EffectMoveManager or
 * TrailPlayUI. Change events for currencies, lives and crystals go out even if no such cell was
 * granted; boosters, the gift box and photo pieces need their cell.
 */
namespace LumoGame;

/// <summary>Sends the rewards of a popup to where they are counted or used.</summary>
internal static class RewardFlights
{
    private const float ToEntranceTime = .72f;
    private const string CrystalPath = "LeftBar/CrystalCurrentCell/Crystal";

    /// <summary>
    /// Each kind is looked up once, so several cells of one kind send a single flight.
    /// </summary>
    private static readonly IReadOnlyList<RewardItemType> Boosters =
    [
        RewardItemType.BoardColorBomb, RewardItemType.BoardRoundBomb, RewardItemType.BoardHorizontalBomb,
        RewardItemType.MagicWand, RewardItemType.ColorBomb, RewardItemType.VerticalBomb, RewardItemType.RoundBomb,
        RewardItemType.HorizontalBomb, RewardItemType.DoubleReward, RewardItemType.CoinUp25,
    ];

    /// <summary>
    /// The first cell of each kind flies. Counters hear of their change when it lands, and at once if nothing flies.
    /// </summary>
    /// <param name="elsewhere">Where boosters fly while the play button is not there.</param>
    public static void Send(IReadOnlyCollection<PurchaseSuccessCell> cells, Node elsewhere)
    {
        var counters = RewardCounters.InSight();
        FlyCurrency(Constant.Item.Diamond, counters.Diamond);
        FlyCurrency(Constant.Item.Coin, counters.Coin);
        FlyLives(Find(RewardItemType.LifeNoConsume), counters.Live);
        FlyCrystals(Find(RewardItemType.Crystal));
        if (Find(RewardItemType.MergeGiftBox) is { } box) FlyGiftBox(box);
        if (Find(RewardItemType.PhotoPieces) is { } pieces) FlyPhotoPieces(pieces.Node);
        // A null target makes ShowBoosterAnim choose the play button itself.
        var (time, target) = EffectMoveManager.Has3MatchEntrance()
            ? (ToEntranceTime, null)
            : (EffectMoveManager.durationBoosterSameMove, elsewhere);
        // Find gives null for a kind that was not granted, and OfType drops it.
        foreach (var booster in Boosters.Select(Find).OfType<PurchaseSuccessCell>())
            EffectMoveManager.ShowBoosterAnim(booster.Node, time, booster.Iv, true, null, target);

        PurchaseSuccessCell? Find(RewardItemType type) => cells.FirstOrDefault(cell => cell.data!.itemType == type);

        void FlyCurrency(int itemId, Node? counter)
        {
            var from = cells.FirstOrDefault(cell => cell.data!.rewardID == itemId);
            // Without a cell the target is null, so nothing flies and the counter is told at once.
            EffectMoveManager.ShowCurrency(itemId, from.Alive() ? from.Node : elsewhere, from.Alive() ? counter : null);
        }
    }

    private static void FlyLives(PurchaseSuccessCell? cell, Node? counter)
    {
        if (cell.Alive()) EffectMoveManager.ShowLiveAnimation(cell.Node, counter);
        // The event runs on a timer, not on the flight's landing: .7 s with a cell, even if the
        // counter is missing, and 0 without one.
        Motion.After(cell.Alive() ? EffectMoveManager.LiveTime : 0,
            static () => EventManager.Instance.NotifyEvent(Constant.Event.UserDataLiveChangeNotify));
    }

    private static void FlyCrystals(PurchaseSuccessCell? cell)
    {
        static void Tell() => EventManager.Instance.NotifyEvent(Constant.Event.UserDataCrystalChangeNotify);
        var counter = RewardCounters.Inside(UIFormType.ShopDialog, CrystalPath);
        if (!counter.Alive()) counter = RewardCounters.Inside(UIFormType.PiggyBankDialog, CrystalPath);
        if (cell.Alive() && counter.Alive()) TrailPlayUI.Instance.ShowCrystal(cell.Node, counter, false, Tell);
        else Tell();
    }

    private static void FlyGiftBox(PurchaseSuccessCell box)
    {
        // While the tab is absent or hidden, the box does not fly.
        if (UIManager.GetMainBottomBtn(MainPageUI.BottomIconIndex.DodOvav) is { Node: { ActiveInTree: true } tab })
            TrailPlayUI.Instance.ShowBooster(box.Node, tab, box.Iv, EffectMoveManager.durationBoosterSameMove);
    }

    private static void FlyPhotoPieces(Node from)
    {
        var target = PlaceForPhotoPieces();
        // The dialogs close only if there is a place to fly to; otherwise they stay and the
        // completion refreshes the counts at once.
        if (target.Alive())
        {
            GameEntry.UI.CloseUIForm(UIFormType.PhotoPuzzleMorePiecesDialog);
            GameEntry.UI.CloseUIForm(UIFormType.ShopDialog);
        }
        EffectMoveManager.ShowPiecesAnimation(from, target, false, PhotoPuzzleMainPanel.RefreshPieceCounts);
    }

    private static Node? PlaceForPhotoPieces()
    {
        if (TileEntryManager.InTileGame) return null;
        if (PhotoPuzzleMainPanel.Instance is { } puzzle) return puzzle.PiecesTarget;
        // With no puzzle panel, its entry serves as the target only while the shop is open and the
        // entry's node is active.
        var leadsHome = GameEntry.UI.HasUIForm(UIFormType.ShopDialog);
        return leadsHome && PhotoPuzzleEntry.Instance is { Node.Active: true } entry ? entry.Node : null;
    }
}
