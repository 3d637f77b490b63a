/*
 * Holds the build's facts, read from a file that needs no loaded tables or assets, and the shape
 * of a server's answer about versions. BuiltinDataComponent offers the first as BuildInfo once
 * InitBuildInfo has been called.
 */
namespace LumoGame;

/// <summary>What the build says about itself.</summary>
public sealed class BuildInfo
{
    public string GameVersion { get; set; } = "";
    public int InternalGameVersion { get; set; }
    public string CheckVersionUrl { get; set; } = "";
    public string StandaloneAppUrl { get; set; } = "";
    public string IosAppUrl { get; set; } = "";
    public string AndroidAppUrl { get; set; } = "";
}

/// <summary>What a server may say about newer versions.</summary>
[StandsReady]
public sealed class VersionInfo
{
    public bool ForceGameUpdate { get; set; }
    public string LatestGameVersion { get; set; } = "";
    public int InternalGameVersion { get; set; }
    public int InternalResourceVersion { get; set; }
    public string GameUpdateUrl { get; set; } = "";
    public int VersionListLength { get; set; }
    public int VersionListHashCode { get; set; }
    public int VersionListZipLength { get; set; }
    public int VersionListZipHashCode { get; set; }
}

/// <summary>What the game knows before anything is loaded.</summary>
public sealed class BuiltinDataComponent : FrameworkComponent
{
    private const string BuildInfoFile = "build.json";

    /// <summary>
    /// Null until InitBuildInfo has run, so earlier readers must allow for that. The setter is
    /// private: calling InitBuildInfo again, which reads the file anew, is the way to replace it.
    /// </summary>
    public BuildInfo? BuildInfo { get; private set; }

    public void InitBuildInfo() => BuildInfo = ServiceSettings.ReadFile<BuildInfo>(BuildInfoFile);
}
