namespace MatchGame.Scenes;

// Taking a tool from the bar, and paying for it.
public sealed partial class MatchGameScene
{
    private const Flag HoldTools =
        Flag.WaitForCheckExtraPopup | Flag.ShowConsecutiveSuccessAnim | Flag.ShowVipAddStepAnim | Flag.BomberPlane
        | Flag.AwardBooster | Flag.AddBoardBooster;

    /// <summary>Levels against the clock have no moves, and so no tools.</summary>
    public void HandleBoosterClick(BoosterType boosterType)
    {
        gameUi.RefreshBoosterButtonsEffect(false);
        if (GetFlags(HoldTools) || IsGameFinish() || GetMoveCount() < 1) return;
        var button = gameUi.GetBottomBooster(boosterType);
        if (button.OffersAd) button.WatchAd(() => TakeEarned(button));
        else if (BoosterHelper.GetStock(boosterType) > 0) EnableBoosterMode(button);
        else GameEntry.UI.OpenUIForm(UIFormType.BuyBoosterDialog,
            new BuyBoosterDialogData(boosterType, () => gameUi.PlayAddBoosterAnimation(button)));
    }

    /// <summary>
    /// Into the stock first: the board may refuse the tool just now, and the player may put it back unused.
    /// </summary>
    private void TakeEarned(BoosterBtn button)
    {
        BoosterHelper.AddAmount(button.boosterType, 1, "ad", notify: true);
        EnableBoosterMode(button);
    }

    private void ConsumeBooster(BoosterBtn button)
    {
        BoosterHelper.Consume(button.boosterType);
        gameUi.RefreshBoosterButtons();
        TLog.booster_use(BoosterHelper.GetLogType(button.boosterType), currentSelectLevel,
            IsBonusLevel() ? "bonus_level" : "normal_level", "self_gain", 1);
        CandyGameRecorder.Current.selfBoosterCount++;
        CandyGameRecorder.Current.useBooster = true;
        usePerform++;
        gameUi.PlayDog(DogState.gaoxing);
    }

    /// <summary>Counts a special piece that the player sets off, by whether it was a gift.</summary>
    private static void RecordBoosterUse(Tile tile)
    {
        if (tile is not (StripedCandy or WrappedCandy or CandyColorBomb { generateByBooster: false })) return;
        if (tile.generateByReward) CandyGameRecorder.Current.selfBoosterCount++;
        else CandyGameRecorder.Current.autoBoosterCount++;
    }
}
