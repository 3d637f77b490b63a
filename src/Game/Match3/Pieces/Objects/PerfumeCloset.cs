namespace MatchGame.Common;

/// <summary>A closet has no record in a level's file; this one is made from its cells.</summary>
public sealed class PerfumeClosetData : MultiTileObject;

/// <summary>
/// Holds a bottle for each of its cells. A group beside it takes one of its own colour, a direct hit any.
/// </summary>
public sealed class PerfumeCloset : Cabinet
{
    private const int Side = 2;

    /// <summary>Where a cell looks for the corner of its closet, in this order.</summary>
    private static readonly Cell[] ToCorner = [new(-1, 0), new(0, -1), new(-1, -1)];

    /// <summary>The bottles that are left, by their places from the upper left to the lower right.</summary>
    private readonly Dictionary<int, CandyColor> ColorDict = [];

    public static IEnumerable<PerfumeClosetData> RecordsOf(CandyLevel level)
    {
        return Enumerable.Range(0, level.tiles.Count).GroupBy(CornerOf).Where(static cells => cells.Key >= 0)
            .Select(static cells => new PerfumeClosetData { tiles = [.. cells] });

        int CornerOf(int index) => RoleAt(index) switch
        {
            GeneratorPerfumeType.LeftTop => index,
            GeneratorPerfumeType.Normal => ToCorner.Where(step => index % level.width + step.x >= 0)
                .Select(step => index + step.x + step.y * level.width)
                .FirstOrDefault(corner => RoleAt(corner) == GeneratorPerfumeType.LeftTop, -1),
            _ => -1,
        };

        GeneratorPerfumeType RoleAt(int index) =>
            level.tiles.ElementAtOrDefault(index) is SpecialBlockTile { type: SpecialBlockType.PerfumeCloset } cell
            ? cell.generatorPerfumeType
            : GeneratorPerfumeType.None;
    }

    public bool ContainColor(CandyColor color) => ColorDict.ContainsValue(color);

    protected override void PostProcess()
    {
        Layers = parts.Count;
        ColorDict.Clear();
        foreach (var part in parts)
        {
            var slot = part.x - parts[0].x + (part.y - parts[0].y) * Side;
            var color = ColorDict[slot] = ((SpecialBlockTile)scene.GetCandyLevelTile(part.x, part.y)!).candyColor;
            items[slot].Sprite = items[slot].Sprite!.Dyed(color);
            items[slot].Get<Inlay>()!.Picture = CandyArt.Of(color);
        }
    }

    protected override void UpdateUI() => ShowItems(ColorDict.ContainsKey);

    public override bool Admits(BlockHit hit) => !CheckExplosionIdExist(hit.id) && (!hit.isNeighbourEffect
        || hit.ruinNeighbourTile is Candy candy && candy.CanHorizontalOrVerticalMatch() && !candy.IsCovered()
        && ContainColor(candy.color));

    protected override void LoseLayer(BlockHit hit)
    {
        var (slot, color) = ColorDict.Where(bottle => hit.ruinNeighbourTile is not Candy candy
            || candy.color == bottle.Value).ToList().RandomOne();
        ColorDict.Remove(slot);
        TakeItem(items[slot], color);
    }
}
