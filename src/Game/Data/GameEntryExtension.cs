/*
 * Looks rows up in GameEntry.DataTable, with all overloads going through the first GetTableData.
 * The component in the others is never read; it only lets them be called as extensions.
 */
namespace LumoGame;

/// <summary>Rows of the design tables by id.</summary>
[StandsReady]
public static class GameEntryExtension
{
    public static T? GetTableData<T>(int id) where T : DataRow, new() => GameEntry.DataTable.Row<T>(id);

    public static T? GetTableData<T>(this Component source, int id) where T : DataRow, new() => GetTableData<T>(id);

    public static bool TryGetTableData<T>(this Component source, int id, [NotNullWhen(true)] out T? data)
        where T : DataRow, new() =>
        (data = GetTableData<T>(id)) is not null;

    /// <summary>Calls with the row if there is one.</summary>
    public static bool TryGetTableData<T>(this Component source, int id, Action<T>? handle) where T : DataRow, new()
    {
        // The result tells whether the row exists, even when handle is null and nothing is called.
        if (GetTableData<T>(id) is not { } row) return false;
        handle?.Invoke(row);
        return true;
    }
}
