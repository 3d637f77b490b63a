/*
 * Singletons for timed events whose start-up methods have empty bodies: start-up code can call
 * Init, OnAppInit or OnAppStart on them in any order, and nothing is set up or changed by it.
 */
namespace LumoGame;

/// <summary>Turns the timed events in rotation.</summary>
[NotBuilt]
public sealed class ActivityLoopManager : MonoSingleton<ActivityLoopManager>
{
    public void Init() { }

    public void OnAppInit() { }
}

[NotBuilt]
public sealed class TileCollectManager : Singleton<TileCollectManager>
{
    public void Init() { }
}

[NotBuilt]
public sealed class WeeklyCompetitionManager : MonoSingleton<WeeklyCompetitionManager>
{
    public void OnAppStart() { }
}

[NotBuilt]
public sealed class StreakWinManager : MonoSingleton<StreakWinManager>
{
    public void Init() { }
}

[NotBuilt]
public sealed class AmorelSeasonManager : MonoSingleton<AmorelSeasonManager>
{
    public void Init() { }
}
