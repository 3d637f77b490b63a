/*
 * Sends the events for start-up, pages, story, tasks, settings and engine failures. Send and
 * Record add the player's level and progress; SimpleRecord leaves them out, which suits the
 * loading steps and failures that can come before there is a player. All three end in
 * RecordInternal, which holds an event back until reporting has started. Two pieces of state are
 * changed here: the flag for a first home page visit, and ErrorPath, which the shop events read
 * later.
 */
namespace LumoGame;

public static partial class TLog
{
    /// <summary>
    /// One millisecond short of an hour; home_page_show drops a longer stay.
    /// </summary>
    private const long LongestPageTime = 3_599_999;

    /// <summary>
    /// Turns true after the first home page visit that is really sent, so a visit dropped for its
    /// duration doesn't use up the first one.
    /// </summary>
    private static readonly PerGame<bool> hasRecordHomePage = new();

    public static void device_active() => SimpleRecord("device_active");

    /// <summary>
    /// The token makes RecordInternal tell attribution as well as analytics.
    /// </summary>
    public static void loading_page_enter() => SimpleRecord("loading_page_enter", null, TokenOf("loading_page_enter"));

    public static void loading_page_show(int time)
    {
        SimpleRecord("loading_page_show", new() { ["time"] = Text(time) }, TokenOf("loading_page_show"));
        // Marks a launch since the last store_purchase, which sets 0. It is stored at once, even
        // while the event itself still waits for consent.
        ErrorPath = 1;
    }

    public static void loading_login() => SimpleRecord("loading_login", null, TokenOf("loading_login"));

    public static void main_page_enter() => Record("main_page_enter", null, TokenOf("main_page_enter"));

    /// <summary>The start is in milliseconds since 1970.</summary>
    public static void home_page_show(long startTime)
    {
        // A start 5,000 ms ago gives 5000. A start of 0 gives decades and a start in the future
        // gives a negative number; the next line drops both.
        var duration = (long)(App.Current.Clock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds - startTime;
        if (duration is < 1 or > LongestPageTime) return;
        // The time here is no duration: it is "0" for the first visit sent and "1" for later ones.
        Send("home_page_show", ("time", hasRecordHomePage.Value ? "1" : "0"), ("duration", Text(duration)));
        hasRecordHomePage.Value = true;
    }

    /// <summary>
    /// Given leaves the parameter out when the text is null or empty.
    /// </summary>
    public static void todo_list_show(string? source_type) =>
        Send("todo_list_show", ("source_type", Given(source_type)));

    public static void todo_list_click(string? source_type, string? task_id, string? click_record) =>
        Send("todo_list_click", ("source_type", Given(source_type)), ("task_id", Given(task_id)),
            ("click_record", Given(click_record)));

    public static void game_entrance(string? source_type, string? action, string? current_level,
        string? task_id = null) =>
        Send("game_entrance", ("source_type", Given(source_type)));

    public static void chapter_step()
    {
        // Read once, so that the four values describe the same place. The chapter given here also
        // keeps Record from adding its own, since Record only fills in missing keys.
        var place = StoryRecorder.Current;
        Send("chapter_step", ("chapter", place.chapterSequence), ("scene", place.scene), ("talk", place.talk),
            ("order", place.order));
    }

    public static void chapter_comingsoon() => Send("chapter_comingsoon");

    /// <summary>
    /// A diamond cost of 0 or less is left out, while a coin cost of 0 is sent.
    /// </summary>
    public static void task_finished(int record, int coin_cost, string? task_type, string? unlock_tape,
        int diamond_cost, int choose_record, string? task_name, int chapter, int chapterOrder, int choose_order) =>
        Send("task_finished", ("coin_cost_int", coin_cost), ("diamond_cost_int", When(diamond_cost > 0, diamond_cost)),
            ("chapter", chapter), ("chapter_order", chapterOrder));

    public static void noti_status(string source, string type, string action) =>
        Send("noti_status", ("source", source), ("type", type), ("action", action));

    /// <summary>
    /// Only null is left out here; an empty text is still sent, unlike with Given.
    /// </summary>
    public static void rate_show(int record, string? action, string? star) =>
        Send("rate_show", ("record", Text(record)), ("action", When(action is not null, action)),
            ("star", When(star is not null, star)));

    public static void language_record(string source_type) =>
        Send("language_record", ("device_lan", $"{LocalizationComponent.SystemLanguage}"),
            ("source_type", source_type));

    public static void language_setting(string action, string? before_lan) =>
        Send("language_setting", ("action", action), ("before_lan", When(before_lan is not null, before_lan)));

    public static void wardrobe_show(int source_type) => Send("wardrobe_show", ("source_type", Text(source_type)));

    public static void engine_exception(string condition, string stackTrace) =>
        Failure("engine_exception", condition, stackTrace);

    public static void engine_error(string condition, string stackTrace)
    {
        // The graphics driver's complaints are many and say nothing about the game.
        if (!condition.Contains("[EGL]")) Failure("engine_error", condition, stackTrace);
    }

    /// <summary>
    /// Goes through SimpleRecord, so that a failure can be recorded without reading the player's
    /// level or progress.
    /// </summary>
    private static void Failure(string path, string condition, string stackTrace) =>
        SimpleRecord(path, new() { ["condition"] = condition, ["stack_trace"] = stackTrace });

    /// <summary>
    /// A path without a configured token gives an empty text, and RecordInternal then skips
    /// attribution but still sends the event to analytics.
    /// </summary>
    private static string TokenOf(string path) =>
        ServiceSettings.Current.Attribution.EventTokens.GetValueOrDefault(path, "");
}
