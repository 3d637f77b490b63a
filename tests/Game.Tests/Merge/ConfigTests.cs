/*
 * Feeds altered item tables, stage lists and board layouts to the checks that guard the merge
 * configuration, and compares their verdicts. The item table starts from the sound text in
 * `ScriptedBoard.Things` and is judged as a whole, true or false. Stages and layouts are judged
 * fault by fault, so the number and order of the messages matter as well as their words.
 */
using Merge;

namespace Game.Tests.Merge;

/// <summary>What the board's table and files may hold.</summary>
public sealed class ConfigTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("|502|1|2|0.25|40|", "|502|1|2|1|1|", true)]
    [InlineData("|502|1|2|0.25|40|", "|502|1|2|0.25|0|", false)]
    [InlineData("|502|1|2|0.25|40|", "|502|1|2|1.5|40|", false)]
    [InlineData("|502|1|2|0.25|40|", "|502|1|2|0|-1|", false)]
    [InlineData("|502|1|2|", "|502|1|5|", false)]
    [InlineData("|502|1|2|", "|502|1|1|", false)]
    [InlineData("|601|2|1|0|0||", "|601|2|1|0.3|9||", false)]
    [InlineData("|601|2|1|", "|601|1|5|", false)]
    [InlineData("|601|2|1|", "|601|5|1|", false)]
    [InlineData("801:2,", "801:0,", false)]
    [InlineData("801:2,", "801,", false)]
    [InlineData("801:2,", "801:2:1,", false)]
    [InlineData("801:2,", "999:2,", false)]
    [InlineData("701:1|||", "701:1,|||", false)]
    [InlineData("-1.0|-1.0", "3001:1|-1.0", true)]
    [InlineData("-1.0|-1.0", "-1.0|3001:1", false)]
    [InlineData("-1.0|-1.0", "-1|-1.0", false)]
    [InlineData("3:10|", "|", false)]
    [InlineData("3:10|", "3:99999999999|", false)]
    public void A_table_of_things_is_sound_as_a_whole_or_refused(string cells, string others, bool isSound)
    {
        // Each case swaps one piece of a sound table. For 502, `0.25|40` is a bubble's chance and
        // price: `1|1` passes, a price of 0 or a chance of 1.5 does not.
        var text = ScriptedBoard.Things.Replace(cells, others);
        // Replace returns the text as it was when nothing matches, and the case would then judge
        // the sound table; this catches a pattern that no longer fits.
        Assert.NotEqual(ScriptedBoard.Things, text);
        Assert.Equal(isSound, new MergeItemCatalog(ScriptedBoard.Table(text)).Validate());
    }

    [Theory]
    [InlineData(0, .99, 501)]
    [InlineData(20, 0, 501)]
    [InlineData(21, .74, 501)]
    [InlineData(21, .75, 502)]
    [InlineData(int.MaxValue, 0, 503)]
    [InlineData(-1, 0, 0)]
    public void Gift_boxes_hold_more_as_they_are_opened(int opened, double draw, int thing)
    {
        var config = Boxes("0-20 501:100/21-300 501:3 502:1/301- 503:1");
        // In the second stage the weights 3 and 1 give 501 the draws below 3/4, so .74 picks 501
        // and .75 picks 502. A count of -1 lies in no stage: false, with id 0.
        Assert.Equal(thing > 0, config.TrySelectItemId(opened, draw, out var id));
        Assert.Equal(thing, id);
    }

    [Theory]
    [InlineData("0-9 501:1/10- 501:1")]
    [InlineData("0-9 501:1/12- 501:1", "1 10 至 11")]
    [InlineData("0-9 501:1/9- 501:1", "1 正确起始值应为 10")]
    [InlineData("0-100 501:1", "0 无穷大")]
    [InlineData("0- 501:1/5- 501:1", "1 前一段已经没有次数上限")]
    [InlineData("1- 501:1", "0 首段")]
    [InlineData("0- 601:5 601:0", "0 601 不是 A 类", "0 601 不是 A 类", "0 601 重复", "0 601 的权重")]
    [InlineData("0- 999:0", "0 999 在物品配置中不存在", "0 999 的权重", "0 总权重")]
    [InlineData("0-", "0 掉落池不能为空")]
    public void The_stages_of_gift_boxes_join_and_hold_the_first_chain_only(string stages, params string[] issues)
    {
        var things = new MergeItemCatalog(ScriptedBoard.Table(ScriptedBoard.Things));
        Assert.True(things.Validate());
        var found = MergeGiftBoxConfigValidatorTool.Validate(Boxes(stages), things.ResolveItemType);
        // Compared first because Zip stops at the shorter list and would hide a surplus or missing
        // issue.
        Assert.Equal(issues.Length, found.Count);
        Assert.All(issues.Zip(found),
            static pair => Assert.Contains(pair.First.Split(' ', 2)[1], $"{pair.Second.Message}"));
        // An expected issue begins with the stage's index, from 0 and as a single digit, so `1 10
        // 至 11` means the gap 10 to 11 before the second stage.
        Assert.Equal(issues.Select(static issue => issue[0] - '0'), found.Select(static issue => issue.SegmentIndex));
    }

    [Fact]
    public void A_layout_is_told_all_its_faults_at_once()
    {
        var rows = Enumerable.Range(0, 5).Select(_ => Row(new int[7])).ToList<MergeBoardRowConfig?>();
        // The local function reads `rows` when called, so this call sees five rows and the next
        // one seven.
        Assert.Equal(2, Faults(0).Count);
        // Eight cells, one too many. The 999 in the eighth adds no fault of its own, while -2
        // under a full obstacle gives two.
        rows.Add(Row([-2, 999, 0, 501, 0, 0, 0, 999]));
        rows[5]!.cells![0]!.obstacleType = MergeObstacleType.Full;
        rows[5]!.cells![2]!.obstacleType = (MergeObstacleType)3;
        rows.Add(null);
        Assert.Collection(Faults(101),
            static fault => Assert.Contains("当前为 8 格", fault),
            static fault => Assert.StartsWith("Row 6 Col 1: ItemId 不能小于 0，当前值为 -2。", fault),
            static fault => Assert.StartsWith("Row 6 Col 1: 半级或全级障碍格", fault),
            static fault => Assert.StartsWith("Row 6 Col 2: ItemId 999", fault),
            static fault => Assert.StartsWith("Row 6 Col 3: ObstacleType 值 3", fault),
            static fault => Assert.StartsWith("Row 7: ", fault));

        List<string> Faults(int shopId) =>
            MergeBoardConfigValidatorTool.Validate(new() { shopId = shopId, rows = rows }, static id => id == 501);
        static MergeBoardRowConfig Row(int[] items) =>
            new() { cells = Array.ConvertAll(items, static item => new MergeBoardCellConfig { itemId = item })! };
    }

    /// <summary>Stages as "first-last thing:weight …", parted by "/"; without a last one it never ends.</summary>
    private static MergeGiftBoxConfig Boxes(string stages) => new()
    {
        Stages =
        [
            .. from stage in stages.Split('/')
               let words = stage.Split(' ')
               let range = words[0].Split('-')
               select new MergeGiftBoxConfigStage
               {
                   // `301-` splits into `301` and an empty word, which becomes int.MaxValue, the
                   // mark of a stage without end.
                   OpenCountMin = int.Parse(range[0]),
                   OpenCountMax = range[1].Length > 0 ? int.Parse(range[1]) : int.MaxValue,
                   Items = [.. words.Skip(1).Select(static word => word.Split(':')).Select(static pair =>
                       new MergeGiftBoxConfigItem { ItemId = int.Parse(pair[0]), Weight = int.Parse(pair[1]) })],
               },
        ],
    };
}
