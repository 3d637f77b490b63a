namespace LumoGame;

/// <summary>Sorts players by their level, for reports. No rule depends on it.</summary>
[StandsReady]
public sealed class AdUserGroupManager : Singleton<AdUserGroupManager>
{
    public string Label => PuzzleMatchManager.CurrentLevel switch { < 1 or > 65 => "A", <= 26 => "C", _ => "B" };

    public int InterAdShowLimit => Label == "A" ? 30 : 60;
}
