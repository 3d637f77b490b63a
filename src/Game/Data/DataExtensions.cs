namespace LumoGame;

/// <summary>Loads design tables by their names.</summary>
public static class DataTableExtension
{
    private const string DataRowClassPrefixName = "LumoGame.DR";

    /// <summary>
    /// Loads the table of that name, or of a class and a second name joined by "_"; a name without a row class loads
    /// nothing.
    /// </summary>
    public static void LoadDataTable(this DataTableComponent dataTableComponent, string dataTableName, bool fromBytes,
        object? userData, bool remake = false)
    {
        var parts = dataTableName.Split('_');
        if (parts.Length > 2 || RowClass(dataTableName) is not { } rowClass) return;
        if (fromBytes) Refresh(dataTableName, remake);
        dataTableComponent.Load(rowClass, parts.Length == 2 ? parts[1] : "", dataTableName,
            AssetUtility.GetDataTableAsset(dataTableName, fromBytes), userData);
    }

    // What is edited while the game is developed counts at its next start.
    private static void Refresh(string dataTableName, bool remake)
    {
        try
        {
            TableBuild.Refresh(App.Current.Files, dataTableName, remake);
        }
        catch (Exception e) when (e is TableFormatException or IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
        }
    }

    /// <summary>The class of a table's rows, or none; a second name does not count.</summary>
    public static Type? RowClass(string dataTableName) =>
        typeof(DataTableExtension).Assembly.GetType(DataRowClassPrefixName + dataTableName.Split('_')[0]);
}

public static class ConfigExtension
{
    public static void LoadConfig(this ConfigComponent configComponent, string configName, bool fromBytes,
        object? userData)
    {
        if (configName.Length > 0)
            configComponent.Load(configName, AssetUtility.GetConfigAsset(configName, fromBytes), userData);
    }
}

public static class LocalizationExtension
{
    public static void LoadDictionary(this LocalizationComponent localizationComponent, string dictionaryName,
        bool fromBytes, object? userData)
    {
        if (dictionaryName.Length > 0)
            localizationComponent.Load(dictionaryName,
                AssetUtility.GetDictionaryAsset(dictionaryName, fromBytes), userData);
    }
}
