/*
 * Accepts tracking calls about pages, settings and diamond costs with empty bodies, so that they
 * record nothing.
 */
namespace LumoGame;

public static partial class TLog
{
    public static void main_page_enter() { }

    public static void level_entrance() { }

    public static void language_setting(string action, string? before) { }

    public static void diamond_cost(string source, int amount) { }

    public static void hp_show(int sourceType, int action, int diamonds) { }
}
