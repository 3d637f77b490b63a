/*
 * Calls ShowAnim without booking a reward; the button's instance must already exist.
 */
namespace LumoGame;

internal static class EntryActs
{
    [Act("mall-gifts", "lets so many gift boxes, and as many again, fly into the mall's button at home")]
    private static void FlyGifts(int count) => DodOvavEntry.Instance!.ShowAnim(count, doubled: true, null);
}
