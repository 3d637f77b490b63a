/*
 * Takes reports of coins, diamonds, gifts, boosters and sign-in data and does nothing with them:
 * the bodies are empty, so a call sends, queues and stores nothing. Callers still evaluate their
 * arguments. Constant gives callers the numbers for boosters.
 */
namespace LumoGame;

public static partial class TLog
{
    public static void coin_gain(string source_type, int num, int current_level, int current_chapter, string? gain_type = null, string? level_type = null) { }

    public static void diamond_gain(string source_type, int num, int current_level, int current_chapter) { }

    public static void sliver_coin_gain(string source_type, int num) { }

    public static void coin_use(string source_type, int num) { }

    public static void coin_cost(string source_type, int num) { }

    public static void gift_gain(string source_type, int num, int current_level, int current_chapter) { }

    public static void booster_gain(int type, int current_level, string source, int num, int diamond_cost) { }

    public static void level_group(int daily_status) { }

    public static void login_user_data_sync(string action, string userData) { }

    public static void Login_load(string login_load_result) { }

    /// <summary>The numbers by which events name boosters.</summary>
    public static class Constant
    {
        /// <summary>
        /// The same kind of booster has one number in the bottom bar and another on the board: a
        /// round bomb is 2 in the first and 12 on the second. The numbers are distinct, with gaps
        /// at 3, 8, 17 and 18. Being constants, they are compiled into the code that uses them, so
        /// a changed value needs its callers rebuilt.
        /// </summary>
        public const int
            Booster_BottomBar_MagicWand = 1,
            Booster_BottomBar_RoundBomb = 2,
            Booster_BottomBar_ColorBomb = 4,
            Booster_Add5Step = 5,
            Booster_BottomBar_HorizontalBomb = 6,
            Booster_BottomBar_VerticalBomb = 7,
            Booster_Add3Step = 9,
            Booster_Board_HorizontalBomb = 10,
            Booster_Board_VerticalBomb = 11,
            Booster_Board_RoundBomb = 12,
            Booster_Board_ColorBomb = 13,
            Booster_Board_Combation = 14,
            Booster_Board_Balloon = 15,
            Booster_Board_FlyBomb = 16,
            Booster_Add15Step = 19,
            Booster_DoubleReward = 20,
            Booster_CoinUp25 = 21;
    }
}
