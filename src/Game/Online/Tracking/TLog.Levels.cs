/*
 * Sends the events of levels, bonus levels and boosters. Each method maps its arguments to the
 * keys of one event and hands them to Send, with Given, When and Text shaping some values on the
 * way. Level events mostly carry plain numbers, while bonus level events turn theirs into text, so
 * the type of a value depends on its event. Nothing is stored here.
 */
using System.Globalization;

namespace LumoGame;

public static partial class TLog
{
    /// <summary>
    /// The one status that counts as a win; with any other, such as 0 or 2, level_record says
    /// "fail".
    /// </summary>
    private const int StatusWon = 1;

    /// <summary>
    /// The same level goes out as current_level and as user_level. The rate is passed through When
    /// with the condition that the level was not won.
    /// </summary>
    public static void level_record(int current_level, int status, int failTimes, int diamond_cost, int use_step,
        int extra_step_diamond, int extra_step_AD, int continue_show, float targe_rate, int duration) =>
        Send("level_record", ("current_level", current_level), ("user_level", current_level),
            ("use_step_int", use_step),
            ("extra_step_diamond_int", extra_step_diamond), ("extra_step_AD_int", extra_step_AD),
            ("continue_show", continue_show), ("targe_rate", When(status != StatusWon, targe_rate)),
            ("status", status == StatusWon ? "success" : "fail"), ("fail_times_int", failTimes),
            ("diamond_cost_int", diamond_cost), ("duration", duration));

    public static void level_success(int current_level, int failTime) =>
        Send("level_success", ("current_level", current_level), ("fail_times", failTime));

    /// <summary>
    /// Takes the level from the player's state at the time of the call, so it has to be called
    /// before that level changes.
    /// </summary>
    public static void level_entrance() => Send("level_entrance", ("current_level", Level), ("action", "click"));

    public static void level_group(int daily_status) => Send("level_group", ("daily_status", daily_status));

    /// <summary>
    /// The level comes as text here and may be null, as may the other two, so all three pass
    /// through Given.
    /// </summary>
    public static void level_failed(string? current_level, string? action, string? click_record) =>
        Send("level_failed", ("current_level", Given(current_level)), ("action", Given(action)),
            ("click_record", Given(click_record)));

    /// <summary>
    /// The level argument is sent as previous_level. The duration is written with two decimals and
    /// a point in every culture, so 12.5 becomes "12.50", and it depends on being above zero.
    /// </summary>
    public static void bonus_level_record(int current_level, int is_first, int step, int gain_coin, float duration) =>
        Send("bonus_level_record", ("previous_level", Text(current_level)), ("is_first", Text(is_first)),
            ("step", Text(step)), ("gain_coin", Text(gain_coin)),
            ("duration", When(duration > 0, duration.ToString("0.00", CultureInfo.InvariantCulture))));

    /// <summary>
    /// The level goes under previous_level, as in bonus_level_record, so that both events can be
    /// matched by it.
    /// </summary>
    public static void bonus_level_success(int type, string? current_level, int order, int coin_number) =>
        Send("bonus_level_success", ("previous_level", Given(current_level)), ("order", Text(order)),
            ("type", Text(type)),
            ("coin_number", Text(coin_number)));

    public static void booster_gain(int type, int current_level, string? source, int num, int diamond_cost) =>
        Send("booster_gain", ("type", type), ("current_level", current_level), ("source", source), ("num_int", num),
            ("diamond_cost_int", diamond_cost));

    /// <summary>
    /// Here get_type tells where the booster came from, while booster_gain uses the key source.
    /// </summary>
    public static void booster_use(int type, int current_level, string level_type, string get_type, int num) =>
        Send("booster_use", ("type", type), ("current_level", current_level), ("level_type", level_type),
            ("get_type", get_type), ("num_int", num));

    /// <summary>The numbers by which events name boosters.</summary>
    public static class Constant
    {
        /// <summary>
        /// The numbers have gaps, so a loop over a range can't stand for this list. Renumbering a
        /// booster would split its events between two values, and reusing a number would mix two
        /// boosters.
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
