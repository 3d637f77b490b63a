/*
 * Supplies the Chinese texts with which the bubble and gift box code throws its exceptions;
 * WrongDraw takes the rejected draw so that the text can show it.
 */
namespace Merge;

/// <summary>Bubbles and gift boxes.</summary>
internal static class SupplyMessages
{
    public const string OnlyBubbles = "只有气泡物品可以转换为钻石。";
    public const string NoConfigPath = "礼盒配置路径不能为空。";
    public const string NothingDrawn = "礼盒权重抽取未能命中任何物品。";
    public const string CommitWithoutRecord = "礼盒预扣提交时总存档已经不可用。";
    public const string RollbackWithoutRecord = "礼盒预扣回滚时总存档无效。";
    public const string NoCoins = "用户金币数据尚未初始化。";

    public static string WrongDraw(double draw) => $"气泡随机数必须位于 [0, 1)，当前为 {draw}。";
}
