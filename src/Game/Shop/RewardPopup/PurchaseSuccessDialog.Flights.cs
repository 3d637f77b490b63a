/*
 * Plays the popup's exit. PlayAnimOnExit hides the panel, looks up the counters, starts a flight
 * for each kind of reward, and calls endAction after FlightsTime, or at once without effects. The
 * change events for lives and crystals are sent in either case.
 */
namespace LumoGame;

public sealed partial class PurchaseSuccessDialog
{
    private const float FlightsTime = 1.2f;
    private const string CrystalPath = "LeftBar/CrystalCurrentCell/Crystal";

    /// <summary>Where boosters fly while the play button is not there.</summary>
    public Node itemCellIcon = null!;

    private void PlayAnimOnExit(Action endAction)
    {
        FadeBackdrop();
        // A tap may come while cells still pop in; completing the tweens puts them in their end
        // state before anything flies from them.
        foreach (var cell in Cells) cell.Node.KillTweens(complete: true);
        panel.Active = false;
        var counters = RewardCounters.InSight();
        FlyCurrency(Constant.Item.Diamond, counters.Diamond);
        FlyCurrency(Constant.Item.Coin, counters.Coin);
        FlyLives(counters.Live);
        FlyCrystals();
        FlyEventItems();
        if (data.hasEffect)
        {
            PurchaseSuccessCell.FlyBoosters(Cells, itemCellIcon);
            DelayAction(FlightsTime, endAction);
        }
        else endAction();
    }

    /// <summary>The cell that a kind of reward flies from; none where nothing flies.</summary>
    private PurchaseSuccessCell? FindCell(RewardItemType type) =>
        data.hasEffect ? Cells.FirstOrDefault(cell => cell.data!.itemType == type) : null;

    private void FlyCurrency(int itemId, Node? counter)
    {
        // Without a cell the call is still made, from the dialog's own node and with no counter.
        var from = data.hasEffect ? Cells.FirstOrDefault(cell => cell.data!.rewardID == itemId) : null;
        EffectMoveManager.ShowCurrency(itemId, from.Alive() ? from.Node : Node, from.Alive() ? counter : null);
    }

    private void FlyLives(Node? counter)
    {
        if (FindCell(RewardItemType.LifeNoConsume) is { } cell) EffectMoveManager.ShowLiveAnimation(cell.Node, counter);
        // The event waits for LiveTime with effects on, even if no life cell was found.
        Motion.After(data.hasEffect ? EffectMoveManager.LiveTime : 0,
            static () => EventManager.Instance.NotifyEvent(Constant.Event.UserDataLiveChangeNotify));
    }

    private void FlyCrystals()
    {
        static void Tell() => EventManager.Instance.NotifyEvent(Constant.Event.UserDataCrystalChangeNotify);
        var counter = RewardCounters.Inside(UIFormType.ShopDialog, CrystalPath);
        // The piggy bank's counter is only a fallback. With neither counter, or no crystal cell,
        // the event goes out at once.
        if (!counter.Alive()) counter = RewardCounters.Inside(UIFormType.PiggyBankDialog, CrystalPath);
        if (counter.Alive() && FindCell(RewardItemType.Crystal) is { } cell)
            TrailPlayUI.Instance.ShowCrystal(cell.Node, counter, false, Tell);
        else Tell();
    }
}
