/*
 * Turns what a player gains and spends into tracking events. Coins, diamonds, silver and crystals
 * go through Gain or Use, which fix the keys for them, while cash sends its numbers as text. Coin
 * and diamond gains take level and chapter from the caller; the other events read them at the
 * moment of the call, so a call made after a level change tells the new level.
 */
namespace LumoGame;

public static partial class TLog
{
    /// <summary>
    /// Zero while there is no player.
    /// </summary>
    private static int Chapter => Player?.ChapterID ?? 0;

    public static void coin_gain(string? source_type, int num, int current_level, int current_chapter,
        string? gain_type = null, string? level_type = null) =>
        Gain("coin_gain", Given(source_type), num, current_level, current_chapter);

    public static void diamond_gain(string? source_type, int num, int current_level, int current_chapter) =>
        Gain("diamond_gain", source_type, num, current_level, current_chapter);

    public static void sliver_coin_gain(string? source_type, int num) =>
        Gain("sliver_gain", Given(source_type), num, Level, Chapter);

    public static void crystal_gain(string? source_type, int num) =>
        Gain("crystal_gain", Given(source_type), num, Level, Chapter);

    public static void coin_use(string? source_type, int num) => Use("coin_use", source_type, num);

    public static void diamond_use(string? source_type, int num) => Use("diamond_use", source_type, num);

    public static void sliver_coin_use(string? source_type, int num) => Use("sliver_use", source_type, num);

    public static void crystal_use(string? source_type, int num) => Use("crystal_use", source_type, num);

    /// <summary>
    /// The chapter comes from the story's record here, not from Chapter.
    /// </summary>
    public static void cash_use(int num_int, int character_id, int item_id) =>
        Send("cash_use", ("num_int", Text(num_int)), ("current_level", Text(Level)),
            ("current_chapter", Text(StoryRecorder.Current.chapterId)), ("character_id", Text(character_id)),
            ("item_id", Text(item_id)));

    /// <summary>
    /// Tells the level before the current one: at level 12 the event says 11.
    /// </summary>
    public static void cash_gain(int num_int) =>
        Send("cash_gain", ("num_int", Text(num_int)), ("current_level", Text(Level - 1)));

    /// <summary>
    /// The amount stays a number here, unlike in the cash events.
    /// </summary>
    private static void Gain(string path, object? source, int num, int level, int chapter) =>
        Send(path, ("source_type", source), ("num_int", num), ("current_level", level), ("current_chapter", chapter));

    private static void Use(string path, string? source, int num) =>
        Send(path, ("source_type", Given(source)), ("current_level", Level), ("current_chapter", Chapter),
            ("num_int", num));
}
