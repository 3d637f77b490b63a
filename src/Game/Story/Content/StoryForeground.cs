namespace LumoGame;

/// <summary>What a talk shows. Each group of fields counts only for its type.</summary>
public sealed class StoryForeground
{
    public enum Type { Character, Prefab, CloseUp, Video }

    public enum SizeType { NormalSize, PhoneCallSize }

    public enum CloseUpEnterType { FadeIn, MoveIn, ScaleIn }

    public Type type;
    public StoryCharacter? character;
    public string status = "";
    public SizeType characterSizeType;
    public float delay;

    /// <summary>The place darkens.</summary>
    public bool hasMask;

    /// <summary>The speaker is its plain figure instead of a picture.</summary>
    public bool useCharacterPrefab;

    /// <summary>The speaker is the figure that the player has dressed.</summary>
    public bool needUndertake;

    /// <summary>The chapter whose saved look is worn; below 1 the present one.</summary>
    public int undertakeChapterId;

    public List<int> backupUndertakeChapterIdList = [];

    /// <summary>Wears the look of the preview, never the player's.</summary>
    public bool useDefaultSkin;

    /// <summary>Whether a look was found; written whenever the talk begins.</summary>
    public bool setUndertakeSucceed = true;

    public bool changeUndertakeBackground;
    public Sprite? undertakeBackground;

    /// <summary>Move the left and right, and the lower and upper edge of the mask around the figures.</summary>
    public Vector2 undertakeMaskHorizontal, undertakeMaskVertical;

    // Somebody who listens. Only then do the two places and the mirroring count.
    public StoryCharacter? secondCharacter;
    public string secondCharaStatus = "";
    public int secondCharaUndertakeChapterId;
    public Vector2 charaUndertakePos, secondCharaUndertakePos;
    public bool charaUndertakeReversal, secondCharaUndertakeReversal;

    /// <summary>The name of a template whose root is a <see cref="StoryPrefabUI"/>.</summary>
    public string? prefab;

    public StoryPrefabData? prefabData;

    /// <summary>The box is shown beside that template.</summary>
    public bool hasDialogue;

    public Sprite? closeUp;

    /// <summary>Of a plain figure.</summary>
    public float closeUpScale;

    /// <summary>0 is the natural size; below 0 it is mirrored.</summary>
    public float closeUpWidth;

    public Vector2 closeUpOffset, closeUpStartOffset;
    public CloseUpEnterType closeUpEnterType;
    public float closeUpStartScale = 1;
    public bool hasCustomEnterTime;
    public float closeUpEnterDelay, customCloseUpEnterTime = StoryCharacter.CLOSEUP_SHOW_TIME;
    public bool closeUpExitAnim = true;

    /// <summary>For so many close-up talks in a row it stays.</summary>
    public int closeUpLiveTime = 1;

    /// <summary>Without one the speaker is in front.</summary>
    public int closeUpOrder;

    /// <summary>The name of a film.</summary>
    public string videoClipPath = "";

    public bool useUndertake => needUndertake && setUndertakeSucceed;

    public Sprite? GetCharacterSprite() => type == Type.Character ? character?.FindStatus(status)?.statusSprite : null;
}
