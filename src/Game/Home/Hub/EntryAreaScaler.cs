namespace LumoGame;

/// <summary>
/// Shrinks a crowded column of entries, after they have moved together. Both follow the fuller one, so that they look
/// alike.
/// </summary>
public sealed class EntryAreaScaler : ScreenFitter
{
    private const int Crowded = 6;
    private const float LargestScale = .96f, LeastRoomyScale = .95f;

    /// <summary>The room at the bottom of the screen that belongs to the buttons there.</summary>
    public float keepFree;

    private List<EntryAreaScaler>? columns;

    private int Count => Node.Children.Count(entry => entry.Active);

    public void OnAreaChange()
    {
        columns ??= Node.Parent!.FindAll<EntryAreaScaler>(withHidden: true);
        var compact = columns.Min(column => column.ScaleFor(HomeEntry.Height)) < LeastRoomyScale;
        var scale = columns.Min(column => column.ScaleFor(compact ? HomeEntry.CompactHeight : HomeEntry.Height));
        foreach (var column in columns)
        {
            column.Node.Scale = scale;
            foreach (var entry in column.Node.Children) entry.Get<HomeEntry>()?.Pack(compact);
        }
    }

    public override void Fit() => OnAreaChange();

    // A column is as tall as the entries that it shows.
    protected override void OnRectChanged() => OnAreaChange();

    private float ScaleFor(float entryHeight)
    {
        var room = Node.Parent!.Height + Node.AnchoredPosition.Y - keepFree;
        var fitting = room / Math.Max(Count * (entryHeight + Node.Get<VerticalGroup>()!.Spacing), 1);
        return Math.Min(fitting, Count switch
        {
            > Crowded when ScreenRatioUtils.IsShortScreen() => .8f,
            Crowded when ScreenRatioUtils.IsShortScreen() => .9f,
            _ => LargestScale,
        });
    }
}
