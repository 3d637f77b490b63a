/*
 * Builds the texts that MergeBoardConfigValidatorTool reports. Nothing is checked here: each
 * method only puts the given numbers into its sentence, so rows and columns must already be
 * counted from 1 when they are passed in.
 */
namespace Merge;

/// <summary>What is wrong in the file of a floor's first board.</summary>
internal static class BoardConfigMessages
{
    public const string NoBoard = "棋盘配置对象为空。";
    public const string NoRows = "棋盘 rows 不能为空。";

    public static string ShopIdNotPositive(int id) => $"ShopId 必须大于 0，当前值为 {id}。";

    public static string TooFewRows(int least, int count) => $"棋盘至少需要 {least} 行，当前只有 {count} 行。";

    public static string RowMissing(int row) => $"Row {row}: 行数据为空。";

    public static string RowWithoutCells(int row) => $"Row {row}: 格子数组为空。";

    /// <summary>
    /// The second number is the length required, the third the one found: (2, 7, 6) says that row 2
    /// must have 7 cells but has 6.
    /// </summary>
    public static string WrongRowLength(int row, int right, int length) => $"Row {row}: 必须包含 {right} 格，当前为 {length} 格。";

    public static string CellMissing(int row, int column) => $"Row {row} Col {column}: 格子数据为空。";

    public static string CellItemNegative(int row, int column, int id) =>
        $"Row {row} Col {column}: ItemId 不能小于 0，当前值为 {id}。";

    public static string CellItemUnknown(int row, int column, int id) =>
        $"Row {row} Col {column}: ItemId {id} 在物品配置中不存在。";

    public static string CellObstacleUnknown(int row, int column, int type) =>
        $"Row {row} Col {column}: ObstacleType 值 {type} 无效。";

    public static string CellObstacleEmpty(int row, int column) =>
        $"Row {row} Col {column}: 半级或全级障碍格必须包含 ItemId 大于 0 的物品。";
}
