namespace LumoGame;

/// <summary>Wraps long rows of rewards, and fits them into their room.</summary>
internal static class RewardLines
{
    private const int Longest = 5, Shortest = 3;

    public static RewardItem[][] Split(IReadOnlyCollection<RewardItem> rewards) =>
        [.. rewards.Chunk(Columns(rewards.Count, Longest))];

    /// <summary>
    /// Shrinks the grids below a node together until they fit. They wrap where that leaves the rewards largest.
    /// </summary>
    public static void FillRoom(this Node rows)
    {
        var grids = rows.FindAll<GridGroup>();
        var lengths = Enumerable.Range(0, Longest - Shortest + 1).Select(static less => Longest - less);
        rows.Scale = ScaleFor(lengths.MaxBy(ScaleFor));

        float ScaleFor(int longest)
        {
            foreach (var grid in grids)
                grid.Columns = Columns(grid.Node.Children.Count(static cell => cell.Active), longest);
            rows.RebuildLayout();
            var share = rows.Parent!.Size / Vector2.Max(rows.Size, Vector2.One);
            return MathF.Min(1, MathF.Min(share.X, share.Y));
        }
    }

    // No line is much shorter than the others.
    private static int Columns(int count, int longest)
    {
        var lines = Math.Max(1, (count + longest - 1) / longest);
        return Math.Max(1, (count + lines - 1) / lines);
    }
}
