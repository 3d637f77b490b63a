/*
 * Shows the lines of one of four logs at a time and can empty the one shown. A chip leads to
 * Choose, which keeps the source, scrolls back to the top and calls Fill. Fill also runs four
 * times a second in real time, so new lines appear without a log having to tell the view.
 */
namespace LumoGame;

/// <summary>
/// The newest of the commands, of the events, of the waiting notifications, or of what a page was told.
/// </summary>
public sealed class ConsoleLogView : Component
{
    public const int MostRecords = 50;

    private const int LongestRecord = 400;
    private const float RefreshTime = .25f;

    /// <summary>
    /// Fill takes from the front, so logs that grow at their end are reversed here. An event's text
    /// is what follows its first 'T', so it must contain one.
    /// </summary>
    private static readonly Source[] Sources =
    [
        new("Commands", static () => DebugLogHelper.GetLogCommond().AsEnumerable().Reverse(), DebugLogHelper.ClearLog),
        new("Events", static () => EventLog.Entries.Reverse().Select(static entry => $"{entry}".Split('T', 2)[1]),
            EventLog.Clear),
        new("Notices", static () => ServiceCommands.Notices,
            static () => NotificationManager.Instance.CleanNotification()),
        new("Page", static () => ServiceCommands.Page?.Scripts.AsEnumerable().Reverse() ?? [],
            static () => ServiceCommands.Page?.Scripts.Clear()),
    ];

    public ChipRow sources = null!;
    public ScrollView scroll = null!;
    public Label record = null!;
    public Node nothing = null!;
    public Button clear = null!;

    /// <summary>Records take them in turn, to be told apart.</summary>
    public Color[] colors = [];

    private Source source = Sources[0];

    private SlotList<Label> Records => field ??= ConsoleList.Of(record);

    protected override void OnCreated()
    {
        clear.Clicked.Add(ClearLog);
        Every(RefreshTime, Fill, realTime: true);
    }

    /// <summary>
    /// The source outlives a closing, so the view comes back to the one last chosen.
    /// </summary>
    protected override void OnEnabled() => Choose(Array.IndexOf(Sources, source));

    private void Choose(int place)
    {
        source = Sources[place];
        sources.Show(Sources.Select(static source => source.Name), place, Choose);
        scroll.Content!.AnchoredPosition = Vector2.Zero;
        Fill();
    }

    private void ClearLog()
    {
        source.Clear();
        Fill();
    }

    private void Fill()
    {
        if (!ActiveAndEnabled) return;
        // Empty lines go before the count, so they use up no places. A line of 401 characters
        // shows its first 400 and an ellipsis.
        Records.Fill([.. source.Read().Where(static text => text.Length > 0).Take(MostRecords)],
            static (label, text) => label.Text = text.Length > LongestRecord ? text[..LongestRecord] + "…" : text);
        // Colours go by place and start over: with three of them, the fourth line takes the first.
        // A shown line needs at least one colour.
        foreach (var (index, label) in Records.Index()) label.Color = colors[index % colors.Length];
        nothing.Active = Records.Count == 0;
    }

    private sealed record Source(string Name, Func<IEnumerable<string>> Read, Action Clear);
}
