/*
 * Takes notice of match entry and tab changes with empty bodies.
 */
namespace LumoGame;

[NotBuilt]
public static class DodOvavSound
{
    public static void PrepareForMatchEntry() { }

    public static void SetMallTabActive(bool active, bool isMallUnlocked) { }
}
