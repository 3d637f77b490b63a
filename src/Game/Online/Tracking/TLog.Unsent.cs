/*
 * Gives features a method to call at moments that are not measured: the bodies are empty, so a
 * call has no effect beyond evaluating its arguments. A body would normally end in Send, which
 * adds the player's level and progress and waits for consent, or in SimpleRecord where there may
 * be no player yet. Send passes null on as a value, so optional texts need Given or When to be
 * left out.
 */
namespace LumoGame;

// Moments that features mark but that nobody evaluates at present. To measure one, give it a body.
public static partial class TLog
{
    public static void activeD_ad_click_T(int count) { }
    public static void activeD_ad_shown_T(int count) { }
    public static void adcrash_popup_show(string? ad_tag) { }
    public static void ads_block(int type, string? platform, string? ad_space, string? ad_tag, int tu) { }
    public static void ads_block_close(int type, string? platform, string? ad_space, string? ad_tag, int tu) { }
    public static void booster_balloon_show(string? action) { }
    /// <summary>
    /// Record adds user_level by itself, but only when the key is missing. A body that sends
    /// current_level under that key would replace the default, and under another key both would go
    /// out.
    /// </summary>
    public static void booster_show(int type, string? action, int click_record, int current_level,
        string? level_type, string? diamond_status)
    { }
    public static void catalog_entrance_click() { }
    public static void catalog_popup_click(int sourceType, string? action) { }
    /// <summary>
    /// Takes a finished duration, where clothing_page_show and makeup_page_show take a start.
    /// </summary>
    public static void catalog_popup_show(int sourceType, int duration) { }
    public static void chapter_auto_play(string? action) { }
    /// <summary>
    /// Record fills in "chapter" with the length of the player's story history unless the caller
    /// gives that key, so a body that sends this chapter under it decides the value, as
    /// task_finished does.
    /// </summary>
    public static void chapter_play(int chapter, int chapterId, int lineId, int lineSeq, string? storyId,
        string? action, string? lastChapterId, string? state)
    { }
    public static void chapter_skip(string? action) { }
    public static void chapter_upgrade(string? action, int type) { }
    public static void closet_page_show(int characterId) { }
    public static void clothing_page_dress_click(string? record) { }
    /// <summary>
    /// Takes a start, so a body has to work out the duration itself. In home_page_show the start is
    /// in milliseconds since 1970, and stays under 1 ms or of an hour and more are dropped.
    /// </summary>
    public static void clothing_page_show(long startTime) { }
    public static void coin_cost(string? source_type, int num) { }
    public static void detain_popup(string? action, string? clickRecord) { }
    public static void diamond_cost(string? source_type, int num) { }
    public static void fantasy_pass_step(string? action, int order) { }
    public static void fantasy_pass_v2_step(string? action, int order) { }
    public static void fantasypass_v2_entrance_click(string? action) { }
    public static void gbg_ad_request_fail(string? ad_tag, string? reason, string? type,
        string? network_name, string? placement_id)
    { }
    /// <summary>
    /// The time comes as text, so it would go out just as the caller wrote it; Text takes only
    /// whole numbers.
    /// </summary>
    public static void gbg_ad_shown_fail(string? ad_tag, string? reason, string? time, string? network_name,
        string? placement_id)
    { }
    public static void gbg_ad_shown_time(string? ad_tag, string? time) { }
    public static void gbg_ad_shown_time_backstage(string? ad_tag) { }
    public static void gift_gain(string? source_type, int num, int current_level, int current_chapter) { }
    public static void gift_generate(int level, int stelevelswpan_max_nump) { }
    public static void gift_match_level_step(int level, int step, string? action) { }
    public static void hp_show(int source_type, int action, int diamond_cost) { }
    public static void janegift_directions_click() { }
    public static void janegift_directions_show() { }
    public static void janegift_first_popup_button_click() { }
    public static void janegift_prize_gain(string? stage) { }
    /// <summary>
    /// The total comes from the caller beside its base and extra parts, and nothing here checks
    /// that they add up.
    /// </summary>
    public static void level_extra_coin_gain(string? level_type, int left_moves, int left_booster,
        int base_coin, int extra_coin, int total_coin)
    { }
    public static void login_click(string? type, int source_type) { }
    public static void login_impression(string? type, int source_type) { }
    public static void Login_load(string? login_load_result) { }
    /// <summary>
    /// Inside a body the name login_result means the number and not this method.
    /// </summary>
    public static void login_result(string? type, int source_type, int login_result) { }
    /// <summary>
    /// A call with two arguments picks the overload that has just two parameters, because C#
    /// prefers the one that needs no default. Only a call that gives a source comes here.
    /// </summary>
    public static void login_user_data_sync(string? action, string? userData, string? source = null) { }
    public static void logout_click(string? type, int source_type) { }
    public static void love_task_coinlist(string? action) { }
    public static void makeover_level_step(string? step, string? action, int order) { }
    public static void makeup_page_makeup_click(string? record) { }
    public static void makeup_page_show(long startTime) { }
    public static void match_level_step(int level, int step, string? action) { }
    /// <summary>
    /// The amount is text here but a float in pass_v2_end_reminder_popup, so the two would reach
    /// analytics as different types if passed on unchanged.
    /// </summary>
    public static void newcomer_popup(string? action, string? type, int source, string? num, string? payment_status) { }
    public static void notification_popup(string? action) { }
    public static void pass_v2_directions_popup(string? action) { }
    public static void pass_v2_end_popup(string? action) { }
    public static void pass_v2_end_reminder_popup(string? action, string? type, int current_level,
        int fantasypass_level, int fantasypass_crown, float num, string? payment_status)
    { }
    public static void pass_v2_end_rewards_popup(string? action) { }
    public static void pass_v2_popup_show(int source_type) { }
    public static void pass_v2_star_popup(string? action) { }
    public static void piggybank_directions_show(string? action) { }
    public static void piggybank_icon(string? action) { }
    /// <summary>
    /// Leaves ErrorPath alone. A launch after a purchase is noticed by loading_page_show and
    /// reported with store_payment.
    /// </summary>
    public static void purchase_then_restart() { }
    /// <summary>
    /// Takes the same measures as record_story_jank, but ends in a level where that one ends in a
    /// part; both are plain integers, so the compiler won't notice a mix-up.
    /// </summary>
    public static void record_match_jank(int jank, int bigJank, float recordTime, int level) { }
    public static void record_story_jank(int jank, int bigJank, float recordTime, int part) { }
    public static void sale_popup(string? action, string? type, int source, string? payment_status) { }
    /// <summary>
    /// Takes the form itself and neither reads nor keeps it, so a body has to find the duration
    /// from the form.
    /// </summary>
    public static void ShowPageDuration(GuiForm form) { }
    public static void step_add(int content, string? action, string? clickRecord, int diamond_num) { }
    public static void Store_entrance(string? action) { }
    /// <summary>
    /// Seeing the store doesn't touch ErrorPath; only store_purchase sets it back to 0.
    /// </summary>
    public static void store_impression(int source_type) { }
    public static void store_payment_origin(string? type, int payment_status, int source_type) { }
    public static void super_sale_entrance() { }
    public static void Talk_Choice(string? action, string? currency, int click_record, int click_num) { }
    /// <summary>
    /// For matching keys, note that task_finished sends its coin cost as coin_cost_int and its
    /// chapterOrder as chapter_order.
    /// </summary>
    public static void task_unlocked(int record, int coin_cost, string? task_type, string? task_name,
        int chapter, int chapterOrder)
    { }
    public static void todo_entrance(string? action, string? type) { }
    public static void wheel_entrance_click() { }
    public static void wheel_popup(int source_type, string? action) { }
}
