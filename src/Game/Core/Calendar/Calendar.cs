namespace LumoGame;

/// <summary>
/// Turns everything timed when its period has ended: each second, in the first frame after the window was minimised or
/// the machine slept, and when the game starts.
/// </summary>
public sealed class Calendar : MonoSingleton<Calendar>
{
    /// <summary>They would fail again each second, and get another chance with the next day or start.</summary>
    private readonly HashSet<ITimed> failed = [];

    private long lookedAt;
    private DateTime today;

    public IReadOnlyList<ITimed> Entries { get; } = [.. PlugIns.Make<ITimed>()];

    // Only whole seconds that have passed: half a second before midnight it is not the next day yet.
    private static long Now => (long)TimeUtils.GetTimeStamp_Double();

    /// <summary>
    /// Brings everything up to the present moment. Whoever has to be sure of it within this second calls it as well.
    /// </summary>
    public void Look()
    {
        lookedAt = Now;
        var isNewDay = today != TimeUtils.GetToday();
        today = TimeUtils.GetToday();
        if (isNewDay) failed.Clear();
        for (var i = 0; i < Entries.Count; i++)
        {
            if (!failed.Contains(Entries[i])) BringUpToDate(Entries[i], isNewDay);
        }
        // What has begun with the day has its button on the hub, too.
        if (isNewDay) Node.App.Guard(this, static () => EventManager.Instance.NotifyEvent(Constant.Event.PeriodEnded));
    }

    protected override void OnCreated() => Node.App.Began += LookEachSecond;

    protected override void OnDestroyed() => Node.App.Began -= LookEachSecond;

    // Before any tap is handled, which may be the one that has woken the machine.
    private void LookEachSecond()
    {
        if (Now != lookedAt) Look();
    }

    private static bool IsDue(ITimed entry) => entry.Ends <= Now;

    private void BringUpToDate(ITimed entry, bool isNewDay)
    {
        try
        {
            var hasTurned = IsDue(entry);
            while (IsDue(entry)) Turn(entry);
            if (isNewDay) entry.BeginDay();
            if (hasTurned) Node.App.Guard(this, entry, Tell);
        }
        catch (Exception e)
        {
            failed.Add(entry);
            Node.App.Report(this, e);
        }
    }

    private static void Turn(ITimed entry)
    {
        var end = entry.Ends;
        entry.Turn();
        if (entry.Ends <= end)
            throw new InvalidOperationException($"{entry.GetType().Name} turned, but ends no later.");
    }

    private static void Tell(ITimed entry)
    {
        // Nobody wants to be invited to what is over. The next coming home asks for what is due then.
        GameEntry.UI.CacheUIInfo.RemoveAll(waiting =>
            waiting.IsUnasked && entry.Pages.Contains((UIFormType)waiting.uiType));
        EventManager.Instance.NotifyEvent(Constant.Event.PeriodEnded, entry);
        foreach (var page in entry.Pages)
        {
            if (!UIManager.TryGetUIForm<GuiForm>(page, out var form)) continue;
            // An answer to the last period says nothing about the next.
            form.UIForm!.Answered = null;
            form.OnTurned();
        }
    }
}
