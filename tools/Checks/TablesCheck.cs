using Framework;

namespace Tools;

/// <summary>The design tables: first what holds in every table, then what each feature relies on.</summary>
internal sealed class TablesCheck : CheckSection
{
    public override IEnumerable<string> Errors()
    {
        DesignData data;
        try
        {
            data = DesignData.Read;
        }
        catch (TableFormatException e)
        {
            return [e.Message];
        }
        return
        [
            .. data.Tables.SelectMany(table => table.AllRows.SelectMany(row => table.Columns.SelectMany(column => Cell(data, column, column.Get(row)).Select(problem => data.At(row, $"{column.Name}: {problem}"))))),
            .. CoreRules.Errors(data),
            .. StoryRules.Errors(data),
            .. ShopRules.Errors(data),
            .. EventRules.Errors(data),
            .. MallRules.Errors(data),
            .. TownRules.Errors(data),
        ];
    }

    /// <summary>What a column's name promises: a text, or a reward.</summary>
    private static IEnumerable<string> Cell(DesignData data, Column column, object? value)
    {
        var text = value?.ToString() ?? "";
        if (column.Name.Contains("LocalID", StringComparison.OrdinalIgnoreCase) || column.Name.Contains("LocalizationId"))
        {
            if (text is not ("" or "0" or "-1") && !data.Words.ContainsKey(text)) yield return $"there is no text {text}";
        }
        else if (column.Type == typeof(string) && column.Name.Contains("Reward") && !column.Name.EndsWith("Icon"))
        {
            foreach (var problem in Rewards.Problems(text, data)) yield return problem;
            if (column.Number == 2 && Rewards.Parse(text).Any(entry => Rewards.IsPack(entry.Item))) yield return "holds a card pack, which the album does not know yet";
        }
    }
}
