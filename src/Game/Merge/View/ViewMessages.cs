/*
 * Texts for the checks and complaints of the board's views and their data. Fixed texts are
 * constants, while those that name a position or a press are built on call from the values at
 * hand.
 */
namespace Merge;

/// <summary>The records that the views are given.</summary>
internal static class ViewMessages
{
    public const string ViewId = "棋子表现 ID 必须大于 0。";
    public const string ItemId = "棋子配置 ID 必须大于 0。";
    public const string ItemType = "棋子类型必须是 A、B、C、D 中的一种。";
    public const string Level = "棋子等级必须大于 0。";
    public const string BubbleData = "气泡表现数据必须包含有效的到期时间和金币数量。";
    public const string PlainWithBubbleData = "普通物品不能携带气泡表现数据。";
    public const string Column = "棋格列索引不能小于 0。";
    public const string Row = "棋格行索引不能小于 0。";
    public const string Obstacle = "棋格障碍类型无效。";
    /// <summary>
    /// The constructor of MergeCellViewData uses this for any obstacle type but Normal that comes
    /// without an item.
    /// </summary>
    public const string ObstacleWithoutItem = "半级或全级障碍格必须包含棋子表现数据。";
    public const string ShopId = "棋盘 ViewData 的 ShopId 必须大于 0。";
    public const string NoCells = "棋盘 ViewData 必须至少包含一列和一行。";
    public const string StartRow = "棋盘 ViewData 的可见区域起始行必须位于棋盘范围内。";
    public const string ColumnOutside = "棋格列索引超出 ViewData 范围。";
    public const string RowOutside = "棋格行索引超出 ViewData 范围。";

    public const string NotInitialized = "MergeBoardView 尚未初始化。";
    public const string OtherBoard = "新的 BoardViewData 与当前棋盘身份或尺寸不一致。";

    public static string StartRowOutside(int row) => $"新的可见区域起始行 {row} 超出范围。";

    /// <summary>
    /// The column comes first here, whereas the other texts with a position put the row first: row
    /// 2, column 5 reads (5, 2).
    /// </summary>
    public static string ChangeOutside(MergeCellViewData cell) =>
        $"变化棋格坐标 ({cell.ColumnIndex}, {cell.RowIndex}) 超出当前棋盘范围。";

    /// <summary>
    /// One line of key=value fields, with the row before the column in Cell.
    /// </summary>
    public static string NobodyHears(MergeBoardPointerData press) =>
        "[MergeBubbleFlow] Stage=BoardInputRejected Reason=PointerDownSubscriberMissing "
            + $"Cell=({press.RowIndex},{press.ColumnIndex}) "
        + $"PointerId={press.PointerId} ScreenPosition={press.WorldPosition}.";

    public static string CellMissing(int row, int column) => $"棋盘 ViewData 坐标 ({row}, {column}) 缺少棋格数据。";

    /// <summary>
    /// The first pair is what the cell says of itself, the second is where it was found in the
    /// array.
    /// </summary>
    public static string CellMisplaced(MergeCellViewData cell, int row, int column) =>
        $"棋格 ViewData 坐标 ({cell.RowIndex}, {cell.ColumnIndex}) 与数组位置 ({row}, {column}) 不一致。";
}
