namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private readonly int[] flagCounts = new int[sizeof(Flag) * 8];

    /// <summary>Every flag whose count is above zero.</summary>
    public Flag RaisedFlags { get; private set; }

    public bool IsAtRest => !GetFlags(~Flag.RestingFlags) && IsTurnOver;

    public bool GetFlag(Flag flag) => GetFlags(flag);

    /// <summary>Whether any of them is up.</summary>
    public bool GetFlags(Flag flags) => (RaisedFlags & flags) != 0;

    public int GetFlagCount(Flag flag) => flagCounts[SlotOf(flag)];

    public void SetFlag(Flag flag, bool on) => SetFlagCount(flag, on ? 1 : 0);

    /// <summary>For actions that overlap: the flag stays up until the last of them has ended.</summary>
    public void AddFlagCount(Flag flag) => SetFlagCount(flag, GetFlagCount(flag) + 1);

    public void MinusFlagCount(Flag flag) => SetFlagCount(flag, Math.Max(0, GetFlagCount(flag) - 1));

    public void ClearFlag()
    {
        Array.Clear(flagCounts);
        RaisedFlags = Flag.None;
    }

    private void SetFlagCount(Flag flag, int count)
    {
        flagCounts[SlotOf(flag)] = count;
        RaisedFlags = count > 0 ? RaisedFlags | flag : RaisedFlags & ~flag;
    }

    private static int SlotOf(Flag flag) =>
        BitOperations.IsPow2((long)flag)
            ? BitOperations.TrailingZeroCount((long)flag)
            : throw new ArgumentException($"{flag} is not one flag.");
}
