namespace LumoGame;

/// <summary>One beat of the story: what is shown, what is said, and what follows.</summary>
public sealed class StoryTalk
{
    public enum Position { Left, Right }

    public enum BackgroundPosition { Follow, Left, Right, Middle }

    public string name = "";
    public StoryForeground foreground = new();
    public Position position;
    public StoryDialog dialog = new();

    /// <summary>Overlays that begin with it and may outlast it.</summary>
    public List<StoryPendant> pendantList = [];

    /// <summary>A note of the author; what shakes the box is the dialog's own flag.</summary>
    public bool shake;

    public bool hasSelection;
    public List<StorySelection> selections = [];

    /// <summary>From the lower edge of the box to the upper one of the first choice.</summary>
    public float selectionsOffsetY;

    public StoryRegionalLook? regionalLook;

    public BackgroundPosition backgroundPosition;
    public float backgroundOffsetRatio = 1, backgroundScale = 1;
    public Vector2 backgroundPivot = new(.5f);
    public bool hasCustomBackgroundMoveDuration;
    public float backgroundMoveDuration = .2f, backgroundMoveDelay;

    public StoryButton? button;
    public string? voice;
    public float voiceDelayTime;
    public bool isAutoEnd;
    public float autoEndTime;

    /// <summary>In any scene of the part; without one the next of the list follows.</summary>
    public StoryTalk? nextTalk;

    /// <summary>The scene ends before it.</summary>
    public bool isPreviewForNewStory;

    // The rest is written while the part plays.
    public bool HasSkipButton;
    public StorySceneAndTalk SkipTargetSceneAndTalk;
    public StoryScene? TheScene;

    /// <summary>It was asked for again, so its people enter anew.</summary>
    public bool Replay;

    /// <summary>-1 on the left, 1 on the right.</summary>
    public int Side => position == Position.Left ? -1 : 1;

    public bool OffersChoices => hasSelection && selections.Count > 0;
}

/// <summary>The line of a talk.</summary>
public sealed class StoryDialog
{
    public enum Type { Speaking, Thinking, Narrator, None, PhoneCall = 5 }

    public enum TapToContinueTipsType { TapToContinueTipsTypeIcon, TapToContinueTipsTypeText }

    /// <summary>On the plate instead of the speaker's name.</summary>
    public string characterName = "";

    public string text = "";
    public int textLocalizationId;

    /// <summary>Whether the line's own pictures count.</summary>
    public bool changeDialogBackground;

    public Sprite? dialogNameBgSprite, dialogBackgroundSprite, dialogTailSprite;
    public bool shake;
    public float delay;
    public Type type;

    /// <summary>Raises the box, and the speaker with it.</summary>
    public float positionVerticalOffset;

    public TapToContinueTipsType tapToContinueTipsType;

    public string LocalizationText => StoryUtils.Localized(textLocalizationId, text);
}

/// <summary>A button that ends its talk.</summary>
public sealed class StoryButton
{
    public bool show;
    public string buttonText = "";
    public int btnTextLocalizationId;
    public float buttonWidth = 312;
    public int buttonTextSize = 20;
    public float buttonOffsetY = -245, showDelay;

    public string ButtonLocalizationText => StoryUtils.Localized(btnTextLocalizationId, buttonText);
}

public enum ButtonColor { Red, Blue, Multicolor }

/// <summary>One choice at the end of a talk.</summary>
public sealed class StorySelection
{
    public int id;
    public string text = "";
    public TextAlign textAnchor = TextAlign.MiddleCenter;
    public int textLocalizationId;
    public ButtonColor buttonColor;
    public int coinCost;

    /// <summary>Shown in previews, never charged.</summary>
    public int diamondCost;

    public string selectionResultContent = "";
    public int selectionResultContentLocalizationId;

    /// <summary>0 keeps that of the template.</summary>
    public float width = 312;

    public StoryTalk? nextTalk;

    /// <summary>The name under which <see cref="StoryMemory"/> keeps that it was taken.</summary>
    public string? keep;

    public string LocalizationText => StoryUtils.Localized(textLocalizationId, text);
}

/// <summary>Two bars that narrow the screen to a band.</summary>
public sealed class StoryRegionalLook
{
    public const float ENTER_TIME = .6f, EXIT_TIME = .6f;

    public enum EnterExitType { AlwaysExist, ExpandShrink }

    public bool showRegionalLook;
    public EnterExitType enterType, exitType;
    public float height, verticalOffset;
}
