namespace MatchGame.Common;

/// <summary>A place on the board: columns run to the right, rows downward.</summary>
public readonly record struct Cell(int x, int y)
{
    /// <summary>What a search gives that found nothing.</summary>
    public static Cell None => new(-1, -1);

    /// <summary>The four places that share a side with it, on the board or not.</summary>
    public Cell[] Neighbours() => [new(x - 1, y), new(x + 1, y), new(x, y - 1), new(x, y + 1)];

    /// <summary>The cells of a rectangle, column by column.</summary>
    public static IEnumerable<Cell> Block(int left, int top, int width, int height) =>
        Enumerable.Range(0, width * height).Select(i => new Cell(left + i / height, top + i % height));

    /// <summary>The way to another cell, in steps along rows and columns.</summary>
    public int StepsTo(Cell other) => Math.Abs(other.x - x) + Math.Abs(other.y - y);
}
