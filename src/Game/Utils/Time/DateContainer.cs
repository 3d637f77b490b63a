using System.Text.Json.Serialization;

namespace LumoGame;

/// <summary>A date inside a saved record, written as its ticks; 0 is "not set".</summary>
public sealed class DateContainer
{
    public long ticks;

    public DateContainer() { }

    public DateContainer(DateTime dateTime) => SetValue(dateTime);

    /// <summary>What is no date was never set.</summary>
    [JsonIgnore]
    public DateTime dateTime
    {
        get => TimeUtils.IsDate(ticks) ? new(ticks) : default;
        set => ticks = value.Ticks;
    }

    public void SetValue(DateTime dateTime) => ticks = dateTime.Ticks;

    public void SetValue(long Ticks) => ticks = Ticks;

    public bool IsZero() => ticks == 0;
}
