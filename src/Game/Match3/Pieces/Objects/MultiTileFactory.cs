/*
 * Turns each level record into a pooled MultiTile: CreateAll gathers the board pieces that the
 * record covers, and Create picks the pool by the record's type and hands those pieces over.
 */
namespace MatchGame.Common;

/// <summary>Makes the objects of a level once the pieces of their cells stand.</summary>
public static class MultiTileFactory
{
    /// <summary>
    /// Runs lazily: objects are taken from their pools only while the result is enumerated, and a
    /// second pass would take another set.
    /// </summary>
    public static IEnumerable<MultiTile> CreateAll(MatchGameScene scene)
    {
        foreach (var data in scene.level.bigObjects.Concat(PerfumeCloset.RecordsOf(scene.level)))
        {
            // The filter keeps the order of scene.tiles, which matters because InitData takes the
            // sorting order from parts[0].
            var parts = scene.tiles.OfType<MultiTilePart>()
                .Where(part => data.Contains(part.GetIndex(scene.level.width)));
            if (Create(scene.tilePool, data, [.. parts]) is { } made) yield return made;
        }
    }

    /// <summary>None for a record of no known kind, or without cells.</summary>
    public static MultiTile? Create(MatchTilePool tilePool, MultiTileObject data, List<MultiTilePart> tiles)
    {
        // InitData divides by the number of pieces and reads the first, so an empty list must stop
        // here.
        if (tiles.Count == 0 || tilePool.Find(PoolOf(data)) is not { } pool) return null;
        var made = pool.Take<MultiTile>();
        made.InitData(data, tiles);
        return made;
    }

    /// <summary>
    /// The pooled object must suit its record, since PostProcess may cast it, as Cupboard does to
    /// CupboardData.
    /// </summary>
    private static string? PoolOf(MultiTileObject data) => data switch
    {
        BushData => "bushPool",
        SafeBoxData => "safeBoxPool",
        PearlBoxData => "pearlBoxPool",
        PlushtoyBoxData => "plushtoyBoxPool",
        CupboardData => "cupboardPool",
        WineCoolerData => "wineCoolerPool",
        PerfumeClosetData => "perfumeClosetPool",
        GarlandData => "garlandBigPool",
        IcePillarData => "icePillarBigPool",
        _ => null,
    };
}
