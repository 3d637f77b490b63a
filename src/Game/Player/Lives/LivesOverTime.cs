namespace LumoGame;

/// <summary>Missing lives come back one by one, and unlimited ones end.</summary>
public sealed class LivesOverTime : ITimed
{
    public long? Ends => EnergyCDManager.Instance.CountDownEnd;

    public void Turn() => EnergyCDManager.Instance.HandleOffTime();
}
