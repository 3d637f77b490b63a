namespace Tools;

/// <summary>
/// A time at which she plays: the hour of the day, for how long at most, and how many levels she feels like.
/// </summary>
internal sealed record Session(double Hour, TimeSpan Length, int Levels);

/// <summary>When and how long she plays on a day: four times, or only at noon and in the evening.</summary>
internal sealed class DayPlan
{
    private static readonly double[] Hours = [7.5, 12.5, 17, 20.5], BusyHours = [12.5, 20.5];

    public DayPlan(Random chance, bool isBusy) => Sessions =
    [
        .. from hour in isBusy ? BusyHours : Hours
           where chance.Next(6) > 0
           select new Session(hour + chance.NextDouble(), TimeSpan.FromMinutes(40), chance.Next(2, 5)),
    ];

    public IReadOnlyList<Session> Sessions { get; }
}
