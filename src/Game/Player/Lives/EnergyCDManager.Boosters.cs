namespace LumoGame;

public sealed partial class EnergyCDManager
{
    private static readonly BoosterType[] CountedBoosters =
        [BoosterType.BoardColorBomb, BoosterType.BoardHorizontalBomb, BoosterType.BoardRoundBomb, BoosterType.Step5,
            BoosterType.DoubleReward];

    private readonly float[] leftTimes = new float[CountedBoosters.Length];

    private bool AnyBoosterRuns => leftTimes.Any(static left => left > 0);

    /// <summary>Seconds left of a timed booster; none for a kind that is not counted down here.</summary>
    public float? LeftTimeOf(BoosterType type) =>
        Array.IndexOf(CountedBoosters, type) is var index and >= 0 ? leftTimes[index] : null;

    /// <summary>Stores the seconds of every timed booster, and when they stood so.</summary>
    public void SaveLimitTime()
    {
        foreach (var (type, left) in CountedBoosters.Zip(leftTimes)) BoosterHelper.SetLeftTimeBoardBooster(type, left);
        BoosterHelper.SetBoardBoosterPasueTime();
    }

    /// <summary>Takes the time since the last save off the timed boosters.</summary>
    public void CheckLimitTime()
    {
        LoadLimitTime();
        if (BoosterHelper.GetBoardBoosterPasueTime() is > 0 and var savedAt)
            RunDownLimitTime(Math.Max(0, BoosterHelper.UtcSeconds - savedAt));
        SaveLimitTime();
    }

    internal void AddLeftTime(BoosterType type, int seconds)
    {
        if (Array.IndexOf(CountedBoosters, type) is var index and >= 0) leftTimes[index] += seconds;
        SaveLimitTime();
    }

    private void LoadLimitTime() =>
        Array.ConvertAll(CountedBoosters, BoosterHelper.GetLeftTimeBoardBooster).CopyTo(leftTimes, 0);

    /// <summary>True when a booster has ended thereby.</summary>
    private bool RunDownLimitTime(float seconds)
    {
        var ended = false;
        foreach (ref var left in leftTimes.AsSpan())
        {
            ended |= left > 0 && left <= seconds;
            left = MathF.Max(0, left - seconds);
        }
        return ended;
    }
}
