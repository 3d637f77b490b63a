namespace LumoGame;

/// <summary>One coming home: the hub has opened, or a level has been left.</summary>
public sealed record HomeArrival(bool FromTileGame, bool IsWin);

/// <summary>Runs all steps in one go. Their dialogs wait for one another in the queue of forms.</summary>
public sealed class PopupQueue
{
    /// <summary>
    /// After so many popups, offers and lessons wait for the next coming home. One popup may lead to another.
    /// </summary>
    private const int Enough = 2;

    private readonly SortedList<HomeStep, Action<HomeArrival>> steps = [];

    private HomeStep running;
    private (HomeStep After, HomeArrival Arrival)? held;
    private List<SingleUIInfo> leftOver = [];
    private int opened;

    public IEnumerable<HomeStep> Steps => steps.Keys;

    /// <summary>The player has been stopped often enough: whatever can come later does.</summary>
    public bool IsFull => opened + Waiting.Count >= Enough;

    private static List<SingleUIInfo> Waiting => GameEntry.UI.CacheUIInfo;

    public void Add(HomeStep step, Action<HomeArrival> run) => steps.Add(step, run);

    public void Add(HomeStep step, Action run) => Add(step, _ => run());

    /// <summary>Shows something at each coming home where it is due, until the player has answered it.</summary>
    public void AddOnce(HomeStep step, string key, Func<bool> isDue, Action<Action> show) => Add(step, () =>
    {
        if (!FirstTimes.IsOver(key) && isDue()) show(() => FirstTimes.Set(key, isOver: true));
    });

    /// <summary>The player is coming home: from now on popups are counted.</summary>
    public void Begin()
    {
        opened = 0;
        leftOver = [.. Waiting];
    }

    public void CountOpened(UIFormType form)
    {
        if (GameEntry.DataTable.Row<DRUIForm>((int)form) is { Mutex: true }) opened++;
    }

    /// <summary>While a pass is held, no other begins.</summary>
    public void Run(HomeArrival arrival)
    {
        if (held is not null) return;
        Calendar.Instance.Look();
        Run(arrival, steps);
    }

    /// <summary>Called by a step: the later ones wait until the pass is resumed or dropped.</summary>
    public void Hold(HomeArrival arrival) => held = (running, arrival);

    public void Resume()
    {
        if (held is not var (after, arrival)) return;
        held = null;
        Run(arrival, steps.Where(step => step.Key > after));
    }

    public void Drop() => held = null;

    private void Run(HomeArrival arrival, IEnumerable<KeyValuePair<HomeStep, Action<HomeArrival>>> remaining)
    {
        foreach (var (step, run) in remaining)
        {
            if (step > HomeStep.AlbumHint && IsFull) break;
            running = step;
            GameEntry.UI.OpenInTurn(() => run(arrival));
            if (held is not null) break;
        }
        // What is new comes before what has waited since the last time.
        foreach (var waiting in leftOver.Where(Waiting.Remove).ToArray()) Waiting.Add(waiting);
    }
}
