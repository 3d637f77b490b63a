/*
 * Joins folder, name and ending: "Item" as a data table from bytes gives
 * "Assets/GameMain/ArtResources/DataTables/Item.bytes".
 */
namespace LumoGame;

/// <summary>Builds the full names of assets.</summary>
public static partial class AssetUtility
{
    private const string ArtRoot = "Assets/GameMain/ArtResources/";

    public static string GetDataTableAsset(string assetName, bool fromBytes) => $"{ArtRoot}DataTables/{assetName}.{(fromBytes ? "bytes" : "txt")}";

    /// <summary>
    /// Shares the DataTables folder with the data tables, but its text form ends in csv, not txt.
    /// </summary>
    public static string GetConfigAsset(string assetName, bool fromBytes) => $"{ArtRoot}DataTables/{assetName}.{(fromBytes ? "bytes" : "csv")}";

    public static string GetDictionaryAsset(string assetName, bool fromBytes) => $"{ArtRoot}Localization/{assetName}.{(fromBytes ? "bytes" : "csv")}";
}
