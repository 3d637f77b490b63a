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
        if (button.OffersAd) WatchForTool(button);
        else if (BoosterHelper.GetStock(boosterType) > 0) EnableBoosterMode(button);
        else GameEntry.UI.OpenUIForm(UIFormType.BuyBoosterDialog,
            new BuyBoosterDialogData(boosterType, () => gameUi.PlayAddBoosterAnimation(button)));
    }

    /// <summary>The player takes the tool in hand, unless the level has ended before the film.</summary>
    private void WatchForTool(BoosterBtn button)
    {
        var thisTry = attempt;
        button.WatchAd(_ =>
        {
            if (!this.Alive() || thisTry != attempt || IsGameFinish()) return false;
            EnableBoosterMode(button);
            return true;
        });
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
