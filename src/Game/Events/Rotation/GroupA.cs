namespace LumoGame;

/// <summary>The events that take turns in one place of the rotation.</summary>
[NotBuilt]
public sealed class GroupA
{
    private static readonly PerGame<bool> justStarted = new(() => true);

    /// <summary>The player has not been home yet in this run.</summary>
    public static bool onAppStart { get => justStarted.Value; set => justStarted.Value = value; }
}
