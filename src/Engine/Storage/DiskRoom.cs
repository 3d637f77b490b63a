namespace Engine;

public static class DiskRoom
{
    /// <summary>More than any file that the game makes at its start.</summary>
    private const long Least = 1 << 16;

    /// <summary>Whether next to nothing can be written into a folder; where nobody can tell, there is room.</summary>
    public static bool IsUsedUp(string folder)
    {
        try
        {
            return new DriveInfo(Path.GetFullPath(folder)).AvailableFreeSpace < Least;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }
    }
}
