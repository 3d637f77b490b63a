namespace LumoGame;

/// <summary>What the directory of chapters asks, and which of them is being played again.</summary>
public static class StoryDirSysHelper
{
    private const int ComingSoon = 100, LastExtra = 104, UsualCharacterType = 1001;

    private static readonly PerGame<int> curReplayChapterId = new(() => -1);
    private static readonly PerGame<int[]?> m_characterTypeList = new();

    /// <summary>-1 for none.</summary>
    public static int CurReplayChapterId { get => curReplayChapterId.Value; set => curReplayChapterId.Value = value; }

    /// <summary>The directory's tabs, in their order.</summary>
    public static int[] characterTypeList => m_characterTypeList.Value ??=
    [
        .. Rows.Where(row => Position(row.Id) >= 0 || row.Id is >= ComingSoon and <= LastExtra)
            .OrderBy(row => row.CharacterSort)
            .Select(row => row.CharacterType)
            .Distinct(),
    ];

    private static DataTable<DRCharacterDirSys> Rows => GameEntry.DataTable.Rows<DRCharacterDirSys>();

    public static void RebuildCharacterTypeList() => m_characterTypeList.Value = null;

    /// <summary>The tasks of the chapter that is being played again, or none.</summary>
    public static DressUpChapterConfigModel? GetReplayCharacterMode() =>
        CurReplayChapterId == -1 ? null : DressUpHelper.LoadChapter(CurReplayChapterId);

    /// <summary>The chapters in the player's order, then "coming soon"; every tab shows the same.</summary>
    public static List<DRCharacterDirSys> GetAllCharacDirModel(int characType, bool Ascending = true)
    {
        var ids = ProxyManager.userProxy.Model.StoryLineConfig.Union([ComingSoon]);
        return [.. (Ascending ? ids : ids.Reverse()).Select(Rows.Find).OfType<DRCharacterDirSys>()];
    }

    public static DRCharacters? GetAllCharacterModel(int characterType) =>
        Rows.FirstOrDefault(row => row.CharacterType == characterType) is { } first
            ? ProxyManager.userProxy.GetCharacterById(first.CharacterID)
            : null;

    public static bool CurrentCharacterHasUnlock(int characterType) =>
        GetAllCharacDirModel(characterType)
            .Exists(row => ProxyManager.userProxy.Model.StroyLineHistroy.Contains(row.Id));

    public static int GetDefaultSelectedCharacter(int chapterID) => GetAllCharacDirModel(UsualCharacterType)
        .FindLast(row => Position(row.Id) > 0 && Position(row.Id) <= Position(chapterID))?.CharacterType
            ?? UsualCharacterType;

    /// <summary>The row of that chapter, or of the next one that has a row.</summary>
    public static DRCharacterDirSys? GetDefaultChapter(int chapterID) => GetAllCharacDirModel(UsualCharacterType)
        .Where(row => Position(row.Id) >= Position(chapterID))
        .MinBy(row => Position(row.Id));

    public static int GetCurrentChapterIndex(int chapter) => Math.Max(0, Position(chapter));

    /// <summary>Whether a character has just joined the directory: all are there from the start.</summary>
    public static bool UnlockCharacter(bool showUI) => false;

    private static int Position(int chapter) => StoryLineManager.IndexOfStoryConfig(chapter);
}
