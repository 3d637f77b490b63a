namespace LumoGame;

/// <summary>The order of the chapters, and the player's place in it.</summary>
[NotBuilt]
public sealed class StoryLineManager : TSingleton<StoryLineManager>
{
    private StoryLineManager() { }

    public bool IsAfterSeconeStoryEnd;

    public DRStoryTaskDB? CurrentStoryLineDB => null;

    public List<DRStoryTaskDB> NextStoryLinesDB { get; } = [];

    public static DRStoryTaskDB? GetStoryPart(int chapterId) => GameEntry.DataTable.Row<DRStoryTaskDB>(chapterId);

    public static int IndexOfStoryConfig(int chapterId) => -1;

    public void Init() { }

    public void UpateStoryLineAfterLogin(int chapterId, int storyLineID) { }

    public string GetStoryId() => "";

    public bool IsLastChapter(DRStoryTaskDB? row = null) => false;

    public bool IsSecondIndexChapter(DRStoryTaskDB? row = null) => false;
}

/// <summary>The story of one chapter.</summary>
[NotBuilt]
public sealed class StoryPart;

/// <summary>Plays a chapter's story.</summary>
[NotBuilt]
public sealed class StoryManager : Component
{
    [RuntimeOnly]
    public StoryPart? storyPart;

    public void Play(bool testMode, Action endAction) => endAction();
}

/// <summary>The directory of stories that can be played again.</summary>
[NotBuilt]
public static class StoryDirSysHelper
{
    private static readonly PerGame<int> curReplayChapterId = new(() => -1);

    /// <summary>-1 for none.</summary>
    public static int CurReplayChapterId { get => curReplayChapterId.Value; set => curReplayChapterId.Value = value; }
}
