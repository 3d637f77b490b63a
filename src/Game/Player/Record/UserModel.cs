namespace LumoGame;

/// <summary>Where the player's advertisement came from.</summary>
public sealed class AttributionInfo
{
    public string Network = "", Campaign = "", Adgroup = "", Creative = "";
}

/// <summary>
/// The player's saved record. Its own look is that of old records, which had a single character; it is only read to
/// make that one.
/// </summary>
public sealed class UserModel : BasicLook
{
    /// <summary>Lives come back by themselves up to this number; rewards may go beyond.</summary>
    public const int MAX_LIVE_POINT = 5;

    /// <summary>The scene in which the game goes on when it is started.</summary>
    public enum Status { DressUp, Story }

    public int CoinCount, SliverCoinCount, CrystalCount, DiamondCount, MoneyCount, LiveCount;

    /// <summary>A level runs that costs a life unless it is won.</summary>
    public bool ReadyToMinusLive;

    public int ChapterID, TaskListGroupID;
    public List<int> FinishTaskIDs = [];

    /// <summary>The price that a task was first shown with, by its id.</summary>
    public Dictionary<string, int> ShownTaskCost = [];

    public Dictionary<string, CharacterModel> CharactersDic = [];
    public CharacterModel CurrentCharacter = new();
    public Status status;

    /// <summary>Every guide's step in one number; see <see cref="NewPlayerGuideStep"/>.</summary>
    public int newUserGuideStatus;

    public bool IsReachAllStroyEnd;

    /// <summary>Empty for a guest.</summary>
    public string loginUserID = "", loginType = "";

    public List<int> IAPLockTaskItemIDList = [];

    /// <summary>Characters as they were in a chapter, by "chapter-character".</summary>
    public Dictionary<string, CharacterModel> CharacterModelList = [];

    /// <summary>The chapters that were played, and the order of all.</summary>
    public List<int> StroyLineHistroy = [], StoryLineConfig = [];

    public int StoryLineID;

    /// <summary>How often extra moves were bought.</summary>
    public int AddStepCount;

    /// <summary>Not empty once the player has a portrait and a name.</summary>
    public string PlayerSimpleID = "";

    public int AvatarID;
    public string NickName = "";
    public bool IsFristReName, HasClickAvatarChange, HasClickNickNameChange;
    public AttributionInfo? AttributionInfo;
}
