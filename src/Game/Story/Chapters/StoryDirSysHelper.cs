namespace LumoGame;

/// <summary>The directory of stories that can be played again.</summary>
[NotBuilt]
public static class StoryDirSysHelper
{
    private static readonly PerGame<int> curReplayChapterId = new(() => -1);

    /// <summary>-1 for none.</summary>
    public static int CurReplayChapterId { get => curReplayChapterId.Value; set => curReplayChapterId.Value = value; }
}
