namespace LumoGame;

/// <summary>A person or a room that chapters dress: template, places and cameras.</summary>
public sealed class DRCharacters : DataRow
{
    /// <summary>Key of the template in the pool; below 1 a usual one is taken.</summary>
    public int PrefabID { get; private set; }

    public int Wardrobe { get; private set; }
    public string WardrobeHead { get; private set; } = "";
    public string WardrobeHeadLock { get; private set; } = "";
    public string PrefabPath { get; private set; } = "";
    public string BasePutUpHandSkin { get; private set; } = "";
    public string BaseEmptySkin { get; private set; } = "";
    public string HomeBgSprite { get; private set; } = "";
    public int IsFemale { get; private set; }

    /// <summary>0 places the template at PrefabPos, 2 only within a chapter, others leave it.</summary>
    public int SceneType { get; private set; }

    public int IsHuman { get; private set; }
    public int HasOwnFinishAnimation { get; private set; }
    public string CharacDirSysIcon { get; private set; } = "";
    public string CharacDirSysName { get; private set; } = "";
    public Vector3 PrefabScale { get; private set; }
    public Vector3 SecondPrefabScale { get; private set; }
    public Vector3 PrefabPos { get; private set; }
    public Vector3 ChapterFinishPosition { get; private set; }
    public Vector3 ChapterFinishScale { get; private set; }
    public Vector3 SecondChapterFinishScale { get; private set; }
    public Vector3 DressUpCamreraPos { get; private set; }
    public Vector3 MakeUpCameraPos { get; private set; }
    public float DressUpBgScale { get; private set; }
    public float MakeUpBgScale { get; private set; }
    public Vector3 StarParticlePos { get; private set; }
    public Vector3 EndParticlePos { get; private set; }
    public Vector3 WardrobeCamreraPos { get; private set; }
    public Vector3 CharacterHeadCameraPos { get; private set; }
    public string OutlinePicture { get; private set; } = "";
}

/// <summary>A chapter in the story directory; the id is the chapter.</summary>
public sealed class DRCharacterDirSys : DataRow
{
    public int CharacterID { get; private set; }
    public int CharacterType { get; private set; }
    public string ChapterTitle { get; private set; } = "";

    /// <summary>Below 1 the title is shown as written.</summary>
    public int ChapterTitleLocalID { get; private set; }

    public string ChapterIcon { get; private set; } = "";
    public int ChapterStage { get; private set; }
    public int CharacterSort { get; private set; }
    public int UnlockCharacterID { get; private set; }
    public int ChapterTitleEP { get; private set; }
}

/// <summary>A choice in the small scenes of some tasks.</summary>
public abstract class ChoiceRow : DataRow
{
    public int ChapterID { get; protected set; }
    public string SkinPath { get; protected set; } = "";
    public string Title { get; protected set; } = "";
    public string SpriteName { get; protected set; } = "";
    public int RestaurantType { get; protected set; }
    public int DinnerProcessType { get; protected set; }
}

/// <summary>Choices of the dinner task.</summary>
public sealed class DRDinnerSkin : ChoiceRow;

/// <summary>Faces of the pumpkin.</summary>
[StandsReady]
public sealed class DRPumkinSkin : ChoiceRow;
