namespace LumoGame;

/// <summary>Sorts players by their level, for reports. No rule depends on it.</summary>
public sealed class AdUserGroupManager : Singleton<AdUserGroupManager>
{
    public string Label => PuzzleMatchManager.CurrentLevel switch { >= 1 and <= 26 => "C", >= 27 and <= 65 => "B",
        _ => "A" };

    public int InterAdShowLimit => Label == "A" ? 30 : 60;
}
