namespace LumoGame;

/// <summary>A message that the device shows while the game is closed; rows of one NotificationId take turns.</summary>
public sealed class DRNotification : DataRow
{
    public int NotificationId { get; private set; }
    public string Title { get; private set; } = "";
    public string Body { get; private set; } = "";

    /// <summary>The day since the first start; 0 means any.</summary>
    public int LtLimit { get; private set; }

    /// <summary>1 within hours of the day (hour × 100 + minute), 2 after minutes.</summary>
    public int ScheduleType { get; private set; }

    public int ScheduleValue1 { get; private set; }
    public int ScheduleValue2 { get; private set; }
    public string Land { get; private set; } = "";
    public string Condition { get; private set; } = "";
    public int ConditionValue { get; private set; }
    public int Loop { get; private set; }
    public int LimitPerDay { get; private set; }

    public int ScheduleValueCount => CountNumbered();

    public int GetScheduleValue(int id) => ByNumber<int>(id);

    public int GetScheduleValueAt(int index) => ByPosition<int>(index);
}
