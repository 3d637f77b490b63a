namespace MatchGame.Core;

// Copies that are asked for one by one and made together, so that a crowd can be thinned out.
public sealed partial class ObjectPool
{
    private const int CrowdInOneFrame = 20;

    /// <summary>The places that wait for a copy.</summary>
    private readonly List<Vector2> cachePositions = [];

    private OwnedTimer? pending;

    public void AddCreatePosition(Vector2 position) => cachePositions.Add(position);

    /// <summary>
    /// Puts a copy on every place asked for; from a threshold on only on every other one, across the board.
    /// </summary>
    public void CreateInAllCachePosition(int threshold)
    {
        var thinned = cachePositions.Count >= threshold;
        if (thinned) cachePositions.Sort(static (a, b) => (a.X + a.Y).CompareTo(b.X + b.Y));
        for (var i = thinned ? 1 : 0; i < cachePositions.Count; i += thinned ? 2 : 1)
            GetObject().WorldPosition = cachePositions[i];
        cachePositions.Clear();
    }

    /// <summary>Waits a frame for others to ask too.</summary>
    public void AddCreatePositionInNextFrame(Vector2 position)
    {
        AddCreatePosition(position);
        if (pending is not { Pending: true }) pending = After(0, () => CreateInAllCachePosition(CrowdInOneFrame));
    }
}
