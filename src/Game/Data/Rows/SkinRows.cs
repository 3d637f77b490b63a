/*
 * Holds the rows for the looks, moving scenes and tap pictures that story tasks use. The classes
 * carry data and no rules, so what a value leads to is decided by the code that reads the row. No
 * code here sets a property after its initial value, and the setters are private, so readers
 * cannot replace a value, though the elements of an array stay writable. Texts and arrays start
 * empty rather than null, and numbers start at 0. Families of numbered properties can also be read
 * through a count and two getters, which hand the work to DataRow.
 */
namespace LumoGame;

/// <summary>A look that a task offers for a person or a part of a room.</summary>
public sealed class DRSkins : DataRow
{
    public int ChapterID { get; private set; }
    public string SkinPath { get; private set; } = "";
    public string SpriteName { get; private set; } = "";
    public string SpriteName1 { get; private set; } = "";
    public string SpriteName2 { get; private set; } = "";
    public int SceneType { get; private set; }

    /// <summary>The slot that the look replaces.</summary>
    public int Type { get; private set; }

    /// <summary>
    /// Stored on its own and not worked out from MultiSkins, so whoever edits a row has to keep the
    /// two in agreement.
    /// </summary>
    public bool IsMultiSkin { get; private set; }

    /// <summary>Looks that are put on together.</summary>
    public int[] MultiSkins { get; private set; } = [];

    public string SkinAnimationName { get; private set; } = "";
    public string AnimationSkinPath { get; private set; } = "";

    /// <summary>The look that must be worn for this one to be offered.</summary>
    public string RelySkinPath { get; private set; } = "";

    public bool ConfirmSkinAfterAnimation { get; private set; }
    public int AssistId1 { get; private set; }
    public int AssistId2 { get; private set; }
    public int AssistId3 { get; private set; }
    public string RemoveSkinPath { get; private set; } = "";
    public int Star { get; private set; }

    /// <summary>
    /// The call does not say which family it means: AssistIdCount makes the very same call, and
    /// only the calling member differs. Treat the names of these members as part of how they work.
    /// </summary>
    public int SpriteNameCount => CountNumbered();

    public string GetSpriteName(int id) => ByNumber<string>(id);

    public string GetSpriteNameAt(int index) => ByPosition<string>(index);

    public int AssistIdCount => CountNumbered();

    /// <summary>
    /// The type argument follows the numbered properties: int for AssistId1 to AssistId3, string
    /// for the sprite names.
    /// </summary>
    public int GetAssistId(int id) => ByNumber<int>(id);

    public int GetAssistIdAt(int index) => ByPosition<int>(index);
}

/// <summary>The moving scene of a special task.</summary>
public sealed class DRSpecialTaskSkeleton : DataRow
{
    public string SkeletonAssetName { get; private set; } = "";
    public string DefaultSkin { get; private set; } = "";
    public Vector3 Position { get; private set; }
    /// <summary>
    /// Has no initial value, so it starts at 0 on each axis and not at 1.
    /// </summary>
    public Vector3 Scale { get; private set; }
    public string DefaultAnimation { get; private set; } = "";
    public bool AnimationLoop { get; private set; }
    public string HomeBg { get; private set; } = "";
    public Color32 HomeBgColor { get; private set; }
}

/// <summary>A choice of a special task.</summary>
public sealed class DRSpecialTaskSkin : DataRow
{
    public int CharacterD { get; private set; }
    public string SkinPath { get; private set; } = "";
    public string RelySkin1 { get; private set; } = "";
    public string RelySkin2 { get; private set; } = "";
    public string RelySkin3 { get; private set; } = "";
    public string RelySkin4 { get; private set; } = "";
    public string NeedHideSkin1 { get; private set; } = "";
    public string NeedHideSkin2 { get; private set; } = "";
    public string NeedHideSkin3 { get; private set; } = "";
    public string NeedHideSkin4 { get; private set; } = "";
    public string SpriteName { get; private set; } = "";
    public string Title { get; private set; } = "";
    public int TitleLocalID { get; private set; }
    public string SkinAnimationName { get; private set; } = "";
    public string AnimationSkinPath { get; private set; } = "";
    public string UndertakeSkin { get; private set; } = "";
    public string DialogTitle { get; private set; } = "";
    public int DialogTitleLocalId { get; private set; }

    public int RelySkinCount => CountNumbered();

    public string GetRelySkin(int id) => ByNumber<string>(id);

    public string GetRelySkinAt(int index) => ByPosition<string>(index);

    /// <summary>
    /// RelySkin and NeedHideSkin are both texts numbered 1 to 4, so mixing up their getters still
    /// compiles.
    /// </summary>
    public int NeedHideSkinCount => CountNumbered();

    public string GetNeedHideSkin(int id) => ByNumber<string>(id);

    public string GetNeedHideSkinAt(int index) => ByPosition<string>(index);
}

/// <summary>A picture to tap in a click task.</summary>
public sealed class DRSpecialClickTaskSkin : DataRow
{
    public int TaskSubType { get; private set; }
    public string SkinPath { get; private set; } = "";
    public string SpriteName { get; private set; } = "";
    public Vector3 SpritePosition { get; private set; }
    /// <summary>
    /// Starts at zero width and height, so a picture has no extent until its row gives one.
    /// </summary>
    public Vector2 SpriteSize { get; private set; }
    public Vector3 SpriteRotation { get; private set; }
    public string DialogTitle { get; private set; } = "";
    public int DialogTitleLocalId { get; private set; }
}
