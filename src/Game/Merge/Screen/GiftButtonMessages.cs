/*
 * Builds the warnings that MergeGiftButton logs for box and reserve results it has no toast or
 * dialog for.
 */
namespace Merge;

/// <summary>The page's gift button.</summary>
internal static class GiftButtonMessages
{
    public static string BoxStaysShut(MergeGiftBoxGenerateResultType result) => $"[MergeMainPanel] 礼盒生成失败：{result}。";

    public static string ThingStaysAside(MergeReserveReleaseResultType result) =>
        $"[MergeMainPanel] 暂存物品释放失败：{result}。";
}
