namespace LumoGame;

/// <summary>Kinds of asset files; a member's name is the file's ending.</summary>
public enum AssetExtension
{
    none, meta, prefab, asset, bytes, txt, xml, anim, controller, mat, otf, ttf, shader, fbx, scene, png, tga, jpg,
    jpeg, exr, ogg, mp3, wav,
}

/// <summary>One entry of the asset table.</summary>
public sealed class AssetInfo(int assetID, string nameWithoutExtension, string guid, string bundleName,
    string resourceDir, AssetExtension extension)
{
    private const string Resources = "/Resources/";

    public int AssetID { get; } = assetID;

    public string GUID { get; } = guid.Replace("-", "");

    public string BundleName { get; } = bundleName.Replace('\\', '_').Replace('/', '_');

    /// <summary>The project folder, from "Assets/" on.</summary>
    public string ResourceDir { get; } = resourceDir;

    public string NameWithoutExtension { get; } = nameWithoutExtension;

    public string Extension { get; } = extension == AssetExtension.none ? "" : extension.ToString();

    public string Name =>
        field ??= Extension.Length == 0 ? NameWithoutExtension : $"{NameWithoutExtension}.{Extension}";

    /// <summary>The full name by which the asset is loaded.</summary>
    public string ProjectPath => field ??= $"{ResourceDir}/{Name}";

    /// <summary>The path among the built-in resources, without ending.</summary>
    public string ResourcePath => field ??= $"{ResourceDir[ResourceDirStart..]}/{NameWithoutExtension}";

    private int ResourceDirStart =>
        ResourceDir.LastIndexOf(Resources, StringComparison.Ordinal) is >= 0 and var at ? at + Resources.Length : 0;

    public override string ToString() =>
        $"[AssetInfo:\n AssetID={AssetID}, GUID={GUID},\n Name={Name},\n"
        + $" NameWithoutExtension={NameWithoutExtension},\n Extension={Extension},\n"
        + $" BundleName={BundleName},\n ProjectPath={ProjectPath},\n ResourcePath={ResourcePath}\n]";
}
