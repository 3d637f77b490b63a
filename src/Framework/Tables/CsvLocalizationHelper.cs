namespace Framework;

/// <summary>Reads a dictionary: after a header, lines of a number and a text between "|".</summary>
public static class CsvLocalizationHelper
{
    /// <summary>The entries in file order; a line without a number or a text is told to the log and left out.</summary>
    public static IEnumerable<(string Key, string Text)> ParseDictionary(string data)
    {
        foreach (var line in data.ReplaceLineEndings("\n").Split('\n').Skip(1))
        {
            var cells = line.Trim().Split('|');
            if (line.Length == 0) continue;
            if (cells.Length < 2)
            {
                Log.Error($"CsvLocalizationHelper.ParseDictionary() ERROR, why length < 2, length = {cells.Length}");
                continue;
            }
            if (!int.TryParse(cells[0], out var key) || key <= 0)
            {
                Log.Error($"CsvLocalizationHelper.ParseDictionary() ERROR, why key <=0,key={key}");
                continue;
            }
            yield return (key.ToString(), cells[1].Trim().Replace("\\n", "\n"));
        }
    }
}
