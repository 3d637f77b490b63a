namespace Merge;

/// <summary>What the merge board says when it is used wrongly. Other tools search logs for these words, so they stay as they are.</summary>
internal static class Messages
{
    /// <summary>Cells, things and rules.</summary>
    public static class Board
    {
        public static string CannotEmpty(int column, int row) => $"[MergeCellRuntimeData]:障碍格 ({column}, {row}) 不能清空物品。";

        public static string NotHalf(int column, int row) => $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 不是半级障碍，不能执行半级障碍清除迁移。";

        public static string ClearedWithoutItem(int column, int row) => $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 清除半级障碍时必须提供替换物品。";

        public static string NotFull(int column, int row) => $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 不是全级障碍，不能降为半级障碍。";

        public static string FullWithoutItem(int column, int row) => $"[MergeCellRuntimeData]:全级障碍格 ({column}, {row}) 缺少物品，不能降为半级障碍。";
    }

    /// <summary>The records that the views are given.</summary>
    public static class View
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
        public const string ObstacleWithoutItem = "半级或全级障碍格必须包含棋子表现数据。";
        public const string ShopId = "棋盘 ViewData 的 ShopId 必须大于 0。";
        public const string NoCells = "棋盘 ViewData 必须至少包含一列和一行。";
        public const string StartRow = "棋盘 ViewData 的可见区域起始行必须位于棋盘范围内。";
        public const string ColumnOutside = "棋格列索引超出 ViewData 范围。";
        public const string RowOutside = "棋格行索引超出 ViewData 范围。";

        public static string CellMissing(int row, int column) => $"棋盘 ViewData 坐标 ({row}, {column}) 缺少棋格数据。";

        public static string CellMisplaced(MergeCellViewData cell, int row, int column) =>
            $"棋格 ViewData 坐标 ({cell.RowIndex}, {cell.ColumnIndex}) 与数组位置 ({row}, {column}) 不一致。";
    }
}
