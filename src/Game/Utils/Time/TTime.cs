/*
 * Reaches the running app's clock for game code; the scale is the clock's own, while the pause
 * flag is held apart and setting it doesn't touch the scale.
 */
namespace LumoGame;

/// <summary>The running game's time.</summary>
[StandsReady]
public static class TTime
{
    private static readonly PerGame<bool> pause = new();

    public static bool PasueTime { get => pause.Value; set => pause.Value = value; }

    public static float timeScale { get => App.Current.Clock.Scale; set => App.Current.Clock.Scale = value; }

    public static float unscaledTime => (float)App.Current.Clock.RealNow;

    public static float realtimeSinceStartup => (float)App.Current.Clock.RealNow;

    public static void ResumeTimeScale() => timeScale = 1;
}
