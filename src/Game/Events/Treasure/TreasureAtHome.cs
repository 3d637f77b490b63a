/*
 * Puts the treasure's three steps into the home screen's popups: first the turn is begun and owed
 * chests are paid, then the dialog may open, once for the day and once after a level.
 */
namespace LumoGame;

public sealed class TreasureAtHome : IHomeFeature
{
    private static EndlessTreasureManager Treasure => EndlessTreasureManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.OwedTreasure, () =>
        {
            // The last level may have unlocked the first turn.
            Treasure.BeginFirstTurn();
            Treasure.PayLeftChests();
        });
        home.Popups.Add(HomeStep.TreasureOfTheDay, () =>
        {
            // The day check stands last because asking it uses up the day's answer; asked while
            // offers are not allowed, it would lose the day's opening.
            if (!OfferPopups.Allowed || !Treasure.CheckDayFirstOpen()) return;
            OpenDialog();
            NewPlayerGiftManager.Instance.Kill();
        });
        home.Popups.Add(HomeStep.TreasureAfterLevel, () =>
        {
            if (OfferPopups.Allowed && home.Hub.FromCandyGameScene() && Treasure.HasFreeReward()
                && Treasure.CheckDayFinshLevelFirst()) OpenDialog();
        });
    }

    [SituationWord("treasure", "so many steps of the treasure are taken; needs level 33 and day 3")]
    private static void Steps(int count)
    {
        // The count is a total for the turn: with 5 steps taken, 8 takes three more and 4 takes
        // none. RoundNext grants no step rewards.
        Treasure.BeginFirstTurn();
        while (Treasure.Data.Count < count) Treasure.RoundNext();
    }

    private static void OpenDialog() => GameEntry.UI.OpenUIForm(UIFormType.EndlessTreasureDialog);
}
