/*
 * Gives the town, puzzle, pack, baby care and dodovav features a typed call for each of their
 * events, and passes name and values on to Send. Nothing is kept between calls, so their order
 * matters only to whoever reads the events. The event names and keys are strings apart from the
 * method names, as Baby_Care_Show sends BabyCareShow: renaming a method leaves the recorded data
 * as it was, while changing a string starts a new event or key.
 */
namespace LumoGame;

public static partial class TLog
{
    public static void Townlet_Show() => Send("Townlet_show", ("action", "show"));

    public static void Townlet_NewTask(int task_id, bool time_limit) =>
        TownTask("Townlet_task_new", task_id, time_limit);

    public static void Townlet_RefreshTask(int task_id, bool time_limit) =>
        TownTask("Townlet_task_refresh", task_id, time_limit);

    public static void Townlet_FinishTask(int task_id, bool time_limit) =>
        TownTask("Townlet_task_finish", task_id, time_limit);

    public static void Townlet_task_finish_no_rewards(int task_id, bool time_limit) =>
        TownTask("Townlet_task_finish_no_rewards", task_id, time_limit);

    public static void Townlet_Weeklytask(int level, int turn) =>
        Send("Towlet_weeklytask", ("level", level), ("turn", turn));

    /// <summary>
    /// The event has nothing to tell but that it happened, so it carries a constant 1 under its own
    /// name.
    /// </summary>
    public static void Puzzle_unclocked() => Send("Puzzle_unclocked", ("Puzzle_unclocked", 1));

    public static void Puzzle_begin_show() => Send("Puzzle_begin_show", ("Puzzle_begin_show", 1));

    public static void Puzzle_main_show() => Send("Puzzle_main_show", ("Puzzle_main_show", 1));

    /// <summary>
    /// The level travels under the key Level_Abs, not under "level" as in other events.
    /// </summary>
    public static void Puzzle_completed(int id, int level) =>
        Send("Puzzle_completed", ("id", id), ("Level_Abs", level));

    public static void Puzzle_finish_show(int num, int pieces) =>
        Send("Puzzle_finish_show", ("num", num), ("pieces", pieces));

    public static void Pack_unlocked() => Send("Pack_unlocked");

    public static void Pack_main_show() => Send("Pack_main_show");

    public static void Pack_begin_show(int volumeId) => Send("Pack_begin_show", ("id", volumeId));

    /// <summary>
    /// The key "id" holds a theme here but a volume in Pack_volume_finish, so an id can be read
    /// only together with the name of its event.
    /// </summary>
    public static void Pack_theme_finish(int themeId) => Send("Pack_theme_finish", ("id", themeId));

    public static void Pack_volume_finish(int volumeId) => Send("Pack_volume_finish", ("id", volumeId));

    public static void Baby_Care_Window_Show() => Send("BabyCareWindowShow");

    public static void Baby_Care_Show() => Send("BabyCareShow");

    public static void Baby_Care_Volume_Clear(int id) => Send("BabyCareVolumeClear", ("id", id));

    /// <summary>
    /// The stage is what "id" means in this event.
    /// </summary>
    public static void Baby_Care_Finish(int stage, int hammerCount) =>
        Send("BabyCareFinish", ("id", stage), ("hammer", hammerCount));

    public static void dodovav_open() => Send("dodovav_open");

    public static void dodovav_order_complete() => Send("dodovav_order_complete");

    public static void dodovav_guide_step(int stepId) => Send("dodovav_guide_step", ("step_id", stepId));

    /// <summary>
    /// The count goes under num_int, the key that the currency events use for their amounts.
    /// </summary>
    public static void dodovav_box_get(int count) => Send("dodovav_box_get", ("num_int", count));

    public static void dodovav_box_open(int count) => Send("dodovav_box_open", ("num_int", count));

    public static void dodovav_active_daily(int floorId) => Send("dodovav_active_daily", ("floor_id", floorId));

    public static void dodovav_floor_start(int floorId) => Send("dodovav_floor_start", ("floor_id", floorId));

    public static void dodovav_floor_complete(int floorId) => Send("dodovav_floor_complete", ("floor_id", floorId));

    public static void dodovav_order_reward(int level) => Send("dodovav_order_reward", ("level", level));

    public static void dodovav_deco_upgrade(int floorId, int decorationId) =>
        Send("dodovav_deco_upgrade", ("floor_id", floorId), ("deco_id", decorationId));

    /// <summary>
    /// Keeps the keys of the town's task events the same and turns the flag into a number:
    /// Townlet_NewTask(7, true) sends Townlet_task_new with task_id 7 and time_limit 1.
    /// </summary>
    private static void TownTask(string path, int id, bool timed) =>
        Send(path, ("task_id", id), ("time_limit", timed ? 1 : 0));
}
