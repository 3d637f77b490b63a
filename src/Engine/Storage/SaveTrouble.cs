namespace Engine;

/// <summary>Why progress can't be saved.</summary>
public enum SaveTrouble
{
    None,

    /// <summary>There is no room, as far as the system tells.</summary>
    DiskFull,

    /// <summary>The file or its folder may only be read, or is out of reach.</summary>
    NoAccess,

    /// <summary>Another running game has the file.</summary>
    Taken,

    /// <summary>Only a newer version of the game knows how to write the file.</summary>
    Newer,

    /// <summary>The file is damaged, or none of this game's.</summary>
    Unusable,
}

public sealed class SaveException(SaveTrouble trouble, string message, Exception? cause = null)
    : IOException(message, cause)
{
    private const int UnixNoSpace = 28, WindowsNoSpace = unchecked((int)0x80070070);

    public SaveTrouble Trouble => trouble;

    /// <summary>Whatever a file system may throw.</summary>
    public static SaveException From(Exception e)
    {
        if (e is SaveException known) return known;
        var isFull = e.HResult is UnixNoSpace or WindowsNoSpace;
        return new SaveException(isFull ? SaveTrouble.DiskFull : SaveTrouble.NoAccess, e.Message, e);
    }
}
