/*
 * Opens the reward dialogs with one to twenty kinds of rewards on two screen sizes and measures
 * where the cells end up. Open builds the data that each dialog expects and lets it settle, RoomIn
 * finds the node that has to hold the cells, and CellsIn and PlaceOf turn them into boxes on the
 * screen. All comparisons are made in screen coordinates, so scaling inside a dialog is included.
 * A last test plays through the dialogs that follow a storm.
 */
namespace Game.Tests.Player;

public sealed class RewardSheetTests : HomeGame
{
    private const float LeastSide = 26, FrameTime = 1 / 15f;

    /// <summary>More kinds than anything brings, in a mixed order.</summary>
    private static readonly int[] Kinds =
        [3, 101, 2, 4, 9, 3001, 5, 102, 11, 106, 6, 3002, 12, 104, 8, 107, 3003, 105, 108, 3004];

    [Theory]
    [InlineData(UIFormType.PurchaseSuccessDialogExp)]
    [InlineData(UIFormType.ActivityEndRewardDialog)]
    [InlineData(UIFormType.CommonRewardsDialog)]
    [InlineData(UIFormType.AmorelSeasonRewardDialog)]
    [InlineData(UIFormType.ChestRewardDialog)]
    public void One_to_twenty_kinds_of_rewards_stand_apart_in_the_room_between_title_and_button(UIFormType sheet)
    {
        foreach (var (width, height) in new[] { (375, 812), (450, 800) })
        {
            game.App.Screen.Fit(width, height);
            for (var count = 1; count <= Kinds.Length; count++)
            {
                // Takes a prefix of Kinds, so each round adds one kind to those of the round
                // before.
                Open(sheet, [.. Kinds.Take(count).Select(static id => new RewardItem(id, 60))]);
                var room = RoomIn(GameEntry.UI.GetUIForm(sheet)!);
                var cells = CellsIn(room);
                Assert.True(cells.Count == count, $"{count} kinds have {cells.Count} cells.");
                // A cell lies inside the room when its overlap with the room is the whole cell.
                // One unit of slack on each side absorbs rounding.
                Assert.All(cells, cell => Assert.True(
                    PlaceOf(room).Grow(1).Overlap(cell) == cell && cell.Width >= LeastSide,
                    $"One of {count} on {width} x {height} is at {cell}, its room at {PlaceOf(room)}."));
                // Compares each cell only with those before it, which covers every pair once.
                // Shrinking by 1 lets neighbours touch.
                Assert.DoesNotContain(cells.Index(), cell => cells.Take(cell.Index).Any(cell.Item.Grow(-1).Overlaps));
                GameEntry.UI.CloseUIForm(sheet);
                Host.Step();
            }
        }
    }

    [Fact]
    public void What_follows_the_prize_of_a_storm_comes_one_after_the_other()
    {
        StartAs("level 130, day 20, everything, storm 2, storm-wins 46, storm-robots 60");
        Restart("later 2d");
        // Nothing is asserted here: the test fails only if the scripted play throws.
        game.Play("answer-all");
    }

    private void Open(UIFormType sheet, List<RewardItem> rewards)
    {
        GameEntry.UI.OpenUIForm(sheet, sheet switch
        {
            UIFormType.PurchaseSuccessDialogExp => new PurchaseSuccessDialog.Data { rewardItems = rewards },
            UIFormType.ActivityEndRewardDialog =>
                new EndRewardPanelData { rewardList = rewards, style = new(), skipClaimReward = true },
            UIFormType.CommonRewardsDialog => new CommonRewardsData { ItemDatas = rewards },
            UIFormType.AmorelSeasonRewardDialog => new AmorelSeasonRewardDialog.Data
            {
                ItemDatas = rewards.ConvertAll(static reward => new OldItemData { id = reward.rewardID, num = 1 }),
            },
            _ => new ChestRewardDialog.Data { rewardItems = rewards },
        }, isEnQueue: false);
        // A chest dialog is told to show its rewards before its cells are measured.
        if (GameEntry.UI.GetUIForm(sheet) is ChestRewardDialog chest) chest.OnClickShow();
        Host.Run(3, FrameTime);
    }

    /// <summary>
    /// The season dialog has no arm of its own, so it must match one of the types above the last
    /// arm or the cast throws.
    /// </summary>
    private static Node RoomIn(GuiForm sheet) => sheet switch
    {
        PurchaseSuccessDialog popup => popup.verticalContent.Node.Parent!,
        ActivityEndRewardDialog ending => ending.Rect_Vertical2.Node.Parent!,
        CommonRewardsDialog list => list.itemCells.Node,
        _ => ((ChestRewardDialog)sheet).Trans_RewardItems,
    };

    private static List<Box> CellsIn(Node room) =>
    [
        .. room.FindAll<Component>()
            .Where(static cell => cell is PurchaseSuccessCell or RewardItemCellV1 or ChestRewardItem)
            .Select(static cell => PlaceOf(cell.Node)),
    ];

    /// <summary>
    /// Box.Around sorts the corners, so it does not matter which one is lower after the conversion.
    /// </summary>
    private static Box PlaceOf(Node node) =>
        Box.Around([node.ToScreen(node.Rect.Min), node.ToScreen(node.Rect.Max)]);
}
