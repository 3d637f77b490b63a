namespace LumoGame;

/// <summary>Shrinks a crowded column of entries. Both follow the fuller one, so that they look alike.</summary>
public sealed class EntryAreaScaler : Component
{
    private const int Crowded = 6;

    /// <summary>The room at the bottom of the screen that belongs to the buttons there.</summary>
    public float keepFree;

    private List<EntryAreaScaler>? columns;

    private float WantedScale => Math.Min(FittingScale, Node.Children.Count(entry => entry.Active) switch
    {
        > Crowded when ScreenRatioUtils.IsShortScreen() => .8f,
        Crowded when ScreenRatioUtils.IsShortScreen() => .9f,
        _ => .96f,
    });

    private float FittingScale => (Node.Parent!.Height + Node.AnchoredPosition.Y - keepFree) / Math.Max(Node.Height, 1);

    public void OnAreaChange()
    {
        columns ??= Node.Parent!.FindAll<EntryAreaScaler>(withHidden: true);
        var scale = columns.Min(column => column.WantedScale);
        foreach (var column in columns) column.Node.Scale = scale;
    }

    protected override void OnEnabled()
    {
        Node.App.Screen.Resized += OnResized;
        OnAreaChange();
    }

    protected override void OnDisabled() => Node.App.Screen.Resized -= OnResized;

    // A column is as tall as the entries that it shows.
    protected override void OnRectChanged() => OnAreaChange();

    private void OnResized() => After(0, OnAreaChange);
}
