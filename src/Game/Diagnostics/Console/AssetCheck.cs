using System.Xml.Linq;

namespace LumoGame;

/// <summary>Holds the content folder, with the packs that are mounted, against the asset table that lists it.</summary>
public static class AssetCheck
{
    /// <summary>Names the first asset that is missing, or tells how many were found.</summary>
    public static string Run()
    {
        var listed = XElement.Parse(App.Current.Files.ReadText(AssetTableBuild.Target)).Elements()
            .Select(static entry => AssetTable.AssetInfoByAssetID((int)entry.Attribute("AID")!))
            .OfType<AssetInfo>().ToList();
        return listed.Find(static asset => !IsThere(asset)) is { } missing
            ? $"Asset {missing.AssetID} is missing: {missing.Name}"
            : $"All {listed.Count} assets are there";
    }

    private static bool IsThere(AssetInfo asset) => asset.Extension == nameof(AssetExtension.wav)
        ? GameEntry.Sound.HasSound(asset.ProjectPath)
        : GameEntry.Resource.Exists(asset.ProjectPath);
}
