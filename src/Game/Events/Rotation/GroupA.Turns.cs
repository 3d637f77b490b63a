namespace LumoGame;

// Starting and ending the events.
public sealed partial class GroupA
{
    /// <summary>A turn that began further ahead than any time zone explains was begun by a wrong clock.</summary>
    private static readonly TimeSpan LongestWayBack = TimeSpan.FromDays(2);

    private Dictionary<string, IRotatedEvent>? events;

    private bool IsOpen => _data is not null && IsActivityGroupCanOpen();

    public void OnAppInit() => Turn(atAppStart: true);

    public void OnShowMainUI() => Turn(atAppStart: false);

    public void OnHandleDialogShow(bool fromTileGame)
    {
        if (!IsOpen || !GameEntry.UI.HasUIForm(UIFormType.MainPageUI)) return;
        foreach (var name in _activityLoopNames)
            if (Find(name) is { IsEnable: true } running) running.ShowDialogs(this);
    }

    public bool CanEndActivity(string activityName) => Find(activityName) is { CanEnd: true };

    public void ActivityOver(string activityName)
    {
        if (Runs(activityName) && SpecifyActivityIsOverTime(activityName)) End(activityName);
    }

    public void ForceNextActivity()
    {
        if (IsOpen && Data is { Waiting: true, ForceNext: ActivityName.BabyCare })
            Start(Data.ForceNext, atAppStart: false);
    }

    /// <summary>Cuts the running event short, whatever it still owes, and starts the named one afresh.</summary>
    internal void GiveTurnTo(string activityName)
    {
        if (!IsOpen)
            throw new FormatException($"The rotation needs level {Activity_StartLevel} and day {Activity_StartDay}");
        if (!Data.Waiting) End(Data.Now);
        Sleeper.Rotation.Wake();
        Start(activityName, atAppStart: true);
    }

    private IRotatedEvent? Find(string activityName) =>
        (events ??= PlugIns.Make<IRotatedEvent>().ToDictionary(static found => found.Name))
            .GetValueOrDefault(activityName);

    private void Turn(bool atAppStart)
    {
        if (!IsOpen) return;
        if (!Data.Waiting)
        {
            var name = Data.Now;
            var state = Check(name, atAppStart);
            if (state == ActivityState.OverTime && CanEndActivity(name)) End(name);
            if (state != ActivityState.Sleep) return;
            // The event has lost its record, and would hold the turn for ever.
            _data!.Change(data => data.SetActivityEnd(name));
        }
        if (Sleeper.Rotation.Rests()) return;
        if (Data.HasWaitDay(0) && Next(atAppStart) is { } next) Start(next, atAppStart);
    }

    private ActivityState Check(string name, bool atAppStart)
    {
        if (Load(name, atAppStart) is not { IsEnable: true } running) return ActivityState.Sleep;
        if (new DateTime(Data.NowActivityStartTime) - TimeUtils.Now > LongestWayBack)
        {
            _data!.Change(data => data.SetActivityStart(name));
            running.Redate();
        }
        return SpecifyActivityIsOverTime(name) ? ActivityState.OverTime : ActivityState.InProgress;
    }

    private string? Next(bool atAppStart)
    {
        // Where this record was lost, an event may still be running by its own.
        if (Data.IsEmpty() && Data.ActivityLoops.Find(name => Load(name, atAppStart) is { IsEnable: true })
            is { } running)
            return running;
        var first = Data.GetNextActivityInLoop();
        return Data.ActivityLoops.SkipWhile(name => name != first).Concat(Data.ActivityLoops)
            .FirstOrDefault(name => Find(name) is not null);
    }

    private IRotatedEvent? Load(string name, bool atAppStart)
    {
        if (Find(name) is not { } found) return null;
        found.Load(atAppStart);
        var moment = atAppStart ? nameof(OnAppInit) : nameof(OnShowMainUI);
        DebugLogUtils.Log($"[ActivityLoopGroup][GroupA][{name}_{moment}]");
        if (!atAppStart || !found.Migrate()) return found;
        _data!.Change(data => data.SetActivityStart(name));
        if (!found.IsEnable) found.Start();
        return found;
    }

    private void Start(string name, bool atAppStart)
    {
        if (Load(name, atAppStart) is not { } next) return;
        _data!.Change(data => data.SetActivityStart(name));
        if (!next.IsEnable) next.Start();
    }

    private void End(string name)
    {
        _data!.Change(data => data.SetActivityEnd(name));
        Find(name)?.End();
    }
}
