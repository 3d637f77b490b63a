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
    public SaveTrouble Trouble => trouble;
}
