namespace LumoGame;

/// <summary>Shrinks a column of entries on short screens. Both columns follow the fuller one, so that they look alike.</summary>
public sealed class EntryAreaScaler : Component
{
    public enum Area { Left, Right }

    private const int Crowded = 6;

    private static readonly PerGame<HashSet<(Area Area, string Name)>> shownEntries = new(() => []);
    private static readonly PerGame<List<EntryAreaScaler>> scalers = new(() => []);

    /// <summary>An entry tells that it is shown or hidden.</summary>
    public static void SetEntryActive(Area area, string name, bool active)
    {
        if (!(active ? shownEntries.Value.Add((area, name)) : shownEntries.Value.Remove((area, name)))) return;
        foreach (var scaler in scalers.Value) scaler.OnAreaChange();
    }

    public void OnAreaChange() => Node.Scale = Enum.GetValues<Area>().Max(area => shownEntries.Value.Count(entry => entry.Area == area)) switch
    {
        > Crowded when ScreenRatioUtils.IsShortScreen() => .8f,
        Crowded when ScreenRatioUtils.IsShortScreen() => .9f,
        _ => .96f,
    };

    protected override void OnEnabled()
    {
        scalers.Value.Add(this);
        OnAreaChange();
    }

    protected override void OnDisabled() => scalers.Value.Remove(this);
}
