/*
 * Reads the running game's state into amounts by item id and writes such amounts as one sorted
 * text, so that a test can compare a whole reward in a single assertion. A test keeps the result
 * of Now() from before the reward and hands it to Gained() afterwards. Shown() writes what the
 * open popups claim in the same form, so both texts can be held against each other.
 */
using System.Globalization;

namespace Game.Tests;

/// <summary>Everything that a reward can add to, by the item's id, and what the open reward popups say.</summary>
internal static class Belongings
{
    /// <summary>
    /// Items measured by the time they have left, not by stock; Now() reads them through Minutes.
    /// </summary>
    private static readonly IReadOnlyDictionary<int, BoosterType> Timed = new Dictionary<int, BoosterType>
    {
        [102] = BoosterType.BoardHorizontalBomb, [103] = BoosterType.BoardVerticalBomb,
        [104] = BoosterType.BoardRoundBomb, [105] = BoosterType.BoardColorBomb,
        [106] = BoosterType.Step5, [107] = BoosterType.DoubleReward,
    };

    /// <summary>
    /// The argument must come from Now(): each present key is looked up in it, and a missing one
    /// throws. What has shrunk appears with a minus sign.
    /// </summary>
    public static string Gained(IReadOnlyDictionary<int, long> before) =>
        Text(Now().Select(item => (item.Key, item.Value - before[item.Key])));

    public static Dictionary<int, long> Now()
    {
        // Remaining seconds are rounded up to whole minutes, so 1795 becomes (1795 + 59) / 60 * 60
        // = 1800, and a grant of half an hour still reads as such after a few frames.
        var unlimited = EnergyCDManager.Instance;
        var now = new Dictionary<int, long>
        {
            [Constant.Item.Diamond] = Wallet.Diamonds,
            [Constant.Item.Coin] = Wallet.Coins,
            [Constant.Item.Live_Limit] = unlimited.IsInNoConsumeStatus()
                ? Minutes(unlimited.CountDownEnd!.Value - TimeUtils.GetTimeStamp(true))
                : 0,
            [Constant.Item.limit_coin_up25] = Minutes(DailyCoinGiftManager.Instance.CurrentCD),
            [Constant.Item.Photo_Pieces] = PhotoPuzzleManager.Instance.Pieces,
        };
        for (var type = BoosterType.Lollipop; type <= BoosterType.BoardColorBomb; type++)
            now[BoosterHelper.GetItemIdByBoosterType(type)] = BoosterHelper.GetStock(type);
        foreach (var (item, type) in Timed) now[item] = Minutes(BoosterHelper.GetTimelimitBoardBooster(type));
        return now;
    }

    /// <summary>One text for each popup that is open.</summary>
    public static string Shown() => string.Join(" + ",
    [
        .. GameEntry.UI.GetForms<PurchaseSuccessDialog>().Select(static popup => Text(
            popup.Node.FindAll<PurchaseSuccessCell>()
            .Select(static cell => (cell.data!.rewardID, (long)cell.data.rewardNum)))),
        .. GameEntry.UI.GetForms<CommonRewardDialog>().Select(static popup => Text(
        [
            (Constant.Item.Diamond, Amount(popup.DiamondImage, popup.TxtDiamondCount)),
            (Constant.Item.Coin, Amount(popup.CoinImage, popup.TxtCoinCount)),
        ])),
    ]);

    /// <summary>Granted are whole minutes, and a few seconds may have passed since.</summary>
    private static long Minutes(long seconds) => (seconds + 59) / 60 * 60;

    /// <summary>
    /// A hidden picture counts as 0 without its label being parsed, so old text there does no harm;
    /// thousands separators are accepted.
    /// </summary>
    private static long Amount(Node picture, Label text) =>
        picture.Active ? long.Parse(text.Text, NumberStyles.Number, CultureInfo.InvariantCulture) : 0;

    /// <summary>
    /// Sorting by id, then amount, makes the text independent of the source's order: (3, 10), (1,
    /// 0), (2, 5) gives "2:5 3:10".
    /// </summary>
    private static string Text(IEnumerable<(int Item, long Amount)> items) => string.Join(' ',
        items.Where(static item => item.Amount != 0).Order().Select(static item => $"{item.Item}:{item.Amount}"));
}
