/*
 * Asks the operating system whether it is Android or iOS; Editor is constantly false.
 */
namespace LumoGame;

/// <summary>Where the game runs.</summary>
[StandsReady]
public static class Platform
{
    public static bool Editor => false;

    public static bool Android => OperatingSystem.IsAndroid();

    public static bool IOS => OperatingSystem.IsIOS();
}
