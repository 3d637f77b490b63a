namespace LumoGame;

/// <summary>Something that a talk lays over the scene, and that may stay for the next ones.</summary>
public class StoryPendant
{
    public Vector2 pos;

    /// <summary>
    /// The name of a template; if its root is a <see cref="StoryPendantUI"/>, that hears of the talks.
    /// </summary>
    public string? obj;

    public float delay;

    /// <summary>It ends with that many talks, its own among them; below 1 it has no such limit.</summary>
    public int showTalkCount = -1;
}

/// <summary>A film over the scene; without a count of talks it lasts as long as it plays.</summary>
public sealed class StoryFilmPendant : StoryPendant
{
    public string film = "";
}

/// <summary>The telephone beside the talks.</summary>
public sealed class StoryPhoneCall : StoryPendant
{
    public enum PhoneCallType { ReceiveCall, GiveCall }

    public string characterName = "";
    public Sprite? characterAvatar, phoneBg;
    public PhoneCallType phoneCallType;

    /// <summary>It ends with that many talks.</summary>
    public int talkNum;

    /// <summary>A tap on the telephone ends its first talk.</summary>
    public bool firstTalkClickable;
}

/// <summary>A stream with a column of comments.</summary>
public sealed class StoryLiveStreaming : StoryPendant
{
    public string anchorName = "", liveWatchNum = "";
    public Sprite? anchorImg;

    /// <summary>One list for each talk that it lasts.</summary>
    public List<StoryBullectScreenList> totalBullets = [];
}

public sealed record StoryBullectScreenList(List<StoryBulletScreen> bulletList);

/// <summary>One comment; its sender is ready to show.</summary>
public sealed record StoryBulletScreen(string sender, string content, int contentLocalizationId = 0);
