namespace LumoGame;

/// <summary>
/// Turns everything timed when its period has ended: each second, in the first frame after the window was minimised or
/// the machine slept, and when the game starts.
/// </summary>
public sealed class Calendar : MonoSingleton<Calendar>
{
    private readonly List<ITimed> entries = [.. PlugIns.Make<ITimed>().Reverse()];
    private long lookedAt;
    private DateTime today;

    public IReadOnlyList<ITimed> Entries => entries;

    private static long Now => TimeUtils.GetTimeStamp(true);

    /// <summary>
    /// Brings everything up to the present moment. Whoever has to be sure of it within this second calls it as well.
    /// </summary>
    public void Look()
    {
        lookedAt = Now;
        var isNewDay = today != TimeUtils.GetToday();
        today = TimeUtils.GetToday();
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            if (isNewDay || IsDue(entries[i])) BringUpToDate(entries[i], isNewDay);
        }
        // What has begun with the day has its button on the hub, too.
        if (isNewDay) EventManager.Instance.NotifyEvent(Constant.Event.PeriodEnded);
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
            if (hasTurned) Tell(entry);
        }
        catch (Exception e)
        {
            // It would fail again each second; the next start gives it another chance.
            entries.Remove(entry);
            Node.App.Report(this, e);
        }
    }

    private static void Turn(ITimed entry)
    {
        var end = entry.Ends;
        entry.Turn();
        if (entry.Ends <= end) throw new InvalidOperationException($"{entry.GetType().Name} has turned without a later end.");
    }

    private static void Tell(ITimed entry)
    {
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
