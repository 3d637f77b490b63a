/*
 * Holds the texts for faults in the table of things and for questions the catalog can't answer.
 * The reward and extra item texts become part of a fault that MergeItemCatalog logs when it
 * refuses the table, while most of the others are messages of the exceptions it throws.
 */
namespace Merge;

/// <summary>The table of things, and what is asked of it.</summary>
internal static class ItemMessages
{
    public const string RewardMissing = "不能为空。";
    public const string RewardNotPositive = "必须使用 rewardId:count 格式，并且奖励Id和数量都必须大于0。";
    public const string RewardWithPacks = "兼容奖励不能包含卡包。";
    public const string NextLevelTooEarly = "BrioMergeItems 数据表尚未通过校验，不能解析合成结果。";
    public const string ExtrasTooEarly = "BrioMergeItems 数据表尚未通过校验，不能解析合成副产物。";
    public const string NoGem = "BrioMergeItems 中不存在气泡破碎所需的 C 类 1 级钻石物品。";

    public static string RewardUnreadable(Exception error) => $"格式错误：{error.Message}";

    public static string RewardTooLarge(Exception error) => $"数值超出范围：{error.Message}";

    /// <summary>
    /// The number is shown to people and counts from 1, so callers add 1 to the array index.
    /// </summary>
    public static string WrongExtraItem(int number, string entry) => $"第 {number} 项“{entry}”必须使用“正整数ItemId:正整数数量”格式。";

    public static string NoResult(int id) => $"BrioMergeItems 中不存在合成结果 ItemId {id}。";

    public static string NoResultToExtend(int id) => $"BrioMergeItems 中不存在合成结果 ItemId {id}，不能解析副产物。";

    public static string NoExtraItem(int id, int extra) => $"BrioMergeItems ItemId {id} 的 ExtraItem 引用了无效物品 {extra}。";

    /// <summary>
    /// Also the answer before validation, when no chain has a known top level.
    /// </summary>
    public static string NoTopLevel(MergeItemType type) => $"尚未解析 {type} 类物品的最高等级。";

    public static string AboveTopLevel(MergeItemRuntimeData item, int most) =>
        $"物品 {item.ItemId} 的等级 {item.Level} 超过配置最高等级 {most}。";
}
