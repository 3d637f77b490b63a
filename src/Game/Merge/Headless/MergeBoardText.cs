namespace Merge;

/// <summary>
/// The merge board in letters, as it looks: the top row first, "/" between rows, blanks between cells. "a3" is the
/// third thing of the first chain, "(a3)" lies in an open box, "[a3]" in a closed one, "a3*" in a bubble; "." is a
/// free cell.
/// </summary>
public static class MergeBoardText
{
    private const string Free = ".", Bubble = "*";

    /// <summary>A grid of that size. The text's last row is the lowest; what it leaves out is free.</summary>
    /// <param name="bubblesUntil">When the bubbles burst, in Unix seconds.</param>
    /// <param name="firstRow">Where on its board the grid begins.</param>
    public static MergeCellRuntimeData?[,] Read(string text, int rows, int columns, long bubblesUntil, int firstRow = 0,
        DataTable<DRBrioMergeItems>? things = null)
    {
        things ??= GameEntry.DataTable.Rows<DRBrioMergeItems>();
        var lines = text.Split('/')
            .Select(static line => line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            .Reverse().ToArray();
        if (lines.Length > rows || lines.Any(line => line.Length > columns))
            throw new FormatException($"The board has {rows} rows of {columns} cells.");
        var cells = new MergeCellRuntimeData?[rows, columns];
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                cells[row, column] =
                    ReadCell(lines.ElementAtOrDefault(row)?.ElementAtOrDefault(column) ?? Free, firstRow + row, column);
        return cells;

        MergeCellRuntimeData? ReadCell(string cell, int row, int column) => cell[0] switch
        {
            '.' => MergeCellRuntimeData.Create(row, column, null, MergeObstacleType.Normal),
            '(' => MergeCellRuntimeData.Create(row, column, ReadItem(cell[1..^1]), MergeObstacleType.Half),
            '[' => MergeCellRuntimeData.Create(row, column, ReadItem(cell[1..^1]), MergeObstacleType.Full),
            _ => MergeCellRuntimeData.Create(row, column, ReadItem(cell), MergeObstacleType.Normal),
        };

        MergeItemRuntimeData ReadItem(string item)
        {
            var name = item.TrimEnd(Bubble[0]);
            var row = things.FirstOrDefault(row => NameOf(row.ItemType, row.Level) == name)
                ?? throw new FormatException($"There is no thing \"{item}\".");
            return (name == item ? MergeItemRuntimeData.Create(row)
                : MergeItemRuntimeData.CreateWithBubble(row.Id, (MergeItemType)row.ItemType, row.Level, bubblesUntil,
                    Math.Max(1, row.NeedCoin)))
                ?? throw new FormatException($"\"{name}\" comes in no bubble.");
        }
    }

    /// <summary>The rows in sight.</summary>
    public static string Of(MergeBoardModel board) =>
        string.Join(" / ", board.VisibleCells.Chunk(board.ColumnCount).Reverse()
            .Select(static row => string.Join(' ', row.Select(Of))));

    public static string Of(MergeItemRuntimeData item) =>
        NameOf((int)item.ItemType, item.Level) + (item.IsBubble ? Bubble : "");

    private static string Of(MergeCellRuntimeData cell) => cell switch
    {
        { Item: null } => Free,
        { ObstacleType: MergeObstacleType.Half } => $"({Of(cell.Item)})",
        { ObstacleType: MergeObstacleType.Full } => $"[{Of(cell.Item)}]",
        _ => Of(cell.Item),
    };

    private static string NameOf(int chain, int level) => $"{(char)('a' + chain - 1)}{level}";
}
