namespace Framework;

/// <summary>
/// Reads the two forms of a configuration: lines of four cells with the name third and the value last, or pairs of
/// strings.
/// </summary>
public static class CsvConfigHelper
{
    private const int ColumnCount = 4;

    public static IEnumerable<(string Name, string Value)> ParseConfig(string text, string file)
    {
        var number = 0;
        foreach (var line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            var cells = line.Split('|');
            if (cells.Length != ColumnCount)
                throw new TableFormatException(file, number, 1, $"{cells.Length} cells instead of {ColumnCount}.");
            yield return (cells[2], cells[3]);
        }
    }

    public static IEnumerable<(string Name, string Value)> ParseConfig(byte[] data)
    {
        using var reader = new BinaryReader(new MemoryStream(data, false));
        while (reader.BaseStream.Position < data.Length) yield return (reader.ReadString(), reader.ReadString());
    }
}
