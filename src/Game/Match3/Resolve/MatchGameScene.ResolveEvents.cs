/*
 * Passes candies and merges on to the holiday gift, the floating icons, level stamps and the
 * analytics log; an absent gift, icon manager or stamp is skipped.
 */
namespace MatchGame.Scenes;

// Where events and analytics hear of what happens on the board.
public sealed partial class MatchGameScene
{
    private void OfferHolidayGift(Candy candy)
    {
        if (candy.CanHorizontalOrVerticalMatch()) holidayGift?.OnGeneratorCreateCandy(candy);
    }

    private static void ShowCollectIcon(Candy candy)
    {
        if (MatchFloatingIconManager.Instance is { } icons) icons.CheckShowCandy(candy);
    }

    /// <summary>
    /// ClearCell calls this before TargetAction hands the piece on.
    /// </summary>
    private static void CollectLevelNpcStamp(Tile? tile)
    {
        if (tile is Candy { LevelNpcStamp: { } stamp }) stamp.Collect();
    }

    private void LogSystemMerge() => TLog.booster_gain(TLog.Constant.Booster_Board_HorizontalBomb, currentSelectLevel, "system_merge", 1, 0);
}
