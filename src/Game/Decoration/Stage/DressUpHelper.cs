namespace LumoGame;

/// <summary>Loads the chapters' task files.</summary>
[NotBuilt]
public static partial class DressUpHelper
{
    public static void InitLastChapterFileIndex() { }

    /// <summary>The text of a chapter's tasks, or none.</summary>
    public static TextAsset? LoadTaskData(Action? callback, int chapterID) => null;
}
