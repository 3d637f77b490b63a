/*
 * Holds the texts for broken rules of the board: factories and results of a merge, obstacle cells
 * that change state, and the replacement of one cell by another. Most begin with the name of a
 * class in brackets. Cells are given as column first, then row, the reverse of
 * BoardConfigMessages; both are plain integers, so swapped arguments would compile and name the
 * wrong cell.
 */
namespace Merge;

/// <summary>Cells, things and rules.</summary>
internal static class BoardMessages
{
    public const string NoNextItemFactory = "[MergeBoardModel]:合成升级物品工厂不能为 null。";
    public const string NoExtraItemFactory = "[MergeBoardModel]:合成副产物工厂不能为 null。";
    public const string NoBubbleItemFactory = "[MergeBoardModel]:合成气泡物品工厂不能为 null。";
    public const string WrongBubble = "[MergeBoardModel]:气泡必须是包裹合成结果同款物品的独立新实例。";
    public const string NoExtras = "[MergeBoardModel]:合成副产物工厂不能返回 null。";
    public const string CommitWithoutCell = "[MergeBoardModel]:当前棋格和替换棋格都不能为 null。";
    public const string AdvanceWithoutGem = "推进视口时无法将气泡转换为 C 类 1 级钻石。";

    public static string CannotEmpty(int column, int row) => $"[MergeCellRuntimeData]:障碍格 ({column}, {row}) 不能清空物品。";

    public static string NotHalf(int column, int row) =>
        $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 不是半级障碍，不能执行半级障碍清除迁移。";

    public static string ClearedWithoutItem(int column, int row) =>
        $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 清除半级障碍时必须提供替换物品。";

    public static string NotFull(int column, int row) =>
        $"[MergeCellRuntimeData]:棋格 ({column}, {row}) 不是全级障碍，不能降为半级障碍。";

    public static string FullWithoutItem(int column, int row) =>
        $"[MergeCellRuntimeData]:全级障碍格 ({column}, {row}) 缺少物品，不能降为半级障碍。";

    /// <summary>
    /// States the rule with the values that broke it: for a target of level 3, only a result of the
    /// same type and level 4 fits.
    /// </summary>
    public static string NotNextLevel(MergeItemRuntimeData target, MergeItemRuntimeData result) =>
        "[MergeBoardModel]:合成结果必须与目标棋子类型相同且等级恰好增加 1。\n"
        + $"目标：Type={target.ItemType}, Level={target.Level}；结果：Type={result.ItemType}, Level={result.Level}。";

    public static string ExtraMissing(int index) => $"[MergeBoardModel]:合成副产物列表第 {index} 项不能为空。";

    public static string ExtraNotOfItsOwn(int index) => $"[MergeBoardModel]:合成副产物列表第 {index} 项必须是独立创建的普通物品实例。";

    /// <summary>
    /// Reads the cell's own coordinates, so it needs a cell that is not null; CommitWithoutCell
    /// covers the other case.
    /// </summary>
    public static string CommitOutside(MergeCellRuntimeData cell) =>
        $"[MergeBoardModel]:棋格 ({cell.ColumnIndex}, {cell.RowIndex}) 不属于当前棋盘，不能提交替换。";

    public static string CommitOutdated(MergeCellRuntimeData cell) =>
        $"[MergeBoardModel]:棋格 ({cell.ColumnIndex}, {cell.RowIndex}) 已经发生变化，不能使用旧状态覆盖当前状态。";

    /// <summary>
    /// Shows both coordinates, since the fault lies in their difference.
    /// </summary>
    public static string CommitElsewhere(MergeCellRuntimeData cell, MergeCellRuntimeData replacement) =>
        $"[MergeBoardModel]:替换前后的棋格坐标不一致，当前坐标为 ({cell.ColumnIndex}, {cell.RowIndex})，"
        + $"替换坐标为 ({replacement.ColumnIndex}, {replacement.RowIndex})。";
}
