namespace MatchGame.Common;

// All levels are built in, so no part of the game needs a package yet.
public sealed partial class LevelConfigManager
{
    private const string Level_Zip_Path = "/CandyLevels.zip", LevelFolder = "CandyLevels";

    private string PackagePath => Node.App.DataFolder + Level_Zip_Path;

    /// <summary>Where the last package is unpacked to; none when the settings name no such folder.</summary>
    private string? UnpackedFolder =>
        ResourceComponent.IsPackName(localConfig.md5) ? Path.Combine(Node.App.DataFolder, localConfig.md5) : null;

    /// <summary>Keeps the local settings.</summary>
    public void SaveConfig() => File.WriteAllText(ConfigPath, GeneralJsonHelper.ToJson(localConfig));

    /// <summary>Packs all level files into the data folder, and notes the package's sum in the settings.</summary>
    public bool ZipLevelConfig()
    {
        if (!ZipUtility.Zip([Path.Combine(Node.App.Files.Root, LevelFolder)], PackagePath)) return false;
        localConfig.md5 = BuildMD5.BuildFileMd5(PackagePath);
        SaveConfig();
        return true;
    }

    /// <summary>Unpacks the package into a folder that is named after its sum.</summary>
    public bool UnzipLevelConfig() => UnpackedFolder is { } folder && ZipUtility.UnzipFile(PackagePath, folder);

    public void DeletePreviousLevelConfig()
    {
        if (UnpackedFolder is { } folder) CTDirectory.Delete(folder, recursive: true);
    }
}
