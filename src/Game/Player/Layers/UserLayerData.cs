namespace LumoGame;

/// <summary>How much somebody plays.</summary>
public enum UserLayerType { Median = 1, Hardcore = 2, Tycoon = 3 }

/// <summary>The player's layer, and the wins of the last two days of play. Dates are written "yyyy-MM-dd".</summary>
public sealed class UserLayerData
{
    public int Version = 1, CurrentLayer = (int)UserLayerType.Median;
    public string LastRefreshDate = "";
    public int LastJudgeActiveDay, LastJudgePassCount;
    public string CurrentPassDate = "";
    public int CurrentPassCount;
    public string PreviousPassDate = "";
    public int PreviousPassCount;
    public string LastRecordedPassDate = "";
    public int LastRecordedPassLevel;

    /// <summary>A player from before the layers was judged once, by all levels won.</summary>
    public bool LegacyLayerCompatibilityDone;
}
