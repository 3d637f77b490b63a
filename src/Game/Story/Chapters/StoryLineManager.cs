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
