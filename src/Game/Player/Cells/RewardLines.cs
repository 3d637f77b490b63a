namespace LumoGame;

/// <summary>Wraps long rows of rewards, and shrinks what still is too large for its room.</summary>
internal static class RewardLines
{
    private const int Longest = 5;

    /// <summary>How many rewards stand side by side, so that no line is much shorter than the others.</summary>
    public static int Columns(int count)
    {
        var lines = Math.Max(1, (count + Longest - 1) / Longest);
        return Math.Max(1, (count + lines - 1) / lines);
    }

    public static RewardItem[][] Split(IEnumerable<RewardItem> rewards)
    {
        RewardItem[] all = [.. rewards];
        return [.. all.Chunk(Columns(all.Length))];
    }

    /// <summary>A row without rewards is hidden.</summary>
    public static void Wrap(this GridGroup row, int count, float side)
    {
        row.Node.Active = count > 0;
        row.CellSize = new Vector2(side);
        row.Columns = Columns(count);
    }

    /// <summary>Scales rows together until they fill the room of their parent, or have reached their largest scale.</summary>
    public static void FillRoom(this Node rows, float largest = 1)
    {
        rows.RebuildLayout();
        var share = rows.Parent!.Size / Vector2.Max(rows.Size, Vector2.One);
        rows.Scale = MathF.Min(largest, MathF.Min(share.X, share.Y));
    }
}
