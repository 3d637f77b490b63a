/*
 * Turns the reward texts of the tables into pairs of item and count, and sorts items into kinds.
 * Parse is the base: HoldsPack and Problems build on it, and other rule classes call it before
 * they compare gifts. IsNone decides which texts count as no reward, for which Parse gives an
 * empty array.
 */
using static LumoGame.Constant.Item;

namespace Tools;

/// <summary>Reads the text "item:count,item:count" of a reward, and says what is wrong with it.</summary>
internal static class Rewards
{
    private const int LeastSeconds = 60;

    public static bool IsTimed(int item) => item is >= 101 and <= 108;

    public static bool IsPack(int item) => Enum.IsDefined((CardPackType)item);

    /// <summary>Whether the player can spend it, use it, take it into a level or open it.</summary>
    public static bool IsOfUse(int item) => item switch
    {
        >= BottomBarHorizontalBomb and <= BoardColorBomb => IsOffered((BoosterType)(item - BottomBarHorizontalBomb)),
        >= BoardHorizontalBomb_Limit and <= BoardColorBomb_Limit =>
            IsOffered(BoosterType.BoardHorizontalBomb + (item - BoardHorizontalBomb_Limit)),
        Live or Diamond or Constant.Item.Coin or Photo_Pieces or MergeGiftBox => true,
        Live_Limit or limit_Step5 or limit_double_reward or limit_coin_up25 => true,
        _ => IsPack(item),
    };

    public static bool HoldsPack(params string[] texts) => texts.SelectMany(Parse).Any(entry => IsPack(entry.Item));

    public static bool IsNone(string text) => text is "" or "-1" or "-1.0";

    /// <summary>
    /// An entry that is not two whole numbers becomes (0, 0) instead of being dropped: "2:100,x"
    /// gives (2, 100) and (0, 0). So the length still counts it, and Problems reports it by its
    /// item of 0.
    /// </summary>
    public static (int Item, int Count)[] Parse(string text) =>
        IsNone(text) ? [] : [.. text.Split(',').Select(entry => entry.Split(':'))
            .Select(parts => parts.Length == 2 && int.TryParse(parts[0], out var item)
                && int.TryParse(parts[1], out var count) ? (item, count) : default)];

    public static IEnumerable<string> Problems(string text, DesignData data)
    {
        var items = Parse(text);
        foreach (var (item, count) in items)
        {
            // An entry gets only the first message that fits, so an unreadable one is not also
            // called an unknown item.
            if (item <= 0 || count <= 0) yield return $"\"{text}\" is no list of item:count";
            else if (!data.Has<DRItem>(item)) yield return $"there is no item {item}";
            else if (!IsOfUse(item)) yield return $"nothing in the game can use item {item}";
            else if (IsTimed(item) && count < LeastSeconds) yield return $"item {item} lasts {count} seconds only";
        }
        if (items.DistinctBy(entry => entry.Item).Count() < items.Length)
            yield return $"\"{text}\" holds an item twice";
        // All is true for an empty array, so without the length test a row with no reward would be
        // reported.
        if (items.Length > 0 && items.All(entry => IsPack(entry.Item)))
            yield return $"\"{text}\" holds card packs alone";
    }

    private static bool IsOffered(BoosterType type) =>
        BoosterHelper.boosterTypeForGameBottom.Contains(type) || BoosterHelper.startDialogTypes.Contains(type);
}
