/*
 * Finds and reads the JSON files that describe chapters. A chapter's path comes from its story
 * row, while the index and the group paths come from FirstOf, which searches folders in order.
 * LoadChapter runs LoadTaskData and Parse, then keeps the result; InitLastChapterFileIndex has to
 * run before LastChapter is of use.
 */
using System.Text.Json;

namespace LumoGame;

public static partial class DressUpHelper
{
    private const string TaskFolder = "TaskData", BaseFolder = "TaskDataBase", IndexFile = "TaskListConfig";
    private const int UsualLastChapter = 7;

    private static readonly PerGame<int> lastChapter = new();
    private static readonly PerGame<Dictionary<int, DressUpChapterConfigModel?>> chapters = new(() => []);

    public static int LastChapter => lastChapter.Value;

    /// <summary>
    /// A chapter's tasks, read once. A file that is missing or damaged is told in the log and gives none.
    /// </summary>
    public static DressUpChapterConfigModel? LoadChapter(int chapterID)
    {
        // A failed load is kept as null and found here too, so a missing file is logged once and
        // not looked for again.
        if (chapters.Value.TryGetValue(chapterID, out var known)) return known;
        return chapters.Value[chapterID] = Parse<DressUpChapterConfigModel>(LoadTaskData(null, chapterID));
    }

    /// <summary>The file of a chapter's tasks; an id below 1 means the player's chapter.</summary>
    public static TextAsset? LoadTaskData(Action? callback = null, int chapterID = -1)
    {
        var row = StoryLineManager.GetStoryPart(chapterID >= 1 ? chapterID : ProxyManager.userProxy.Model.ChapterID);
        var file = LoadFileOf(row);
        if (file is null) Log.Error(row is null ? "LoadTaskData-part=null" : "LoadTaskData-result=NotExist");
        return file;
    }

    /// <summary>
    /// Logs nothing when the row or file is missing, so DressUpManager asks here before
    /// LoadChapter, which would report an error.
    /// </summary>
    public static TextAsset? LoadLastTaskData() => LoadFileOf(StoryLineManager.Instance.LastStoryLineDB);

    public static void InitLastChapterFileIndex()
    {
        // Only a number above 0 counts as loaded; an index that holds 0 is read again at the next
        // call.
        if (LastChapter > 0) return;
        var index = Parse<DressUpTaskListConfig>(LoadText(FirstOf(IndexFile, TaskFolder)));
        lastChapter.Value = index?.LastFileIndex ?? UsualLastChapter;
    }

    /// <summary>
    /// Group 2 with target 5 tries TaskDataExp2/5.json, then TaskData/5.json, then falls back to
    /// TaskDataBase/5.json.
    /// </summary>
    public static string GetAssetPathForExp(int group, int targetID) =>
        FirstOf($"{targetID}", group switch { 1 => "TaskDataExp", 2 => "TaskDataExp2", _ => TaskFolder }, TaskFolder);

    /// <summary>
    /// Below 0 nothing is locked, 0 lets IAPLockTaskHelper draw one of the task's skins, and above
    /// 0 is the id of the skin to lock.
    /// </summary>
    public static int GetIAPLockID(DRTasks task) => task.IAPLockID;

    /// <summary>The file in the first of the folders that has it, else in the base folder.</summary>
    private static string FirstOf(string file, params string[] folders)
    {
        // The base path is returned without a check, so callers must still expect that no file is
        // there.
        return folders.Select(In).FirstOrDefault(GameEntry.Resource.Exists) ?? In(BaseFolder);

        string In(string folder) => AssetUtility.GetAsset($"DataTables/{folder}/{file}.json");
    }

    private static TextAsset? LoadFileOf(DRStoryTaskDB? row) =>
        row is null ? null : LoadText(AssetUtility.GetAsset("DataTables/" + row.ChapterFilePath));

    private static TextAsset? LoadText(string name) =>
        GameEntry.Resource.Exists(name) ? GameEntry.Resource.LoadAssetSync<TextAsset>(name) : null;

    private static T? Parse<T>(TextAsset? file) where T : class
    {
        try
        {
            return file is null ? null : SavedRecord.Read<T>(file.Text);
        }
        catch (JsonException e)
        {
            // A null file has returned before anything could throw, so the name can be read here.
            Log.Error($"The task file '{file!.Name}' is damaged: {e.Message}");
            return null;
        }
    }
}
