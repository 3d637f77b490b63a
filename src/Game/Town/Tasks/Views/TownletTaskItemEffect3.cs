namespace LumoGame;

/// <summary>The card that slides in when a wish of the town has moved on.</summary>
[NotBuilt]
public sealed class TownletTaskItemEffect3 : Component
{
    /// <summary>Called when the player taps the waiting card away.</summary>
    public Action? OnSkipCallback { get; set; }

    public void Fire(TownletTaskData taskData, int process) => Node.Destroy();
}
