using GameNet;

namespace LumoGame;

/// <summary>One version of a pack, as the server describes it.</summary>
public sealed record ResBundleInfo(int resource_id, string resource_url, string resource_type, string resource_filename,
    int version, long resource_size, string resource_signature = "")
{
    public string Name => resource_filename;

    public string DownloadPath => Path.Combine(GameEntry.Resource.ReadWritePath, resource_filename);
}

/// <summary>The server's packs, and the version of the game that it recommends.</summary>
public sealed record ResBundleListData(List<ResBundleInfo>? data, int recommended_app_version = 0);

public sealed class ResBundleRequest : NetRequest
{
    public const string Path = "/a/gb/open/app-resource/config";
}
