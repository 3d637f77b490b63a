using System.Data;
using DataRow = System.Data.DataRow;
using DataTable = System.Data.DataTable;

namespace JsonsCSVHelper;

/// <summary>Tables in memory as plain text files, without quotes.</summary>
[StandsReady]
public static class CsvHelper
{
    public static bool dt2csv(DataTable dt, string strFilePath, string tableheader, string columname)
    {
        try
        {
            File.WriteAllLines(strFilePath,
                [tableheader, columname, .. dt.Rows.Cast<DataRow>()
                    .Select(static row => string.Join(',', row.ItemArray))]);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The table can't be written to \"{strFilePath}\": {e.Message}", e);
            return false;
        }
    }

    /// <summary>Adds the lines of a file to a table, after so many that are left out.</summary>
    public static DataTable csv2dt(string filePath, int n, DataTable dt)
    {
        foreach (var line in File.ReadLines(filePath).Skip(n)) dt.Rows.Add([.. line.Split(',')]);
        return dt;
    }

    /// <summary>
    /// A table with the names of its columns in the first line, parted by bars, sorted by the first column.
    /// </summary>
    public static DataTable OpenCSV(string filePath)
    {
        var table = new DataTable();
        foreach (var line in File.ReadLines(filePath))
        {
            var parts = line.Split('|');
            if (table.Columns.Count == 0)
                table.Columns.AddRange([.. parts.Select(static name => new DataColumn(name))]);
            else table.Rows.Add([.. parts.Take(table.Columns.Count)]);
        }
        if (table.Rows.Count > 0) table.DefaultView.Sort = table.Columns[0].ColumnName + " asc";
        return table;
    }
}
