/*
 * Serves asset descriptions out of an XML text that is parsed once, when Init makes the provider
 * and registers it as read-only. Parsing keeps the raw nodes by their id text; a node becomes an
 * AssetInfo when its number is first asked for, and that object is then handed out again.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>The asset table that the build makes, as an XML text.</summary>
public sealed class AssetTableXMLProvider : IAssetTableProvider
{
    public const string
        TAG_ASSET_TABLE = "AssetTable",
        TAG_ASSET_INFO = "AssetInfo",
        TAG_ASSET_ID = "AID",
        TAG_NAME_WITHOUT_EXT = "NWE",
        TAG_GUID = "GID",
        TAG_BUNDLE_NAME = "BDN",
        TAG_RESOURCE_PATH = "RPA",
        TAG_EXTENSION = "EXT";

    private static readonly PerGame<AssetTableXMLProvider?> instance = new();

    private readonly Dictionary<string, XMLNode> mAssetInfos = [];
    private readonly Dictionary<int, AssetInfo> mAssetTableCache = [];
    private int count;

    private AssetTableXMLProvider(string assetTable) => Parse(assetTable);

    public static AssetTableXMLProvider? Instance => instance.Value;

    /// <summary>
    /// Reads the table once; later calls change nothing. A damaged one throws, and another can be read in its place.
    /// </summary>
    public static void Init(string assetTable)
    {
        // The constructor parses before the instance is set, so a text that throws leaves Instance
        // null and nothing registered.
        if (Instance is not null) return;
        AssetTable.RegisterReadonlyProvider(instance.Value = new AssetTableXMLProvider(assetTable));
    }

    private void Parse(string assetTable)
    {
        // A list exists only where the parser has met such a tag, so [0] is there, and a table
        // without any row throws as well.
        var infos = Need(Need(new XMLParser().Parse(assetTable), TAG_ASSET_TABLE)[0], TAG_ASSET_INFO);
        count = infos.Count;
        // The first row of an id wins. Three rows of which two share an id give a count of 3 but
        // two entries.
        foreach (var info in infos) mAssetInfos.TryAdd(info.GetStringAttribute(TAG_ASSET_ID, ""), info);
    }

    private static XMLNodeList Need(XMLNode node, string tag) =>
        node.GetNodeList(tag) ?? throw new FormatException($"Can not find '{tag}' node in AssetTable.");

    public AssetInfo? AssetInfoByAssetID(int iAssetID)
    {
        if (mAssetTableCache.TryGetValue(iAssetID, out var known)) return known;
        // Ids are compared as text: number 7 finds "7" but not "007".
        if (!mAssetInfos.TryGetValue(iAssetID.ToString(CultureInfo.InvariantCulture), out var node)) return null;
        // TryParse also takes digits and can yield a value without a name; the IsDefined check
        // below turns that into none.
        Enum.TryParse<AssetExtension>(node.GetStringAttribute(TAG_EXTENSION, ""), ignoreCase: true, out var extension);
        return mAssetTableCache[iAssetID] = new AssetInfo(
            iAssetID,
            node.GetStringAttribute(TAG_NAME_WITHOUT_EXT, ""),
            node.GetStringAttribute(TAG_GUID, ""),
            node.GetStringAttribute(TAG_BUNDLE_NAME, ""),
            node.GetStringAttribute(TAG_RESOURCE_PATH, ""),
            Enum.IsDefined(extension) ? extension : AssetExtension.none);
    }

    public int CountOfAssetInfo() => count;

    public void Reload() { }
}
