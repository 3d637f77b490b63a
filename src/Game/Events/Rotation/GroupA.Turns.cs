namespace LumoGame;

// Whose turn it is, and when it passes on.
public sealed partial class GroupA
{
    private const long AtOnce = 0;

    private readonly Dictionary<string, IRotatedEvent> events =
        PlugIns.Make<IRotatedEvent>().ToDictionary(static found => found.Name);

    /// <summary>
    /// The stamp at which the turn passes on: at once while nobody has it, and not by itself while an event whose time
    /// is over still waits for the player.
    /// </summary>
    public long? TurnEnds
    {
        get
        {
            if (IsOutOfReach) return AtOnce;
            if (!IsOpen) return null;
            if (Data.Waiting) return Sleeper.Rotation.Rests() ? null : AtOnce;
            // An event that has lost its record would hold the turn for ever.
            if (!Running.IsEnable) return AtOnce;
            if (!Data.IsOver) return EndTime;
            return Running.CanEndActivity ? AtOnce : null;
        }
    }

    private bool IsOpen => _data is not null && IsActivityGroupCanOpen();

    /// <summary>The player goes on with a saved game that has not come so far.</summary>
    private bool IsOutOfReach => _data is { Value.Waiting: false } && !IsActivityGroupCanOpen();

    private IRotatedEvent Running => events[Data.Now];

    /// <summary>Ends the event that has the turn and begins the next one, unless the player has to act first.</summary>
    public void PassTurn()
    {
        if (!Data.Waiting)
        {
            if (!IsOutOfReach && Running is { IsEnable: true, CanEndActivity: false })
            {
                _data!.Change(static data => data.IsOver = true);
                Running.Close();
                return;
            }
            End(Data.Now);
        }
        if (IsOpen && !Sleeper.Rotation.Rests()) Start(Next());
    }

    /// <summary>The player has finished the running event early.</summary>
    public void EndTonight() =>
        _data!.Change(static data => data.NowActivityEndTime = TimeUtils.GetToday().AddDays(1).Ticks);

    /// <param name="fromTileGame">After a level, or as the game starts, events also invite.</param>
    public void OnHandleDialogShow(bool fromTileGame)
    {
        if (!IsOpen || Data.Waiting || !UIManager.TryGetMainPageUI(out _)) return;
        if (SpecifyActivityIsOverTime(Data.Now))
        {
            Running.ShowResult();
            return;
        }
        if (fromTileGame) Running.ShowDialogs();
    }

    /// <summary>Cuts the running event short, whatever it still owes, and starts the named one afresh.</summary>
    internal void GiveTurnTo(string activityName)
    {
        if (!IsOpen)
            throw new FormatException($"The rotation needs level {Activity_StartLevel} and day {Activity_StartDay}");
        if (!Data.Waiting) End(Data.Now);
        Sleeper.Rotation.Wake();
        Start(activityName);
    }

    private string Next()
    {
        // Where this record was lost, an event may still be running by its own.
        var running = Data.IsEmpty() ? Data.ActivityLoops.Find(name => events[name].IsEnable) : null;
        return running ?? Data.GetNextActivityInLoop();
    }

    private void Start(string name)
    {
        _data!.Change(data => data.SetActivityStart(name));
        if (!Running.IsEnable) Running.Start();
    }

    private void End(string name)
    {
        _data!.Change(data => data.SetActivityEnd(name));
        events[name].End();
    }
}
