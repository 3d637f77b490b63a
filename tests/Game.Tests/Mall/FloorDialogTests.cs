/*
 * Plays the purchase of a mall floor and the closing of its dialogs in a headless game, and checks
 * that coins, floor state and callbacks change once. The fixture starts with floor 102 still to be
 * bought. Scripted steps in game.Play open the dialogs, then direct Host.Tap or Click calls press
 * a button faster than a script would.
 */
namespace Game.Tests;

public sealed class FloorDialogTests() : HomeGame("mall 102 0")
{
    private const int Bakery = 102;

    private static int Price => GameEntry.DataTable.Row<DRDodOvavFloor>(Bakery)!.UnlockCoin;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static DodOvavFloor Floor =>
        GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.Floors.GetFloorViewById(Bakery)!;

    [Fact]
    public void A_floor_is_bought_once_however_often_the_player_taps()
    {
        // The price comes from the game's table, so one purchase must leave exactly 150 whatever
        // that price is.
        Apply($"coins {Price + 150}");
        game.Play("tap DodOvavBtn, wait 1, tap BakeryFloor_4/Gate/Shutter, wait 1");
        var buy = GameEntry.UI.GetForms<DodOvavCoinUnlockFloorDialog>().Single().Btn_Go.Node;
        for (var tap = 0; tap < 3; tap++) Host.Tap(buy);
        Host.Run(6);
        Assert.Equal((150, DodOvavFloorState.Collecting, false),
            (Coins, Mall.GetFloorState(Floor.Config), Floor.Gate.Gate.Active));
        Assert.False(IsOpen(UIFormType.DodOvavCoinUnlockFloorDialog));
    }

    [Fact]
    public void Who_lacks_coins_is_offered_some_and_keeps_hers()
    {
        // One coin short is the closest failing case: the tap on Btn_Go may change neither the
        // balance nor CoinLocked.
        Apply($"coins {Price - 1}");
        game.Play("tap DodOvavBtn, wait 1, tap BakeryFloor_4/Gate/Shutter, wait 1, tap Btn_Go, wait 1");
        Assert.Equal((Price - 1, DodOvavFloorState.CoinLocked), (Coins, Mall.GetFloorState(Floor.Config)));
        // A store may still be opening.
        UIManager.HoldMainBottom(this);
        game.Play("until NotEnoughCoinDialog, tap StartButton, until LevelGoalDialog");
        Assert.False(IsOpen(UIFormType.DodOvavDialog));
    }

    [Fact]
    public void What_waits_for_a_dialog_goes_on_once_and_only_when_that_has_gone()
    {
        // An entry records whether the dialog was still open when its callback ran, so false means
        // that it had gone first.
        var told = new List<bool>();
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavFloorTipsDialog,
            new DodOvavFloorTipsDialog.DialogData(() => told.Add(IsOpen(UIFormType.DodOvavFloorTipsDialog))));
        game.Play("wait .2, tap CloseButton");
        Assert.Empty(told);
        game.Play("wait 1, tap CloseButton");
        // Folds three demands into one flag, which is false only if step is 5, thing is not null
        // and the dialog has closed.
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavUnlockFloorItemDialog,
            new DodOvavUnlockFloorItemDialog.DialogData(5, (step, thing) =>
                told.Add(step != 5 || thing is null || IsOpen(UIFormType.DodOvavUnlockFloorItemDialog))));
        var more = GameEntry.UI.GetForms<DodOvavUnlockFloorItemDialog>().Single().Btn_Continue;
        Host.Run(.4f);
        Host.Tap(more.Node);
        Assert.Single(told);
        Host.Run(.5f);
        // The tap at .4 s added no entry; of these two clicks only one may.
        more.Click();
        more.Click();
        Assert.Equal([false, false], told);
    }
}
