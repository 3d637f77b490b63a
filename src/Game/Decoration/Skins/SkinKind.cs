namespace LumoGame;

/// <summary>What a task or a skin changes: its section, and its type within the section.</summary>
public readonly record struct SkinKind(int Section, int Type)
{
    public bool IsClothing => Section == (int)ChangeSectionType.ChangeSectionTypeDressUp;

    public bool IsRoom => Section == (int)ChangeSectionType.ChangeSectionTypeRoom;

    public bool IsFurniture => Section == (int)ChangeSectionType.ChangeSectionTypeFurniture;

    public static SkinKind Of(DRSkins row) => new(row.SceneType, row.Type);

    public static SkinKind Of(DRTasks row) => new(row.SceneType, row.Type);

    public static implicit operator SkinKind(DressUpType type) =>
        new((int)ChangeSectionType.ChangeSectionTypeDressUp, (int)type);

    public static implicit operator SkinKind(MakeUpType type) =>
        new((int)ChangeSectionType.ChangeSectionTypeMakeUp, (int)type);

    public static implicit operator SkinKind(DecorateFurnitureType type) =>
        new((int)ChangeSectionType.ChangeSectionTypeFurniture, (int)type);
}

/// <summary>Reads the cells of the tables that name skins and animations.</summary>
internal static class SkinTables
{
    public const string None = "-1.0";

    public static bool IsNamed([NotNullWhen(true)] string? cell) => cell is not (null or "" or None or "-1");

    public static DRSkins? Row(int id) => id < 1 ? null : GameEntry.DataTable.Row<DRSkins>(id);

    /// <summary>Ids without a row are left out.</summary>
    public static IEnumerable<DRSkins> Rows(IEnumerable<int> ids) => ids.Select(Row).OfType<DRSkins>();

    /// <summary>The rows of a bundle, or the one row of any other look.</summary>
    public static IEnumerable<DRSkins> Pieces(DRSkins row) => row.IsMultiSkin ? Rows(row.MultiSkins) : [row];

    public static DRSkins? Find(int character, string path) =>
        GameEntry.DataTable.Rows<DRSkins>().FirstOrDefault(row => row.ChapterID == character && row.SkinPath == path);

    /// <summary>The chapter whose default looks count: the one that is played again, else the player's.</summary>
    public static DressUpChapterConfigModel ShownChapter =>
        StoryDirSysHelper.GetReplayCharacterMode() ?? DressUpManager.Instance.CurrentConfigModel;
}
