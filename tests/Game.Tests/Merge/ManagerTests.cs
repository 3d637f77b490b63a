/*
 * Drives the shared `MergeManager` through entering, leaving and restarting a floor, and through
 * earning and opening gift boxes. `Enter` applies a scripted situation first, then initialises the
 * manager and opens the floor, so that the board comes from the record just prepared. The tests
 * then act on `CurrentBoard` or through the use case from `Boxes`, and read the outcome as text or
 * from the record.
 */
using Merge;

namespace Game.Tests.Merge;

public sealed class ManagerTests() : HomeGame("level 40")
{
    private const int Floor = 102;
    private const string Things = "[a1] (a2) . . a4* / b3 a3 . c2";

    private static MergeManager Manager => MergeManager.Instance;

    private static string Sight => MergeBoardText.Of(Manager.CurrentBoard!);

    [Fact]
    public void A_board_is_found_as_it_was_left_also_after_a_kill()
    {
        Enter($"merge-board {Floor} {Things}, merge-reserve a3 b1, merge-boxes 2");
        var board = Manager.CurrentBoard!;
        Assert.Equal(MergeMoveResultType.Success, board.TryMoveItem(0, 1, 0, 2));
        // Releasing index 1 puts b1 in the first free cell of the top row and leaves a3 waiting;
        // the box's a1 takes the next cell.
        Assert.Equal(MergeReserveReleaseResultType.Success, board.TryReleaseReserveItem(1, out _));
        Assert.Equal(MergeGiftBoxGenerateResultType.Success, Boxes().TryGenerate(out _, out _));
        Assert.True(Manager.TryMarkShown(Floor, MergeItemType.A) && Manager.TryMarkShown(Floor, MergeItemType.C));
        var left = Sight;
        Assert.StartsWith("b1 a1 . ", left);
        Assert.EndsWith("[a1] (a2) . . a4* . . / b3 . a3 c2 . . .", left);

        Restart("later 1m");
        Enter("");
        Assert.Equal((left, 1, 1), (Sight, Manager.GiftBoxCount, Manager.CurrentBoard!.OpenedGiftBoxCount));
        Assert.Equal("a3", MergeBoardText.Of(Manager.CurrentBoard.GetReserveItem(0)!));
        // Both were marked before the restart. A mark for type A holds for its own floor, one for
        // type C on the next floor too.
        Assert.False(Manager.TryMarkShown(Floor, MergeItemType.A) || Manager.TryMarkShown(Floor, MergeItemType.C));
        Assert.False(Manager.HasShown(Floor + 1, MergeItemType.A));
        Assert.True(Manager.HasShown(Floor + 1, MergeItemType.C));
    }

    /// <summary>One fault each in a record that is otherwise sound.</summary>
    private static readonly (string Part, string Damaged)[] Faults =
    [
        ("\"itemId\":603", "\"itemId\":999"),
        ("\"columnIndex\":0,\"rowIndex\":0", "\"columnIndex\":0,\"rowIndex\":1"),
        ("\"columnIndex\":0,\"rowIndex\":0", "\"columnIndex\":7,\"rowIndex\":0"),
        ("\"itemId\":0,\"bubbleExpireSeconds\":0,\"obstacleType\":0",
            "\"itemId\":0,\"bubbleExpireSeconds\":0,\"obstacleType\":1"),
        ("\"itemId\":603,\"bubbleExpireSeconds\":0", "\"itemId\":603,\"bubbleExpireSeconds\":9"),
        ("\"itemId\":504,\"bubbleExpireSeconds\":", "\"itemId\":504,\"bubbleExpireSeconds\":-"),
        ("\"obstacleType\":2", "\"obstacleType\":3"),
        ("\"visibleStartRow\":0", "\"visibleStartRow\":9"),
        ("\"reserveItemIds\":[503]", "\"reserveItemIds\":[0]"),
        ("\"allCells\":[", "\"allCells\":[{},"),
        ("\"allCells\":[", "\"allCells\":null,\"more\":["),
    ];

    [Fact]
    public void A_board_that_makes_no_sense_is_kept_aside_and_its_floor_begins_anew()
    {
        Enter($"merge-board {Floor}");
        var fresh = Sight;
        Manager.ExitShop();
        Apply($"merge-board {Floor} {Things}, merge-reserve a3");
        // Set so that the loop can tell a count that was kept from a fresh board's 0.
        Manager.Data!.currentBoardData!.openedGiftBoxCount = 30;
        var sound = SavedRecord.Write(Manager.Data.currentBoardData);
        Assert.All(Faults, fault =>
        {
            // Each swap breaks one rule: moving cell (0, 0) to row 1 makes two cells share a
            // place, and column 7 lies past the last, 6.
            var damaged = sound.Replace(fault.Part, fault.Damaged);
            Assert.NotEqual(sound, damaged);
            Manager.Data.currentBoardData = SavedRecord.Read<MergeBoardSaveData>(damaged);
            var kept = SavedRecord.Write(Manager.Data.currentBoardData);
            Manager.EnterShop(Floor);
            Assert.Equal((fresh, 30), (Sight, Manager.CurrentBoard!.OpenedGiftBoxCount));
            Assert.Equal(kept, GameEntry.Setting.GetString(MergeManager.SaveKey + ".board.broken"));
            Manager.ExitShop();
        });
    }

    [Fact]
    public void An_unreadable_record_stops_nothing()
    {
        Apply("merge-boxes 5");
        // Both the record and its spare are cut off before the closing brace, so neither can
        // supply the 5 boxes and the count starts at 0.
        foreach (var key in new[] { MergeManager.SaveKey, MergeManager.SaveKey + ".spare" })
            game.App.Store.SetString(key, "{\"giftBoxCount\":5");
        Restart();
        Enter("");
        Assert.Equal(0, Manager.GiftBoxCount);
        Assert.NotNull(Manager.CurrentBoard);
    }

    [Fact]
    public void Boxes_are_counted_when_their_thing_has_found_a_place()
    {
        var told = new List<int>();
        Enter($"merge-board {Floor} a1 a2, merge-boxes 0");
        Manager.GiftBoxCountChanged += told.Add;
        Assert.Equal(MergeGiftBoxGenerateResultType.InsufficientGiftBox, Boxes().TryGenerate(out _, out _));
        ItemManager.Instance.GetReward(new RewardItem(Constant.Item.MergeGiftBox, 50), "test");
        while (Boxes().TryGenerate(out var id, out var place) is var result
            && result != MergeGiftBoxGenerateResultType.VisibleAreaFull)
        {
            Assert.Equal(MergeGiftBoxGenerateResultType.Success, result);
            Assert.Equal(id, Manager.CurrentBoard!.GetCell(place.RowIndex, place.ColumnIndex)!.Item!.ItemId);
        }
        // The visible area has 6 × 7 = 42 cells, two of them taken: 40 boxes open and 10 of the 50
        // stay. The attempt that finds no cell costs none.
        Assert.Equal((10, 40), (Manager.GiftBoxCount, Manager.CurrentBoard!.OpenedGiftBoxCount));
        Assert.Equal(Enumerable.Range(10, 41).Reverse(), told);
        // Adding int.MaxValue to 10 would overflow, and adding 0 or setting -1 is refused as well.
        Assert.False(Manager.TryAddGiftBoxCount(int.MaxValue) || Manager.TryAddGiftBoxCount(0)
            || Manager.TrySetGiftBoxCount(-1));
        Assert.Equal(MergeGiftBoxGenerateResultType.ConfigUnavailable, FromNowhere());

        MergeGiftBoxGenerateResultType FromNowhere()
        {
            // Frees a cell first; on a full board the answer could be VisibleAreaFull, and the
            // missing config would go unnoticed.
            Manager.CurrentBoard!.TryConsumeItemForReward(0, 0, Manager.CurrentBoard.GetCell(0, 0)!.Item);
            return Boxes("Nowhere.asset").TryGenerate(out _, out _);
        }
    }

    [Fact]
    public void A_won_level_brings_boxes_by_its_difficulty_once_the_mall_is_open()
    {
        int[] positions = [0, LevelPosition.Hard, LevelPosition.SuperHard];
        Assert.Equal([3, 5, 6], positions.Select(Manager.GiftBoxesOf));
        Apply("level 39");
        Assert.Equal([0, 0, 0], positions.Select(Manager.GiftBoxesOf));
        // The win at level 39 brings nothing; it leads to level 40, whose win brings the 3 of a
        // plain level.
        game.Play("start, win");
        Assert.Equal(0, Manager.GiftBoxCount);
        game.Play("tap BtnHome, wait 1, start, win");
        Assert.Equal(3, Manager.GiftBoxCount);
    }

    private void Enter(string situation)
    {
        // An empty situation keeps the saved record, which the tests rely on after a restart.
        if (situation.Length > 0) Apply(situation);
        Manager.Init();
        Manager.EnterShop(Floor);
    }

    private static MergeGiftBoxUseCase Boxes(string config = MergeManager.GiftBoxConfigPath)
    {
        // The use case is new on each call, yet board and wallet are the manager's, so counts
        // carry on between calls. A floor must have been entered before.
        var things = new MergeItemCatalog();
        Assert.True(things.Validate());
        return new(Manager.CurrentBoard!, Manager.GiftBoxWallet, things,
            new MergeGameplayOutput(Manager, static _ => { }), config);
    }
}
