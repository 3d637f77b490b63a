/*
 * Hooks the shared turns of fortune boost and piggy bank into the home screen. When the panels are
 * shown, a turn that has run out is settled and the manager may switch to the next. Two popup
 * steps follow their place in HomeStep: one tells of the turn, the other offers the boost.
 */
namespace LumoGame;

/// <summary>Fortune boost and piggy bank, which take turns in the right column.</summary>
public sealed class FortuneBoostAtHome : IHomeFeature
{
    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    public void Join(HomeHooks home)
    {
        home.PanelsShown.Add(() =>
        {
            // Settling comes before the switch, while the flags still tell whose turn has run out.
            if (Turns.Enable && Turns.GetCurrentActivityRemainTime() < 1) EndHalfUsedTurn();
            Turns.CheckAndSwitchActivity();
        });
        home.Popups.Add(HomeStep.BoostOrBankTurn, () =>
        {
            if (Turns.Enable && (home.Hub.FromDressUpScene() || home.Hub.FromCandyGameScene())) TellOfTurn();
        });
        home.Popups.Add(HomeStep.FortuneBoost, OfferBoost);
    }

    private static void EndHalfUsedTurn()
    {
        // This holds only for a bank bought in part. Its targets are cleared and saved before the
        // interval is set.
        if (Turns.ShowPiggyBankEntry && Bank.HasPurchasePiggyBank() && !Bank.HasPurchasePiggyBankAll())
        {
            DebugLogUtils.Log("[FBAndPBManager]: 进入小猪买了一个,时间过期设置逻辑！");
            (Bank.data.targetCoin, Bank.data.targetDiamond) = (0, 0);
            Bank.SaveData();
            Turns.SetActivityIntevralTime();
        }
        // Bought, short of the full tokens, and with no reached step left to claim.
        if (Turns.ShowFortuneBoostEntry && Boost.HasPurchaseFortuneBoost()
            && !Boost.HasCollectedMaxTokens && Boost.HasGetAllRewardCanClaim())
        {
            DebugLogUtils.Log("[FBAndPBManager]: 进入一夜暴富买了收集部分且已领完奖励逻辑！");
            Turns.SetActivityIntevralTime();
        }
    }

    private static void TellOfTurn()
    {
        if (!Turns.HasShowFirstActivityStart) Turns.ShowFirstActivityStart();
        Turns.ShowActivityEndRewardDialog();
        Turns.ShowActivityLastBuyChance();
    }

    private static void OfferBoost()
    {
        // The offer comes after exactly one win, and not if the first-start call was made.
        if (Boost.showFirstActivity || !Boost.HasThrowOneLevel() || !Boost.canShowMainDialogThisTime) return;
        if (!Boost.CanShowFortuneBoostEntry() || Boost.HasPurchaseFortuneBoost()) return;
        GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostMainDialog);
        // Cleared after opening, so later visits don't offer it again until BeginDay.
        Boost.canShowMainDialogThisTime = false;
    }
}
