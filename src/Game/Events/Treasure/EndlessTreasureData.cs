namespace LumoGame;

public enum EndlessTreasureConfigType { None, Base, ADRoas }

/// <summary>The running turn, or the last one.</summary>
public sealed class EndlessTreasureData
{
    public const int Chests = 3, LoopLength = 9;

    /// <summary>Steps taken, as they count towards the chests.</summary>
    public int Count;

    /// <summary>Which chests are opened.</summary>
    public List<bool> PickUpState = [false, false, false];

    /// <summary>Steps taken, as the place in the loop.</summary>
    public int Index;

    /// <summary>Ticks of the player's clock; 0 before the first turn.</summary>
    public long StartTime;

    public int Version = 2;
    public EndlessTreasureConfigType ConfigType;

    /// <summary>0 or 1, by turns.</summary>
    public int Theme;

    public int GetRound(int offset) => (Index + offset) % LoopLength;

    public bool IsSound() => this is { Count: >= 0, Index: >= 0, StartTime: >= 0, PickUpState.Count: Chests }
        && StartTime < DateTime.MaxValue.Ticks;
}
