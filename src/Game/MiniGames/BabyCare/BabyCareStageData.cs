namespace LumoGame;

/// <summary>One case: a square of covers over its props. Cells count along the rows, from the lower left.</summary>
public sealed class BabyCareStageData
{
    private const int Locked = 0, Broken = 1, IdsOfStage = 100;

    public int version = 1, stage, boxSize;
    public int[] unlockState = [];
    public List<BabyCarePropData> props = [];

    /// <summary>The props are placed at the first blow.</summary>
    public bool isInitPos;

    public static BabyCareStageData Create(DRBabyCare row)
    {
        var known = GameEntry.DataTable.Rows<DRBabyCareProps>();
        var things = row.Item.SelectMany(id => known.Where(thing => thing.PropId == id).Take(1));
        return new()
        {
            stage = row.Stage,
            boxSize = row.Size,
            unlockState = new int[row.Size * row.Size],
            props = row.Item.Length < 2
                ? []
                : [.. things.Select((thing, i) => BabyCarePropData.Create(thing, row.Stage * IdsOfStage + i))],
        };
    }

    public bool IsSound() =>
        boxSize > 0 && unlockState?.Length == boxSize * boxSize && props is not null
        && props.TrueForAll(prop => prop is { sizeW: > 0, sizeH: > 0, position: { x: >= 0, y: >= 0 } } && Holds(prop));

    public bool IsLocked(int index) => index >= 0 && index < unlockState.Length && unlockState[index] == Locked;

    public Cell IndexToPosition(int index) =>
        index >= 0 && index < unlockState.Length ? new(index % boxSize, index / boxSize) : default;

    public IEnumerable<int> CellsOf(BabyCarePropData prop) =>
        Cell.Block(prop.position.x, prop.position.y, prop.sizeW, prop.sizeH).Select(cell => cell.y * boxSize + cell.x);

    public int CountLockedCells() => unlockState.Count(state => state == Locked);

    /// <summary>The blows that it takes to finish, if none misses.</summary>
    public int CountHidingCells() => props.Where(prop => !prop.hasCollected).SelectMany(CellsOf).Count(IsLocked);

    public bool CheckAllPropsCollected() => props.Count > 0 && props.TrueForAll(prop => prop.hasCollected);

    /// <summary>Takes a cover off, and collects the prop that lies free then, if any.</summary>
    public BabyCarePropData? Break(int index)
    {
        if (!isInitPos) InitCurrentStagePropsPosition(IndexToPosition(index));
        unlockState[index] = Broken;
        return CheckUnlockedItem();
    }

    /// <summary>A cover of the prop that is nearest to being found, begun ones first; -1 when there is none.</summary>
    public int GetFingerCanSetIndex()
    {
        if (!isInitPos) return App.Current.Looks.Range(0, unlockState.Length);
        var nearest =
            from prop in props
            let locked = CellsOf(prop).Where(IsLocked).ToList()
            where !prop.hasCollected && locked.Count > 0
            orderby locked.Count == prop.sizeW * prop.sizeH, locked.Count
            select locked;
        return nearest.FirstOrDefault() is { } cells ? cells[App.Current.Looks.Range(0, cells.Count)] : -1;
    }

    private bool Holds(BabyCarePropData prop) =>
        prop.position.x + prop.sizeW <= boxSize && prop.position.y + prop.sizeH <= boxSize;

    private BabyCarePropData? CheckUnlockedItem()
    {
        var found = props.Find(prop => !prop.hasCollected && !CellsOf(prop).Any(IsLocked));
        found?.hasCollected = true;
        return found;
    }

    private void InitCurrentStagePropsPosition(Cell target)
    {
        isInitPos = true;
        List<BagItem> items = [.. props.Select(prop => new BagItem(prop.id, prop.sizeW, prop.sizeH))];
        if (BagSimulation.Pack(new(new(boxSize, boxSize), items), target, App.Current.Rules) is not { } places)
            PlaceInRows();
        else foreach (var (prop, item) in props.Zip(items)) prop.position = places[item];
    }

    // The last resort. What has no room even so is left out, so that the stage can be finished.
    private void PlaceInRows()
    {
        var (x, y, top) = (0, 0, 0);
        foreach (var prop in props.OrderByDescending(prop => prop.sizeH).ToList())
        {
            prop.position = x + prop.sizeW > boxSize ? new(0, top) : new(x, y);
            if (!Holds(prop)) props.Remove(prop);
            else
            {
                x = prop.position.x + prop.sizeW;
                y = prop.position.y;
                top = Math.Max(top, prop.position.y + prop.sizeH);
            }
        }
    }
}
