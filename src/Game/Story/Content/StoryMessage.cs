namespace LumoGame;

/// <summary>A beat on the phone: the locked screen, then the conversation.</summary>
public sealed class StoryMessage : StoryPrefabData
{
    public string date = "", time = "";
    public Sprite? phoneHoldImg, phoneShellImg, phoneBackgroundImg;

    /// <summary>Stands on the locked screen, and gives the conversation its head.</summary>
    public StoryMessageTalk highlightTalk = new();

    /// <summary>Without the button the message opens by itself.</summary>
    public bool showReceiveMsgButton;

    public string receiveMessageButtonText = "";
    public int receiveMsgBtnTextLocalizationId;
    public bool shakePhone, skipReceiveMsgPart;
    public List<StoryMessageTalk> talkList = [];

    /// <summary>So many are there from the beginning.</summary>
    public int defaultShownMsgNum;

    /// <summary>Without the button the conversation ends by itself.</summary>
    public bool showButton = true;

    public string buttonText = "";
    public int buttonTextLocalizationId;

    public string ReceiveMsgLocalizationBtnText =>
        StoryUtils.Localized(receiveMsgBtnTextLocalizationId, receiveMessageButtonText);

    public string LocalizationButtonText => StoryUtils.Localized(buttonTextLocalizationId, buttonText);

    public static StoryMessage Of(StoryTalk talk) => talk.foreground.prefabData as StoryMessage
        ?? throw new FormatException("该Talk的prefab data不能为空，且必须是Story Message格式");
}

public enum StoryMessageTalkStatus { None, Read, SendFailed, NotDelivered }

/// <summary>One message.</summary>
public sealed class StoryMessageTalk
{
    public string name = "";
    public int nameLocalizationId;
    public Sprite? avatar;

    /// <summary>The player's own, sent by a tap.</summary>
    public bool isSelf;

    public string content = "";
    public int contentLocalizationId;

    /// <summary>The line under the name in the head, and who wrote into a group; both are ready to show.</summary>
    public string account = "", targetName = "";

    /// <summary>In place of a text.</summary>
    public Sprite? image;

    /// <summary>The size counts as it stands, instead of being measured.</summary>
    public bool readHeightandWidth;

    public float contentHeight = 60, contentWidth = 186;

    /// <summary>
    /// The list rises by at least so much before it; what it needs to be seen whole, the view works out.
    /// </summary>
    public float scrollOffset;

    /// <summary>Seconds after it.</summary>
    public float interval;

    public StoryMessageTalkStatus status;

    /// <summary>Replies to pick from; in the message after those, the answer to each under the same id.</summary>
    public List<StoryMessageTalkContent> talkContent = [];

    public string LocalizationName => StoryUtils.Localized(nameLocalizationId, name);

    public string LocalizationContent => StoryUtils.Localized(contentLocalizationId, content);
}

public sealed class StoryMessageTalkContent
{
    public int id;

    /// <summary>Its price in diamonds, if it is the first.</summary>
    public int score;

    /// <summary>The number under which <see cref="StoryMemory"/> knows that it was paid.</summary>
    public int paymentId;

    public string content = "";
    public int contentLocalizationId;

    /// <summary>The name under which <see cref="StoryMemory"/> keeps that it was picked.</summary>
    public string? keep;

    public string LocalizationContent => StoryUtils.Localized(contentLocalizationId, content);
}

/// <summary>An author's draft of a conversation; no view shows it.</summary>
[StandsReady]
public sealed record MessageTalk(List<MsgTalkItem> talkItems);

[StandsReady]
public sealed record MsgTalkItem(Sprite? avatar, string content, bool isSelf, float delay = .5f);
