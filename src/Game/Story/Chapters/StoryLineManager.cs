using System.Globalization;

namespace LumoGame;

/// <summary>The order of the chapters, and the player's place in it.</summary>
public sealed class StoryLineManager : TSingleton<StoryLineManager>
{
    private const int LastReportedLine = 4;

    private StoryLineManager()
    {
        CharaGroupManager.Instance.CheckIsNewPlayer();
        CreateLineConfig();
        LoadStoryLineDB();
        FinishInitLoadStory = true;
    }

    public bool FinishInitLoadStory { get; }

    /// <summary>The second chapter's story has ended in this run.</summary>
    public bool IsAfterSeconeStoryEnd { get; set; }

    public string StroyLineHistoryStr => string.Join('-', History);

    public IReadOnlyList<DRStoryLine> StoryLineList => GameEntry.DataTable.Rows<DRStoryLine>();

    public DRStoryTaskDB? CurrentStoryLineDB => GetStoryPart(Player.Model.ChapterID);

    /// <summary>The chapter that follows; empty at the end of the order.</summary>
    public List<DRStoryTaskDB> NextStoryLinesDB =>
        GetStoryPart(FindNextId(Player.Model.ChapterID)) is { } next ? [next] : [];

    /// <summary>The chapter that was played before this one.</summary>
    public DRStoryTaskDB? LastStoryLineDB => History is [.., var last, _] ? GetStoryPart(last) : null;

    private static UserProxy Player => ProxyManager.userProxy;

    private static List<int> Order => Player.Model.StoryLineConfig;

    private static List<int> History => Player.Model.StroyLineHistroy;

    private DRStoryLine? PlayersLine => StoryLineList.FirstOrDefault(line => line.Id == Player.Model.StoryLineID);

    public static DRStoryTaskDB? GetStoryPart(int partID) => GameEntry.DataTable.Row<DRStoryTaskDB>(partID);

    /// <summary>-1 for a chapter that is not in the order.</summary>
    public static int IndexOfStoryConfig(int ChapterID) => Order.IndexOf(ChapterID);

    /// <summary>The order up to and including that chapter.</summary>
    public static List<int> GetChapterListInConfigBeforeChapter(int Chapter) => Order[..(Order.IndexOf(Chapter) + 1)];

    public static int LastChapterFileID() => Order.LastOrDefault();

    public static void ReplaceSotryLineHistroy(List<int> arr) => Player.ReplaceStoryLineHistory(arr);

    /// <summary>Asking for the instance has done the work.</summary>
    public void Init() { }

    /// <summary>Gives a new player the first line, and a returning one the chapters that were added to his.</summary>
    public void CreateLineConfig()
    {
        if (Order.Count == 0) TakeLine(StoryLineList.FirstOrDefault());
        else if (PlayersLine is { } line) AddLineConfig(Order[^1], line.StoryLine);
    }

    /// <summary>Appends the chapters of a line from that one on; 0 takes all.</summary>
    public void AddLineConfig(int startChapter, string storyLine)
    {
        var chapters = storyLine.Split('-').Select(id => int.Parse(id, CultureInfo.InvariantCulture));
        foreach (var id in chapters.SkipWhile(id => startChapter != 0 && id != startChapter))
            Player.AddStoryLineConfig(id);
    }

    public void LoadStoryLineDB()
    {
        if (Player.Model.ChapterID < 1) SwitchNextPart();
        else UpdateStoryLine(Player.Model.ChapterID);
    }

    public void SwitchNextPart()
    {
        if (FindNextId(Player.Model.ChapterID) is > 0 and var next) UpdateStoryLine(next);
    }

    public void UpdateStoryLine(int storyPartID)
    {
        if (FinishInitLoadStory)
        {
            DebugLogHelper.LogCommond($"storyid :{FindPreId(storyPartID)}");
            DebugLogHelper.LogCommond($"storyid seq :{History.Count}");
        }
        Player.SetChapterID(storyPartID);
        Player.AddStoryLineHistory(storyPartID);
    }

    /// <summary>The record has been replaced by the server's: order and history follow its line and chapter.</summary>
    public void UpateStoryLineAfterLogin(int chapterId, int storyLineID)
    {
        Player.ClearStoryLineConfig();
        TakeLine(PlayersLine ?? StoryLineList.FirstOrDefault());
        ReplaceSotryLineHistroy(GetChapterListInConfigBeforeChapter(chapterId));
        LoadStoryLineDB();
        StoryDirSysHelper.RebuildCharacterTypeList();
    }

    /// <summary>-1 after the last; a chapter that is not in the order is followed by the first.</summary>
    public int FindNextId(int chapterID) => At(Order.IndexOf(chapterID) + 1);

    public int FindPreId(int chapterID) => At(Order.IndexOf(chapterID) - 1);

    public bool IsFirstChapter(DRStoryTaskDB? db = null) => StandsAt(0, db);

    public bool IsSecondIndexChapter(DRStoryTaskDB? db = null) => StandsAt(1, db);

    public bool IsLastChapter(DRStoryTaskDB? db = null) => StandsAt(Order.Count - 1, db);

    /// <summary>Whether the chapter that stands so many places from the end has that number as its id.</summary>
    public bool IsLastChapter(int lastIndex) => At(Order.Count - lastIndex) == lastIndex;

    public string GetStoryId() =>
        string.Concat(Order.Where(id => GetStoryPart(id) is { LineID: <= LastReportedLine }).Select(id => $"{id}_"));

    private static int At(int position) => position >= 0 && position < Order.Count ? Order[position] : -1;

    private bool StandsAt(int position, DRStoryTaskDB? db) => (db ?? CurrentStoryLineDB)?.Id == At(position);

    private void TakeLine(DRStoryLine? line)
    {
        if (line is null) return;
        Player.SetStoryLineId(line.Id);
        AddLineConfig(0, line.StoryLine);
    }
}
