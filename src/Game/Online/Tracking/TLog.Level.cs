/*
 * Accepts tracking calls about levels and boosters with empty bodies: the values are dropped, and
 * nothing is sent or stored. The caller's arguments are still evaluated, so whatever computing
 * them does or throws still happens.
 */
namespace LumoGame;

public static partial class TLog
{
    public static void game_entrance(string source, string action, string level) { }

    public static void level_success(int current_level, int failTime) { }

    public static void level_record(CandyGameRecorder record, LevelStatus status, int failTimes, int duration) { }

    public static void RecordOnUserLevelChange(int level) { }

    public static void booster_use(int type, int level, string level_type, string source, int num) { }

    public static void booster_show(int type, string action, int button, int level, string level_type, string diamond_status) { }

    public static void diamond_use(string source_type, int num) { }
}
