/*
 * Checks the lookups that reward, album and mall tables offer over their rows, on small tables
 * written out here. Table parses the lines without a heading, so a cell's place alone decides its
 * column.
 */
namespace Game.Tests.Data;

public class ReadingTests
{
    [Fact]
    public void Each_ladder_adds_up_in_its_own_way()
    {
        // A total is the sum of the needs so far plus 1: 10 + 1, 20 + 1 and 40 + 1.
        Assert.Equal([11, 21, 41], Table<DRPassReward>("|0|10||||", "|1|10||||", "|2|20||||").CrownTotals());
        // A streak falls back to the highest reached row that is marked 1, so 10 has passed 8 but
        // gives 5.
        Assert.Equal([0, 5, 5, 12],
            new[] { 4, 5, 10, 12 }.Select(Table<DRStreakWinReward>("|1|3|||0", "|2|5|||1", "|3|8|||0",
                "|4|12|||1").SafeLevel));
        Assert.Equal([31, 60], Table<DRTotalDays>("|1|30||", "|2|31||", "|3|60||", "|4|61||").OfRound(2)
            .Select(static row => row.TotalDays));
    }

    [Fact]
    public void The_album_walks_its_tables_once_and_takes_the_last_rule_that_is_reached()
    {
        var rows = Table<DRCardNew>("|10|0|0|0|0", "|11|30|0|0|0", "|12|80|0|0|0");
        int[][] asked = [[12, 11], [10, 12], [10, 7, 12]];
        // The search goes on from the last hit and does not turn back: 11 lies before 12 and is
        // lost, and the missing 7 uses up the rest, so 12 is lost too.
        Assert.Equal(["12", "10 12", "10"],
            asked.Select(ids => string.Join(' ', rows.InOrder(ids).Select(static row => row.Id))));
        Assert.Equal(11, rows.RuleFor(45)!.Id);
    }

    [Fact]
    public void The_mall_finds_its_next_floor_its_prosperity_and_the_size_of_an_order()
    {
        var floors = Table<DRDodOvavFloor>(Floor(103, level: 3, after: 0), Floor(102, level: 3, after: 2),
            Floor(104, level: 5, after: 4));
        Assert.Equal([null, 102, null, 104], new[] { 1, 2, 3, 4 }.Select(level => floors.After(level)?.Id));
        var prosperity = Table<DRDodOvavProsperity>("|1|2|3|||0", "|2|1|1|||0", "|3|3|6|||0");
        Assert.Equal([null, 1, 2], new[] { 0, 2, 3 }.Select(finished => prosperity.Reached(finished)?.Level));
        var amounts = Table<DRDodOvavOrderAmountRule>("|1|5|-1|1|1", "|2|0|2|1|1");
        // Stock 3 falls between the rules for 0 to 2 and for 5 upwards, and -4 counts as 0.
        Assert.Equal([2, null, 1], new[] { -4, 3, 100 }.Select(stock => amounts.RuleFor(stock)?.Id));
    }

    [Fact]
    public void Without_an_album_a_blank_twin_counts_for_a_floor_and_not_for_a_day()
    {
        var floor = Table<DRDodOvavFloor>(Floor(1, 1, 0))[0];
        Assert.Equal(("3:1", ""), (floor.RewardFor(hasAlbum: true), floor.RewardFor(hasAlbum: false)));
        // Day 1 has a blank twin and falls back to 3:1, where the floor above gives nothing.
        Assert.Equal(["3:1", "2:1"], Table<DRSevenDays>("|1|1|3:1|", "|2|2|3:1|2:1")
            .Select(static day => day.RewardFor(hasAlbum: false)));
    }

    private static string Floor(int id, int level, int after) =>
        $"|{id}|||{level}|{after}|0|8|||||3:1||0|0|0|0|0|0|0|0||0|0";

    private static DataTable<T> Table<T>(params string[] rows) where T : DataRow, new()
    {
        var table = new DataTable<T>();
        table.Parse(string.Join('\n', rows), "rows");
        return table;
    }
}
