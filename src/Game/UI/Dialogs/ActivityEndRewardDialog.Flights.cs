/*
 * Plays the way out of the dialog: the panel hides, rewards fly to their targets, and the end
 * action runs. Diamonds and coins announce their change on landing, or at once when there is
 * nothing to fly. The end comes after a fixed time and does not wait for the flights to report
 * back.
 */
namespace LumoGame;

public sealed partial class ActivityEndRewardDialog
{
    private const float FlightsTime = 1.2f;

    /// <summary>Currencies fly to their counters, boosters to the way into a level.</summary>
    private void PlayAnimOnExit(EndRewardPanelData shown, Action endAction)
    {
        Obj_Panel.Active = false;
        Fly(RewardItemType.Diamond, diamondIcon, EffectMoveManager.ShowDiamondAnimation,
            Constant.Event.UserDataDiamondChangeNotify);
        Fly(RewardItemType.Coin, coinIcon, EffectMoveManager.ShowCoinAnimation,
            Constant.Event.UserDataCoinChangeNotify);
        // The two Fly calls above have already sent their events, so without flights only the end
        // is left.
        if (!shown.hasEffect)
        {
            End();
            return;
        }
        if (CellOf(RewardItemType.LifeNoConsume) is { } live)
            EffectMoveManager.ShowLiveAnimation(live.Node, liveIcon, EffectMoveManager.LiveTime,
                () => CheckHideTop(shown));
        PurchaseSuccessCell.FlyBoosters(rewardRows.SelectMany(static row => row), Obj_ItemCellIcon);
        DelayAction(FlightsTime, End);

        void Fly(RewardItemType type, Node? to, Func<Node, Node?, bool, Action?, bool, bool> fly, int change)
        {
            if (shown.hasEffect && CellOf(type) is { } cell)
                fly(cell.Node, to, false, () =>
                {
                    // The change is announced in the landing callback, so listeners hear of it
                    // when the picture arrives.
                    CheckHideTop(shown);
                    EventManager.Instance.NotifyEvent(change);
                }, true);
            else EventManager.Instance.NotifyEvent(change);
        }

        void End()
        {
            CheckHideTop(shown);
            endAction();
        }
    }

    private PurchaseSuccessCell? CellOf(RewardItemType type) =>
        rewardRows.SelectMany(static row => row).FirstOrDefault(cell => cell.data?.itemType == type);

    private static void CheckHideTop(EndRewardPanelData shown)
    {
        // Runs after flights and again at the end, so it may be called several times. An open shop
        // keeps the top bar raised.
        if (shown.AutoHideTop && !UIManager.CheckHasUIForm(UIFormType.ShopDialog)
            && UIManager.TryGetMainPageUI(out var page))
            page.RemoveHighlightTopBar();
    }
}
