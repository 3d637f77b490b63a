namespace LumoGame;

/// <summary>Somebody who appears in a story. Templates go by their names.</summary>
public sealed class StoryCharacter
{
    public const float CLOSEUP_SHOW_TIME = .3f, CLOSEUP_HIDE_TIME = .3f, CHARACTER_SHOW_TIME = .5f,
        CHARACTER_HIDE_TIME = .3f;
    public const float DEFAULT_UNDERTAKE_SCALE = 1.275f;

    public static Vector2 DEFAULT_UNDERTAKE_OFFSET => new(0, -.45f);

    /// <summary>One way to look: clothes, face and gesture.</summary>
    public sealed class Status
    {
        public string statusName = "", undertakeBaseSkin = "";

        /// <summary>A face and an animation of the figure.</summary>
        public string mood = "", pose = "";

        public List<UndertakeReplaceSkin> undertakeReplaceSkins = [];
        public List<string> undertakeAdditionalSkins = [];

        /// <summary>It is seldom needed, so it is made only then.</summary>
        public Lazy<Sprite?>? picture;

        public Sprite? statusSprite => picture?.Value;
    }

    public sealed record UndertakeReplaceSkin(string originSkin, string replaceSkin);

    public sealed record CharacterStatus(string statusName, string skin);

    /// <summary>The player's looks are saved under it.</summary>
    public int characterID;

    public string characterName = "";
    public int characterNameLocalizationId;

    /// <summary>The variant of the sound with which the lines are typed.</summary>
    public int typingVoice;

    // A plain figure, which nobody dresses.
    public string? characterPrefab;
    public List<CharacterStatus> characterStatusList = [];
    public float characterScale = 1;
    public Vector2 characterPrefabOffset;

    public List<Status> statusList = [];

    /// <summary>The figure that the player dresses.</summary>
    public string? undertakePrefab;

    /// <summary>Below 0 it is mirrored.</summary>
    public float undertakeScale = 1;

    /// <summary>From the middle of its picture to its feet.</summary>
    public Vector2 undertalePrefabOffset;

    public string LocalizationCharacterName => StoryUtils.Localized(characterNameLocalizationId, characterName);

    public Status? FindStatus(string statusName) => statusList.Find(status => status.statusName == statusName);
}
