namespace MatchGame.Common;

/// <summary>
/// A board drawn in rows of letters; a row of five is the left half with the middle, and is mirrored.
/// </summary>
internal sealed class Letterboard
{
    private const int Width = 9;

    private readonly string cells;

    public Letterboard(string rows) =>
        cells = string.Concat(rows.Split('/')
            .Select(row => row.Length == Width ? row : row + string.Concat(row.Reverse().Skip(1))));

    public int Height => cells.Length / Width;

    public char this[int cell] => cells[cell];

    /// <summary>A board of the same size with nothing on it.</summary>
    public Letterboard Blank => new(string.Join('/', Enumerable.Repeat(".....", Height)));

    /// <summary>The cell and those above it.</summary>
    public IEnumerable<int> Up(int cell) => Enumerable.Range(0, cell / Width + 1).Select(row => cell - row * Width);

    /// <summary>The cells below it.</summary>
    public IEnumerable<int> Down(int cell) =>
        Enumerable.Range(1, Height - 1 - cell / Width).Select(row => cell + row * Width);

    public static bool RunsRight(char letter) => letter is 'h' or 'e';

    public static bool RunsDown(char letter) => letter is 'i' or 'I';

    /// <summary>The cells of each object: lines as long as their letter goes on, all others two by two.</summary>
    public IEnumerable<int[]> Objects(Func<char, bool> isObject)
    {
        var taken = new HashSet<int>();
        for (var cell = 0; cell < cells.Length; cell++)
        {
            var letter = cells[cell];
            if (!isObject(letter) || taken.Contains(cell)) continue;
            int[] found = RunsRight(letter) ? [.. Line(cell, 1, Width - cell % Width)]
                : RunsDown(letter) ? [.. Line(cell, Width, Height - cell / Width)]
                : [cell, cell + 1, cell + Width, cell + Width + 1];
            taken.UnionWith(found);
            yield return found;
        }
    }

    /// <summary>
    /// The lowest cells of the pieces of column between holes, of those that hold a letter or of all.
    /// </summary>
    public IEnumerable<int> Bottoms(bool allColumns, char letter, char hole)
    {
        for (var x = 0; x < Width; x++)
        {
            var holds = allColumns;
            for (var cell = x; cell < cells.Length; cell += Width)
            {
                holds |= cells[cell] == letter;
                if (cells[cell] == hole || (cell + Width < cells.Length && cells[cell + Width] != hole)) continue;
                if (holds) yield return cell;
                holds = allColumns;
            }
        }
    }

    private IEnumerable<int> Line(int from, int step, int most) =>
        Enumerable.Range(0, most).Select(i => from + i * step).TakeWhile(cell => cells[cell] == cells[from]);
}
