/*
 * Does nothing in either call, so callers go on unaffected.
 */
namespace LumoGame;

[NotBuilt]
public static class AdHelper
{
    public static void RecoardIfHasPersistence() { }

    public static void RecoardIfHasPersistenceClose() { }
}
