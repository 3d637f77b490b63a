/*
 * Finds the description of an asset number by asking a chain of registered providers until one
 * knows it. Two lists hold the providers, and the ordinary ones are asked before the read-only
 * ones, so they can override single numbers of a read-only table. Providers have to be registered
 * before a lookup; with none, each number gives null.
 */
namespace LumoGame;

/// <summary>Describes assets by their numbers.</summary>
public interface IAssetTableProvider
{
    AssetInfo? AssetInfoByAssetID(int iAssetID);

    int CountOfAssetInfo();

    void Reload();
}

/// <summary>Looks asset numbers up in the registered providers, the last registered first.</summary>
public sealed class AssetTable : Singleton<AssetTable>
{
    public const string
        RESOURCE_PATH = "Assets/GameMain/",
        RESOURCE_BASE = "Resources",
        ART_RESOURCE_ASSETS_PATH = "Assets/GameMain/ArtResources/",
        RESOURCE_ASSETS_PATH = "Assets/GameMain/Resources/",
        SPRITE_RESOURCE_ASSETS_PATH = "Assets/GameMain/Sprite/";

    private readonly List<IAssetTableProvider> mReadonlyProviders = [], mProviders = [];

    public static bool HasAnyProvider => Instance.mReadonlyProviders.Count + Instance.mProviders.Count > 0;

    public static void RegisterReadonlyProvider(IAssetTableProvider provider) =>
        Register(Instance.mReadonlyProviders, provider, "重複註冊唯讀的 AssetTableProvider : ");

    public static void RegisterProvider(IAssetTableProvider provider) =>
        Register(Instance.mProviders, provider, "重複註冊 AssetTableProvider : ");

    private static void Register(List<IAssetTableProvider> list, IAssetTableProvider provider, string refusal)
    {
        // Contains sees one list, so the same provider is refused twice in that list but not
        // across both.
        if (list.Contains(provider)) throw new InvalidOperationException(refusal + provider);
        list.Add(provider);
    }

    public static void UnregisterProvider(IAssetTableProvider provider)
    {
        if (!Instance.mProviders.Remove(provider) && !Instance.mReadonlyProviders.Remove(provider))
            throw new InvalidOperationException($"取消註冊 AssetTableProvider : {provider} 但這個提供者尚未註冊");
    }

    /// <summary>
    /// Asks the ordinary list alone; a read-only provider gives false.
    /// </summary>
    public static bool IsRegisterProvider(IAssetTableProvider provider) => Instance.mProviders.Contains(provider);

    public static AssetInfo? AssetInfoByAssetID(int assetId)
    {
        foreach (var provider in LastFirst())
            if (provider.AssetInfoByAssetID(assetId) is { } info) return info;
        return null;
    }

    public static void Reload()
    {
        foreach (var provider in LastFirst()) provider.Reload();
    }

    /// <summary>
    /// With A, B registered as ordinary and R, S as read-only, the order is B, A, S, R. Reverse is
    /// called through Enumerable because the list's own Reverse would turn the stored list around
    /// in place.
    /// </summary>
    private static IEnumerable<IAssetTableProvider> LastFirst() =>
        Enumerable.Reverse(Instance.mProviders).Concat(Enumerable.Reverse(Instance.mReadonlyProviders));
}
