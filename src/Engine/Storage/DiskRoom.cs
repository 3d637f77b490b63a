namespace Engine;

public static class DiskRoom
{
    /// <summary>The bytes that may still be written near a folder; where nobody can tell, there is plenty.</summary>
    public static long Left(string folder)
    {
        try
        {
            return new DriveInfo(Path.GetFullPath(folder)).AvailableFreeSpace;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue;
        }
    }
}
