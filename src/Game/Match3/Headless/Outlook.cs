namespace MatchGame.Headless;

/// <summary>
/// The board as a player imagines it after a tap: what stood above has dropped straight down, and what is new is
/// unknown.
/// </summary>
internal sealed class Outlook
{
    /// <summary>How likely an unknown candy is to find a partner, and to have a given colour.</summary>
    private const float Pairs = .45f, Fits = .22f;

    private readonly MatchGameScene scene;
    private readonly Dictionary<Cell, CandyColor> known = [];
    private readonly HashSet<Cell> unknown = [];

    public Outlook(MatchGameScene scene, IReadOnlyCollection<Cell> cleared)
    {
        this.scene = scene;
        for (var x = 0; x < scene.level.width; x++) Drop(x, cleared);
    }

    /// <summary>The chance that the cell is part of a group then; of one whose colour will do.</summary>
    public float ChanceOfGroup(Cell cell, Func<CandyColor, bool> willDo)
    {
        if (unknown.Contains(cell))
            return Pairs * scene.level.availableColors.Count(willDo) / scene.level.availableColors.Count;
        if (!known.TryGetValue(cell, out var color) || !willDo(color)) return 0;
        var alone = 1f;
        foreach (var next in cell.Neighbours())
            if (unknown.Contains(next)) alone *= 1 - Fits;
            else if (known.TryGetValue(next, out var other) && other == color) return 1;
        return 1 - alone;
    }

    private void Drop(int x, IReadOnlyCollection<Cell> cleared)
    {
        Queue<Cell> gaps = [];
        for (var y = scene.level.height - 1; y >= 0; y--)
        {
            var cell = new Cell(x, y);
            var holds = scene.GetTile(x, y) is SpecialBlock || scene.GetCandyLevelTile(x, y).HoldsPiece();
            if (holds) Refill(gaps);
            else gaps.Enqueue(cell);
            if (!holds && cleared.Contains(cell)) continue;
            var place = holds ? cell : gaps.Dequeue();
            if (scene.GetCandy(x, y) is { } candy) known[place] = candy.color;
        }
        Refill(gaps);
    }

    private void Refill(Queue<Cell> gaps)
    {
        unknown.UnionWith(gaps);
        gaps.Clear();
    }
}
