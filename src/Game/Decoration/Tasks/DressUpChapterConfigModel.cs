namespace LumoGame;

/// <summary>
/// A chapter's tasks, people and home, as its file has them. One object serves all readers: leave it as it is.
/// </summary>
public sealed class DressUpChapterConfigModel
{
    public int sectionId;

    /// <summary>The groups of tasks, in the order they are played.</summary>
    public DressUpChapterSectionModel[] sections = [];

    public string taskTitleText = "", taskTitleLocalId = "", homePageBg = "";

    /// <summary>The room behind the people, and those whom the tasks dress; 0 for none.</summary>
    public int roomBgCharacterID, characterID, secondCharacterID;

    /// <summary>Somebody who only stands by, in the look of that chapter (below 1: the latest).</summary>
    public int underTakeChapter, underTakeCharacterID;

    /// <summary>A decimal number; a negative one mirrors.</summary>
    public string underTakeScale = "";

    public string[] underTakePos = [];

    /// <summary>The chapter begins with nothing of what its characters wore before.</summary>
    public bool resetSkinsData;

    public int[] extraSkins = [], defaultSkin = [];
    public Dictionary<string, int[]> defaultSkinList = [];
    public int inFaceSkin;
    public bool hasChapterFinishScene;

    /// <summary>The tasks only stand in for a chapter that is still to come.</summary>
    public bool isToBeContinue;

    /// <summary>By character: the chapter whose look is carried over.</summary>
    public Dictionary<string, int> UnderTakeChapter = [];

    /// <summary>By character: which kinds of skin are carried over.</summary>
    public Dictionary<string, int[]> MakeUpUnderTakeType = [], DressUnderTakeType = [];

    public bool UseCustomHeadCameraPos;
    public SerializableVector3 characterHeadCameraPos, secondCharacterHeadCameraPos;

    public IEnumerable<DressUpRowModel> Rows => sections.SelectMany(section => section.list);

    /// <summary>Those whom the tasks dress, the main one first.</summary>
    public int[] CharacterIDs => secondCharacterID > 0 ? [characterID, secondCharacterID] : [characterID];
}

/// <summary>Tasks that are open at the same time.</summary>
public sealed class DressUpChapterSectionModel
{
    public int num;
    public DressUpRowModel[] list = [];
    public string[] sectionToast = [];
}

public sealed class DressUpRowModel
{
    public int taskId;
    public string[] taskToast = [];
}

public sealed class DressUpTaskListConfig
{
    public int LastFileIndex;
}

/// <summary>A vector as data files write it.</summary>
public struct SerializableVector3(Vector3 vector)
{
    public float x = vector.X, y = vector.Y, z = vector.Z;

    public static implicit operator Vector3(SerializableVector3 vector) => new(vector.x, vector.y, vector.z);

    public static implicit operator SerializableVector3(Vector3 vector) => new(vector);
}
