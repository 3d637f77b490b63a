namespace Merge;

/// <summary>
/// The board with which a floor begins. Its rows stand in the file as they do on the screen: the last one is the
/// lowest.
/// </summary>
public sealed class MergeBoardConfig
{
    public const int ColumnCount = 7;

    public int shopId { get; set; }

    public List<MergeBoardRowConfig?>? rows { get; set; }

    public int TotalRows => rows?.Count ?? 0;

    /// <summary>By the row's place in the file.</summary>
    public MergeBoardCellConfig? GetCell(int configRowIndex, int columnIndex) =>
        rows?.ElementAtOrDefault(configRowIndex)?.cells?.ElementAtOrDefault(columnIndex);
}

public sealed class MergeBoardRowConfig
{
    public MergeBoardCellConfig?[]? cells { get; set; }
}

public sealed class MergeBoardCellConfig
{
    /// <summary>0 for none.</summary>
    public int itemId { get; set; }

    public MergeObstacleType obstacleType { get; set; }
}
