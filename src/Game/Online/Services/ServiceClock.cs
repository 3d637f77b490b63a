namespace LumoGame;

/// <summary>Holds the waits of outside services, which belong to no scene or form.</summary>
public sealed class ServiceClock : MonoSingleton<ServiceClock>
{
    /// <summary>Calls in a later frame, even after no seconds at all.</summary>
    public static void After(float realSeconds, Action call) =>
        Instance.Run(Later(Wait.RealSeconds(realSeconds), call));

    private static IEnumerator<Wait> Later(Wait wait, Action call)
    {
        yield return wait;
        call();
    }
}
