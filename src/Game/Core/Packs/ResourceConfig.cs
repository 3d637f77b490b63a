namespace LumoGame;

/// <summary>The packs that ship with the game, and the versions of those that a download may replace.</summary>
public static class ResourceConfig
{
    public const bool EnableRemoteUpdate = false;

    /// <summary>The whole game has less.</summary>
    public const long MostPackBytes = 200 << 20;

    public const string AssetRelationListFileName = "AssetsRelation.dat",
        ResourcesPath = AssetTable.RESOURCE_ASSETS_PATH;

    public static readonly IReadOnlyList<string> ReadOnlyBundleNames =
    [
        "Scenes.dat", "Framework.dat", "DataTables.dat", AssetRelationListFileName, "Common.dat", "DuzaStoryCommon.dat",
        .. Enumerable.Range(1, 7).Select(chapter => $"DuzaStoryChapter{chapter}.dat"), "DirSystem.dat",
    ];

    public static readonly IReadOnlyDictionary<string, int> ReadOnlyBundleVersion = new Dictionary<string, int>
    {
        ["Scenes.dat"] = 1,
        ["DataTables.dat"] = 1,
        [AssetRelationListFileName] = 1,
        ["Common.dat"] = 1,
        ["DirSystem.dat"] = 1,
    };

    public static class Utils
    {
        /// <summary>-1 for a pack without a version of its own.</summary>
        public static int GetLocalBundleVersion(string bundleName) =>
            ReadOnlyBundleVersion.GetValueOrDefault(bundleName, -1);

        public static bool ExistInReadOnlyPath(string? bundleName) => bundleName is not null;
    }
}
