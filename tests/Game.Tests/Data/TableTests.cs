namespace Game.Tests.Data;

public class TableTests
{
    [Fact]
    public void Binary_form_of_every_table_holds_what_its_text_says()
    {
        var files = new AssetFiles(AssetFiles.Locate());
        var tables = files.List("DataTables", "*.txt").ToArray();
        Assert.Equal(64, tables.Length);
        foreach (var file in tables)
        {
            var rowClass = DataTableExtension.RowClass(Path.GetFileNameWithoutExtension(file))!;
            DataTable text = DataTable.Create(rowClass), binary = DataTable.Create(rowClass);
            text.Parse(files.ReadText(file), file);
            binary.Read(text.Write());
            Assert.NotEmpty(text.AllRows);
            Assert.Equal(text.AllRows.Select(row => Cells(text, row)), binary.AllRows.Select(row => Cells(binary, row)));
        }

        static object?[] Cells(DataTable table, DataRow row) => [row.Id, .. table.Columns.Select(column => column.Get(row))];
    }
}
