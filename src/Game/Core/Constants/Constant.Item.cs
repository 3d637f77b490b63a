/*
 * Gives item ids their names and sorts them into groups by number. The group tests and GetPriority
 * compare ranges, so the numbers themselves carry meaning: an id placed between two others joins
 * their group without any change to the tests.
 */
namespace LumoGame;

public static partial class Constant
{
    /// <summary>Item ids.</summary>
    public static partial class Item
    {
        /// <summary>
        /// Keep each group in one unbroken run, and keep the first and last names of a run at its
        /// ends, because the tests below refer to those.
        /// </summary>
        public const int
            Live = 1,
            Diamond = 2,
            Coin = 3,
            BottomBarHorizontalBomb = 4,
            BottomBarRoundBomb = 5,
            BottomBarVerticalBomb = 6,
            BottomBarColorBomb = 7,
            MagicWand = 8,
            BoardHorizontalBomb = 9,
            BoardVerticalBomb = 10,
            BoardRoundBomb = 11,
            BoardColorBomb = 12,
            Moves3 = 13,
            Moves5 = 14,
            SliverCoin = 15,
            Crystal = 16,
            Money = 17,
            Live_Limit = 101,
            BoardHorizontalBomb_Limit = 102,
            BoardVerticalBomb_Limit = 103,
            BoardRoundBomb_Limit = 104,
            BoardColorBomb_Limit = 105,
            limit_Step5 = 106,
            limit_double_reward = 107,
            limit_coin_up25 = 108,
            FrenzyGift = 200,
            Booster_Gloves = 1001,
            Booster_RollBack = 1002,
            Booster_Fan = 1003,
            Booster_Magnet = 1004,
            Booster_AddSlot = 1005,
            Booster_Limit_AddSlot = 1006,
            marriageTile = 2001,
            Pack_Normal = 3001,
            Pack_Sliver = 3002,
            Pack_Golden = 3003,
            Pack_GOREGEOUS = 3004,
            Photo_Pieces = 4001,
            MergeGiftBox = 6001;

        /// <summary>
        /// True from 3001 to 3004. A further pack needs both this upper bound and the one in
        /// GetPriority moved.
        /// </summary>
        public static bool ItemIdIsPack(int id) => id is >= Pack_Normal and <= Pack_GOREGEOUS;

        /// <summary>
        /// True from 101 to 108; FrenzyGift at 200 lies outside.
        /// </summary>
        public static bool ItemIdIsTimeLimit(int id) => id is >= Live_Limit and <= limit_coin_up25;

        /// <summary>
        /// Covers 4 to 8, so MagicWand counts, while the Board bombs from 9 on and the Booster ids
        /// from 1001 on don't.
        /// </summary>
        public static bool ItemIsBasicBooster(int id) => id is >= BottomBarHorizontalBomb and <= MagicWand;

        /// <summary>Where a reward stands in a list; lower comes first.</summary>
        public static int GetPriority(int id) => id switch
        {
            >= Pack_Normal and <= Pack_GOREGEOUS => 0,
            Coin => 5,
            Diamond => 6,
            Live_Limit => 7,
            >= BoardHorizontalBomb_Limit and <= BoardColorBomb_Limit => 8,
            limit_double_reward => 9,
            limit_coin_up25 => 10,
            limit_Step5 => 11,
            _ => 999,
        };

        /// <summary>
        /// Suits a sort: Coin (5) against Diamond (6) is negative, so Coin comes first. Ids of one
        /// rank give 0, such as two packs, or Live and Money at 999, and List.Sort may leave those
        /// in any order.
        /// </summary>
        public static int ComparePriority(int a, int b) => GetPriority(a).CompareTo(GetPriority(b));
    }
}
