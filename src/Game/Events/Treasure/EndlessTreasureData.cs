namespace LumoGame;

public enum EndlessTreasureConfigType { None, Base, ADRoas }

/// <summary>The running turn, or the last one.</summary>
public sealed class EndlessTreasureData
{
    public const int Chests = 3, LoopLength = 9, TurnSeconds = 96 * 3600, RestSeconds = 36 * 3600;

    /// <summary>Steps taken, as they count towards the chests.</summary>
    public int Count;

    /// <summary>Which chests are opened.</summary>
    public List<bool> PickUpState = [false, false, false];

    /// <summary>Steps taken, as the place in the loop.</summary>
    public int Index;

    /// <summary>The stamp at which the turn ends, or the rest after it; 0 before the first turn.</summary>
    public long EndTime;

    /// <summary>The turn is over, and the next has yet to begin.</summary>
    public bool IsResting;

    public int Version = 2;
    public EndlessTreasureConfigType ConfigType;

    /// <summary>0 or 1, by turns.</summary>
    public int Theme;

    /// <summary>
    /// The ticks of the player's clock at which the turn began. Other versions know no more; a journey moves them.
    /// </summary>
    public long StartTime
    {
        get => EndTime == 0 ? 0 : TimeUtils.GetDateTime(EndTime - TurnSeconds - (IsResting ? RestSeconds : 0)).Ticks;
        set
        {
            if (EndTime == 0 && value > 0)
                EndTime = TimeUtils.ConvertDateTimeLong(new DateTime(value)) + TurnSeconds;
        }
    }

    public int GetRound(int offset) => (Index + offset) % LoopLength;

    public bool IsSound() => this is { Count: >= 0, Index: >= 0, EndTime: >= 0, PickUpState.Count: Chests };
}
