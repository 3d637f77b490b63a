namespace LumoGame;

/// <summary>One coming home: the hub has opened, or a level has been left.</summary>
public sealed record HomeArrival(bool FromTileGame, bool IsWin);

/// <summary>Runs all steps in one go. Their dialogs wait for one another in the queue of forms.</summary>
public sealed class PopupQueue
{
    private readonly SortedList<HomeStep, Action<HomeArrival>> steps = [];

    private HomeStep running;
    private (HomeStep After, HomeArrival Arrival)? held;

    public IEnumerable<HomeStep> Steps => steps.Keys;

    public bool IsHeld => held is not null;

    public void Add(HomeStep step, Action<HomeArrival> run) => steps.Add(step, run);

    public void Add(HomeStep step, Action run) => Add(step, _ => run());

    /// <summary>Shows something at each coming home where it is due, until the player has answered it.</summary>
    public void AddOnce(HomeStep step, string key, Func<bool> isDue, Action<Action> show) => Add(step, () =>
    {
        if (!FirstTimes.IsOver(key) && isDue()) show(() => FirstTimes.Set(key, isOver: true));
    });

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
            running = step;
            GameEntry.UI.OpenInTurn(() => run(arrival));
            if (held is not null) return;
        }
    }
}
