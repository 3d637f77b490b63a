namespace LumoGame;

/// <summary>Whether the wardrobe, where the people of finished chapters are dressed, is open to the player.</summary>
public sealed class CharaGroupManager : Singleton<CharaGroupManager>
{
    public const int openWardrobeLevel = 46;
    public const string source_type = "2";

    private const int FirstChapterWithWardrobe = 5;

    public bool haveNewCharaUnlock, isNeedCheckGuideReset;
    public int UnlockCharacterID;

    private static UserModel Player => ProxyManager.userProxy.Model;

    public bool IsWardrobeUnlocked() =>
        StoryLineManager.IndexOfStoryConfig(Player.ChapterID) >= FirstChapterWithWardrobe
        && PuzzleMatchManager.CurrentLevel >= openWardrobeLevel;

    /// <summary>The wardrobe opens without an announcement.</summary>
    public bool CheckIsUnlockWardrobeFirst() => false;

    public void CheckIsNewPlayer() => isNeedCheckGuideReset = true;

    /// <summary>The directory's rows of the chapters played so far, the current one included.</summary>
    public List<DRCharacterDirSys> CheckHaveAnyCharaUnlockWhenChapterFinish() => Passed(withCurrent: true);

    public List<DRCharacterDirSys> CheckHaveAnyCharaUnlockByChapterID() => Passed(withCurrent: false);

    public List<DRCharacterDirSys> CheckHave(IEnumerable<int> hasPassedChapterList) =>
        [.. GameEntry.DataTable.Rows<DRCharacterDirSys>().IntersectBy(hasPassedChapterList, row => row.Id)];

    private List<DRCharacterDirSys> Passed(bool withCurrent) => ABTestManager.Instance.WardrobeEnable
        ? CheckHave(Player.StoryLineConfig.Take(StoryLineManager.IndexOfStoryConfig(Player.ChapterID)
            + (withCurrent ? 1 : 0)))
        : [];
}
