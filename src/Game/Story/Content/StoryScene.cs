namespace LumoGame;

/// <summary>A background, its music, and the talks before it. Templates and sounds go by their names.</summary>
public sealed class StoryScene
{
    public const float BLACK_FADE_TIME = .6f, WHITE_FADE_TIME = .6f;

    public enum Transition { None, BlackFade, WhiteFade }

    public enum BackgroundPosition { Left = 1, Right, Middle }

    /// <summary>A carried-over background is a template of the interface, or a room.</summary>
    public enum UndertakeBgType { Gui, Object2D }

    public sealed record UndertakeBgReplaceSkin(string originSkin, string replaceSkin);

    public string name = "";
    public Sprite? background;

    /// <summary>Stands in place of the picture, which still gives the size.</summary>
    public string? backgroundPrefab;

    /// <summary>What that template plays, if it holds a film.</summary>
    public string? backgroundFilm;

    public Color backgroundColor = Color.White;
    public string? bgm;
    public Transition transition;
    public List<StoryTalk> talks = [];
    public bool hasCustomFirstTalkDelay;
    public float customFirstTalkDelay;

    public bool needUndertakeBackground;
    public int bgUndertakeChapter;
    public UndertakeBgType undertakeBgType;
    public string? undertakeBgPrefab;

    public BackgroundPosition backgroundPosition = BackgroundPosition.Middle;
    public float backgroundOffsetRatio = 1;

    /// <summary>The share of the picture that is seen: .5 draws it twice as large. Of a room, its scale.</summary>
    public float backgroundScale = 1;

    public Vector2 backgroundCoordinatePosition;
    public Vector2 backgroundPivot = new(.5f);

    /// <summary>The part ends before it.</summary>
    public bool isPreviewForNewStory;

    public List<UndertakeBgReplaceSkin> undertakeBgReplaceSkins = [];
    public List<string> undertakeBgAdditionalSkins = [];
    public bool blurBackground;

    /// <summary>
    /// Seconds from the beginning of its transition until the screen is covered, and from then to its end.
    /// </summary>
    public float CoverTime => transition switch
    {
        Transition.BlackFade => BLACK_FADE_TIME / 2,
        Transition.WhiteFade => WHITE_FADE_TIME / 2,
        _ => 0,
    };

    public bool IsRoom => needUndertakeBackground && undertakeBgType == UndertakeBgType.Object2D;
}
