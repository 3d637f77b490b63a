namespace Merge;

/// <summary>What the screen asks of the board, and what the board tells its views.</summary>
internal static class PlayMessages
{
    public static string NotInitialized(string what) => $"MergePresenter 尚未初始化，不能{what}。";

    public static string ChangedOutside(int row, int column) => $"Board变化坐标 ({row}, {column}) 超出当前棋盘范围。";
}
