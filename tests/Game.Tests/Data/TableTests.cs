/*
 * Checks how DataTable turns text into rows, writes and reads its binary form, and refuses wrong
 * input with the place of the fault. The game's own tables are compared in both forms, after
 * TableBuild has made the binary one. The other tests use short texts written out here, whose
 * cells follow the order of the row class's columns.
 */
namespace Game.Tests.Data;

public class TableTests
{
    /// <summary>
    /// The odd cases of the format: a note, an empty line, text before the first bar and a cell too
    /// many are passed over. Quotes around a cell are taken off, and a number may have spaces
    /// around it, but a text keeps them.
    /// </summary>
    private const string Cases = """
        # a note
        #|Id|Div|ExpGroup|Remark|Desc|OffLineiOS|OffLineAndroid|RealExp|DivValue1|DivValue2|DivValue3|DivValue4
        |3|"key"| 1 |title||-1|2|0|a=0|-1.0|-1.0|-1.0

        mark|1|key|0| kept ||-1|-1|0|a=3|b|-1.0|-1.0|left out
        """;

    private readonly AssetFiles files = new(AssetFiles.Locate());

    [Fact]
    public void Binary_form_of_every_table_holds_what_its_text_says()
    {
        var names = TableBuild.Names(files).ToArray();
        // A table that is added or taken away changes this count.
        Assert.Equal(68, names.Length);
        foreach (var name in names)
        {
            // The binary file is made from the text first, or the bytes read below could be
            // missing or old.
            TableBuild.Refresh(files, name);
            DataTable text = Table(name), binary = Table(name);
            text.Parse(files.ReadText(AssetUtility.GetDataTableAsset(name, false)), name);
            binary.Read(files.ReadBytes(AssetUtility.GetDataTableAsset(name, true)));
            Assert.NotEmpty(text.AllRows);
            Assert.Equal(text.AllRows.Select(row => Cells(text, row)),
                binary.AllRows.Select(row => Cells(binary, row)));
        }

        static object?[] Cells(DataTable table, DataRow row) =>
            [row.Id, .. table.Columns.Select(column => column.Get(row))];
    }

    [Fact]
    public void A_second_table_of_a_row_class_is_made_of_a_text_of_its_own()
    {
        using var assets = new AssetCopy();
        File.WriteAllText(Path.Combine(assets.Files.Root, "DataTables", "UserLayer_Extra.txt"), "|7|2|3|4");
        TableBuild.Refresh(assets.Files, "UserLayer_Extra");
        var extra = new DataTable<DRUserLayer>();
        extra.Read(assets.Files.ReadBytes(AssetUtility.GetDataTableAsset("UserLayer_Extra", true)));
        Assert.Equal([7], extra.Select(row => row.Id));
    }

    [Fact]
    public void Rows_are_found_by_id_and_keep_the_order_of_the_file()
    {
        var table = new DataTable<DRABExp>();
        table.Parse(Cases, "cases");
        Assert.Equal([3, 1], table.Select(row => row.Id));
        Assert.Null(table.Find(2));
        Assert.Equal(("key", 1, 2), (table.Find(3)!.Div, table.Find(3)!.ExpGroup, table.Find(3)!.OffLineAndroid));
        var row = table.Find(1)!;
        Assert.Equal((" kept ", "b"), (row.Remark, row.DivValue2));
        // Ids count from 1 and indexes from 0, so id 1 is a=3 and index 1 is b. With four values,
        // id 5 and index 4 are the first ones outside.
        Assert.Equal((4, "a=3", "b"), (row.DivValueCount, row.GetDivValue(1), row.GetDivValueAt(1)));
        Assert.Equal("GetDivValue with invalid id '5'.",
            Assert.Throws<ArgumentException>(() => row.GetDivValue(5)).Message);
        Assert.Equal("GetDivValueAt with invalid index '4'.",
            Assert.Throws<ArgumentException>(() => row.GetDivValueAt(4)).Message);
    }

    /// <summary>
    /// A place is line and character, both from 1: in |1|2|x|4 the x is the sixth character, and in
    /// |1|2|3 the missing cell is told at 7, just past the end. A repeated id is told at the start
    /// of its line.
    /// </summary>
    [Theory]
    [InlineData("UserLayer", "|1|2|x|4", "t(1,6)", "HardcorePassCount")]
    [InlineData("UserLayer", "#\n|1|2||4", "t(2,6)", "HardcorePassCount")]
    [InlineData("UserLayer", "|1|2|3", "t(1,7)", "TycoonPassCount")]
    [InlineData("UserLayer", "|1|2|3|4\n|1|2|3|4", "t(2,1)", "Already exist '1'")]
    [InlineData("UserLayer", "#|Id|Day|TycoonPassCount|HardcorePassCount", "t(1,1)", "HardcorePassCount|Tycoon")]
    [InlineData("PhotoPuzzle", "|1|2|1,,2|3:5", "t(1,6)", "Pieces")]
    [InlineData("TownTheme", "|0|0|0|1,1,1|1,1,1,1|1,1,1,1|1,1,1,1|a|b", "t(1,8)", "3 numbers instead of 4")]
    public void A_wrong_cell_is_refused_with_its_place(string name, string text, string place, string problem)
    {
        var message = Assert.Throws<TableFormatException>(() => Table(name).Parse(text, "t")).Message;
        Assert.StartsWith(place, message);
        Assert.Contains(problem, message);
    }

    [Fact]
    public void A_damaged_binary_table_is_refused()
    {
        var table = new DataTable<DRABExp>();
        table.Parse(Cases, "cases");
        var data = table.Write();
        data[0]--;
        Assert.ThrowsAny<Exception>(() => new DataTable<DRABExp>().Read(data));
        // This read has no assertion; it passes by not throwing.
        new DataTable<DRABExp>().Read([5, 0, 0, 0, 0, 0]);
    }

    /// <summary>
    /// Day 5 takes the row of day 3, the last one reached. Day 0 comes before the first row and
    /// gets that row all the same.
    /// </summary>
    [Theory]
    [InlineData(5, 3)]
    [InlineData(0, 1)]
    [InlineData(7, 7)]
    public void A_day_of_play_takes_the_last_row_before_it(int day, int row)
    {
        var rows = new DataTable<DRUserLayer>();
        rows.Parse("|1|1|22|45\n|3|3|14|28\n|7|7|12|25", "layers");
        Assert.Equal(row, rows.ForDay(day)!.Day);
    }

    [Fact]
    public void Kinds_of_cells_that_no_table_has_yet_come_back_from_the_binary_form()
    {
        var written = new DataTable<DRPlace>();
        written.Parse("|1|1,2,3,4|0,0,.5,1|5,6,7,8", "places");
        var read = new DataTable<DRPlace>();
        read.Read(written.Write());
        Assert.Equal((new Vector4(1, 2, 3, 4), new Quaternion(0, 0, .5f, 1), new Box(5, 6, 7, 8)),
            (read[0].Border, read[0].Turn, read[0].Area));
    }

    private static DataTable Table(string name) => DataTable.Create(DataTableExtension.RowClass(name)!);

    /// <summary>
    /// A text without a heading fills these properties in the order in which they are declared.
    /// </summary>
    private sealed class DRPlace : DataRow
    {
        public Vector4 Border { get; private set; }
        public Quaternion Turn { get; private set; }
        public Box Area { get; private set; }
    }
}
