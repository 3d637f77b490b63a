namespace LumoGame;

/// <summary>A chapter's tasks, as its file has them.</summary>
public sealed class DressUpChapterConfigModel
{
    public int characterID;
}
