/*
 * Words the faults that MergeGiftBoxConfigValidatorTool finds, in Chinese: constants where the
 * text is fixed, methods where it shows values from the table. The methods only format, so the
 * caller works out corrected starts and the bounds of gaps beforehand.
 */
namespace Merge;

/// <summary>What is wrong in the table of gift boxes.</summary>
internal static class GiftBoxConfigMessages
{
    public const string NoGiftBoxes = "礼盒配置对象为空。";
    public const string NoStages = "配置为空，至少需要一个掉落段。";
    public const string StageMissing = "掉落段数据为空。";
    public const string LastStageEnds = "最后一段的结束次数必须为无穷大，否则后续开箱次数无法匹配。";
    public const string AfterEndless = "前一段已经没有次数上限，后面不能再添加掉落段。";
    public const string NoItems = "掉落池不能为空，至少需要一个 A 类物品。";
    public const string NoWeight = "掉落池总权重必须大于 0。";

    public static string StartNegative(int first) => $"起始次数不能小于 0，当前为 {first}。";

    public static string EndBeforeStart(int first, int last) => $"起始次数 {first} 大于结束次数 {last}。";

    public static string FirstStart(int first) => $"首次开箱前的累计开启次数为 0，因此首段起始次数必须为 0，当前为 {first}。";

    public static string Overlap(int first, int right) => $"与前一段重叠：当前段从 {first} 开始，正确起始值应为 {right}。";

    /// <summary>
    /// Both ends are included: after a stage that ends at 4, one that starts at 8 leaves 5 to 7.
    /// </summary>
    public static string Gap(int from, int to) => $"与前一段存在空隙：{from} 至 {to} 没有对应的掉落段。";

    /// <summary>
    /// The number counts from 1, so the caller adds 1 to the list index.
    /// </summary>
    public static string ItemMissing(int number) => $"第 {number} 个掉落项为空。";

    public static string ItemIdNotPositive(int number) => $"第 {number} 个掉落项的 ItemId 必须大于 0。";

    public static string ItemUnknown(int id) => $"ItemId {id} 在物品配置中不存在。";

    public static string ItemOfOtherChain(int id) => $"ItemId {id} 不是 A 类，礼盒只能掉落 A 类物品。";

    public static string ItemTwice(int id) => $"ItemId {id} 重复出现，请合并为一个掉落项。";

    public static string WeightNotPositive(int id, int weight) => $"ItemId {id} 的权重必须大于 0，当前为 {weight}。";
}
