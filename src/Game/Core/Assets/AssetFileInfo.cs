using System.Globalization;

namespace LumoGame;

/// <summary>What the name and folder of a project file say; the asset table is made from it.</summary>
public sealed class AssetFileInfo(string path)
{
    /// <summary>Beginning "Assets/".</summary>
    public string OriginPath { get; } = path.Replace('\\', '/');

    public string FullDirectoryName => OriginPath[..Math.Max(0, OriginPath.LastIndexOf('/'))];

    public string FileName => Path.GetFileName(OriginPath);

    public string FileNameWithoutExtension => Path.GetFileNameWithoutExtension(OriginPath);

    public string Extension => Path.GetExtension(OriginPath).TrimStart('.');

    public string DotExtension => Path.GetExtension(OriginPath);

    public AssetExtension AssetExtension =>
        Enum.TryParse<AssetExtension>(Extension, ignoreCase: true, out var kind) ? kind : AssetExtension.none;

    public bool IsMeta => AssetExtension == AssetExtension.meta;

    /// <summary>The number after the name's first "#"; -1 without one.</summary>
    public int AssetID =>
        FileNameWithoutExtension.Split('#', 2) is [_, var id]
            && int.TryParse(id, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : -1;

    public string Notes => FileNameWithoutExtension.Split('#', 2)[0];

    /// <summary>Whether the game may load it by its path.</summary>
    public bool IsResourcesAsset =>
        $"{FullDirectoryName}/".StartsWith(AssetTable.RESOURCE_ASSETS_PATH, StringComparison.Ordinal)
            || $"{FullDirectoryName}/".StartsWith(AssetTable.ART_RESOURCE_ASSETS_PATH, StringComparison.Ordinal);

    /// <summary>Whether the game may load it by a number.</summary>
    public bool IsDynamicAsset => IsResourcesAsset && AssetID != -1;

    /// <summary>The pack of all numbered files in its folder.</summary>
    public string MultiBundleName =>
        IsDynamicAsset
            ? FullDirectoryName.Replace(AssetTable.ART_RESOURCE_ASSETS_PATH, "").Replace('/', '_')
            : "";

    /// <summary>The pack that holds nothing else.</summary>
    public string SigleBundleName => IsDynamicAsset ? $"{MultiBundleName}_{FileNameWithoutExtension}" : "";
}
