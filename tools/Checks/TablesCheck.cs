/*
 * Tests the cells of all tables by the names of their columns, then runs the rules of the features
 * over the same data. The instance method reads the tables and turns a format failure into a
 * single message; the static one does the work for any DesignData. The cells come first because
 * the rules parse them and may fail on a bad one.
 */
namespace Tools;

/// <summary>The design tables: first what holds in every table, then what each feature relies on.</summary>
internal sealed class TablesCheck : CheckSection
{
    public override IEnumerable<string> Errors()
    {
        try
        {
            return Errors(DesignData.Read);
        }
        catch (TableFormatException e)
        {
            return [e.Message];
        }
    }

    public static IEnumerable<string> Errors(DesignData data)
    {
        // An array, because the filter of the catch below needs its length and both returns use
        // it.
        string[] cells =
        [
            .. data.LongRows,
            .. from table in data.Tables
               from row in table.AllRows
               from column in table.Columns
               from problem in Cell(data, column, column.Get(row))
               select data.At(row, $"{column.Name}: {problem}"),
        ];
        try
        {
            // Spread inside the try so that the rules run here, where their FormatException can be
            // caught. Without a bad cell to explain it, the exception goes on to the caller.
            return [.. cells, .. RulesOfFeatures(data)];
        }
        catch (FormatException) when (cells.Length > 0)
        {
            // They can't read on from a cell that is no reward.
            return cells;
        }
    }

    private static IEnumerable<string> RulesOfFeatures(DesignData data) =>
    [
        .. CoreRules.Errors(data),
        .. FormRules.Errors(data),
        .. PictureRules.Errors(data),
        .. StoryRules.Errors(data),
        .. ShopRules.Errors(data),
        .. EventRules.Errors(data),
        .. MallRules.Errors(data),
        .. TownRules.Errors(data),
    ];

    /// <summary>What a column's name promises: a text, or a reward.</summary>
    private static IEnumerable<string> Cell(DesignData data, Column column, object? value)
    {
        var text = value?.ToString() ?? "";
        if (column.Name.Contains("LocalID", StringComparison.OrdinalIgnoreCase)
            || column.Name.Contains("LocalizationId"))
        {
            // Empty, 0 and -1 stand for no text.
            if (text is not ("" or "0" or "-1") && !data.Words.ContainsKey(text))
                yield return $"there is no text {text}";
        }
        else if (column.Type == typeof(string) && column.Name.Contains("Reward") && !column.Name.EndsWith("Icon"))
        {
            foreach (var problem in Rewards.Problems(text, data)) yield return problem;
            if (column.Number == 2 && Rewards.HoldsPack(text))
                yield return "holds a card pack, which the album does not know yet";
        }
    }
}
