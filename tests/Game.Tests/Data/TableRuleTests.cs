/*
 * Checks the design check itself: cells are spoilt in memory while the tables are read, and each
 * fault must be reported with its file, line and reason. DesignData hands a table's name and text
 * to the callback, which writes the faults in and notes their lines in a dictionary that the
 * assertions read afterwards. A second test tries the packing rule.
 */
using Tools;

namespace Game.Tests.Data;

public class TableRuleTests
{
    /// <summary>One spoilt cell each, and what the check has to say of its row.</summary>
    private static readonly (string Table, int Id, string Column, string Cell, string Problem)[] Faults =
    [
        ("UIForm", 10005, "Mutex", "True", "can't wait its turn"),
        ("UIForm", 10001, "UIGroupName", "Dialogue", "no such group"),
        ("Item", 3, "IconM", "parts/penny", "no picture"),
        ("Item", 4, "Style", "2|5", "a cell too many"),
        ("Sound", 3121, "Loop", "True", "nobody ends it"),
        ("CardTheme", 1, "Card", "12,11,13,14,15,16,17,18,19", "card 11 is missing, or out of the order"),
        ("CardTheme", 2, "Name", "Gardens", "Name leads to no picture"),
        ("Racing", 1, "FristReward", "3:5,3001:1", "no card packs"),
        ("Racing", 2, "SecondReward", "3:5,3:6", "an item twice"),
        ("SevenDays", 1, "Reward", "101:59", "59 seconds only"),
        ("SevenDays", 2, "Reward", "10:1", "can use item 10"),
        ("LevelReward", 28, "RewardItemID", "103", "can use item 103"),
        ("PassReward", 1, "PassRewardIcon", "ui_Pass_baoxiang_grey", "no box"),
        ("Shop", 31, "Reward", "2:100", "diamonds and coins"),
        ("Shop", 3, "OriginPrice", "6.99", "would cost otherwise"),
        ("Shop", 118, "OriginPrice", "6.99", "more than the 5.99"),
        ("Shop", 53, "Reward", "3:600", "only 0.86 one by one"),
        ("Shop", 4, "DiscountStringPopup", "−15%", "don't make −15%"),
        ("Shop", 73, "RightDiscountString", "−33%", "don't make −33%"),
        ("Shop", 24, "Name3", ShopMarks.BestValue, "another product gives more"),
        ("Shop", 77, "Reward", "2:4300,3:2500", "less than its parts"),
        ("Tasks", 1, "NameLocalID", "77", "no text 77"),
        ("Tasks", 102, "FeedBackIcon", "oda/bored", "no picture oda/bored"),
        ("Skins", 2051, "MultiSkins", "50020,50021", "begins with its garment"),
        ("Skins", 2052, "SpriteName", "maren/bottom/kilt", "no picture maren/bottom/kilt"),
        ("StoryLine", 1, "StoryLine", "1-2-99-3", "shuts the town"),
        ("BabyCare", 4, "Size", "3", "don't fit"),
        ("DodOvavNPC", 101, "Image", "nobody", "no person nobody"),
        ("DodOvavMergePassReward", 1011, "Unlock_Item_ID", "508", "the floor ends before"),
        ("TownTask", 101, "RewardId", "3", "diamonds or card packs"),
    ];

    [Fact]
    public void A_spoilt_cell_is_told_with_its_file_and_line()
    {
        var lines = new Dictionary<string, int>();
        // The faults are all put in during one reading. ToList makes the whole check run here,
        // before the assertions need the noted lines.
        var errors = TablesCheck.Errors(new DesignData((table, text) =>
        {
            var rows = text.Split('\n').Select(static line => line.Split('|')).ToList();
            foreach (var fault in Faults.Where(fault => fault.Table == table))
            {
                // A data row has nothing before its first bar, so its id is the second cell. The
                // line is kept under the problem's text, so two faults must not share one. An id
                // that is missing gives -1, and the next step throws.
                var row = lines[fault.Problem] =
                    rows.FindIndex(cells => cells is ["", var id, ..] && id == $"{fault.Id}");
                // The column's place in the heading, the first row that begins with '#' and 'Id',
                // is the cell's place in the data row.
                rows[row][Array.IndexOf(rows.First(static cells => cells is ["#", "Id", ..]), fault.Column)] =
                    fault.Cell;
            }
            return string.Join('\n', rows.Select(static cells => string.Join('|', cells)));
        })).ToList();
        // Rows are counted from 0 and reported lines from 1. Further errors do not fail the test.
        Assert.All(Faults, fault =>
            Assert.Contains(errors, error =>
                error.StartsWith($"DataTables/{fault.Table}.txt({lines[fault.Problem] + 1})")
                    && error.Contains(fault.Problem)));
    }

    [Fact]
    public void Things_must_fit_their_case_side_by_side_and_lie_on_the_cell_that_is_hit()
    {
        // In a case of 3 by 3, a 2 by 2 piece and a 3 by 1 piece fit one above the other, while
        // two pieces of 2 by 2 would both need the middle cell.
        Assert.True(Packing.CanCoverEachCell(3, [(2, 2), (3, 1)]));
        Assert.False(Packing.CanCoverEachCell(3, [(2, 2), (2, 2)]));
        Assert.False(Packing.CanCoverEachCell(3, []));
    }
}
