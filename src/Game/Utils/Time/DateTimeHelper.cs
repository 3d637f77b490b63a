namespace LumoGame;

/// <summary>What a <see cref="DateTimeHelper"/> saves.</summary>
[StandsReady]
public sealed class DateTimeHelperData
{
    public int Version = DateTimeHelper.CurrentVersion;
    public DateTime StartTime;
    public DateTime PreCheckPassNaturalDayTime;
}

/// <summary>Tells an activity when a new day has begun, also one that began while the game was closed.</summary>
[StandsReady]
public sealed class DateTimeHelper : Component
{
    public const int CurrentVersion = 1;

    private static readonly PerGame<Dictionary<string, DateTimeHelper>> dicHelper = new(static () => []);

    private float cutDownTime = 1;
    private DateTimeHelperData? data;

    public string ActivityKey { get; private set; } = "";

    public Action<DateTimeHelperData>? VersionChangedEvent { get; set; }

    /// <summary>A day has begun since the record was last checked, while the game was closed.</summary>
    public Action? HasPassNaturalDayEvent { get; set; }

    /// <summary>Once a second.</summary>
    public Action? PerMinuteEvent { get; set; }

    /// <summary>A day begins while the game runs.</summary>
    public Action? PassNaturalDayEvent { get; set; }

    public static DateTimeHelper GetHelper(string key)
    {
        var name = key + "_DateTimeHelper";
        if (dicHelper.Value.TryGetValue(name, out var known) && known.Alive()) return known;
        var helper = new Node(name).Add<DateTimeHelper>();
        helper.ActivityKey = name;
        return dicHelper.Value[name] = helper;
    }

    public void StartWork()
    {
        var now = TimeUtils.Now;
        if (PrefsUtils.IsExist(ActivityKey) && PrefsUtils.GetObject<DateTimeHelperData>(ActivityKey, "") is { } saved)
        {
            data = saved;
            VersionChangedEvent?.Invoke(saved);
            if (!saved.PreCheckPassNaturalDayTime.IsSameDay(now)) HasPassNaturalDayEvent?.Invoke();
        }
        else data = new DateTimeHelperData { StartTime = now, PreCheckPassNaturalDayTime = now };
        Save();
    }

    public void Save() => PrefsUtils.SetObject(ActivityKey, data);

    protected override void OnUpdate()
    {
        cutDownTime -= Node.App.Clock.Delta;
        if (cutDownTime > 0) return;
        cutDownTime = 1;
        if (data is not null) Check(data);
    }

    private void Check(DateTimeHelperData record)
    {
        PerMinuteEvent?.Invoke();
        if (PassNaturalDayEvent is null || TimeUtils.IsToday(record.PreCheckPassNaturalDayTime)) return;
        record.PreCheckPassNaturalDayTime = TimeUtils.Now;
        PassNaturalDayEvent();
    }
}
