/*
 * Holds what the server answers to a sign-in: the account, its saved progress and its characters.
 * ToCharacter turns a character from that answer into the game's own model. Progress, token and
 * lists can be null, so whoever reads them directly has to check.
 */
namespace LumoGame;

/// <summary>The server's answer to a sign-in; a status of 1 tells of a new account.</summary>
public sealed record UserLoginResponse(string user_id, string login_type, LoginUserInfo? user_info, int login_status = 0, string? auth_token = null);

/// <summary>The progress that the server holds for an account.</summary>
public sealed class LoginUserInfo
{
    public int diamond, coin, ChapterID, TaskListGroupID;
    /// <summary>
    /// Null when the answer brings no list, which is not the same as an empty one.
    /// </summary>
    public List<int>? FinishTaskIDs;
    public int newUserGuideStatus, CurrentCharacterID, status;
    public bool IsReachAllStroyEnd;
    public int ThreeMatchLevel;
    public List<CharactersDicItem>? CharactersDic;
    public int StoryLineID;
}

/// <summary>A character as the server holds it.</summary>
public sealed class CharactersDicItem : BasicLook
{
    public int id, RestaurantType;
    public string characName = "", ResourcePath = "", coatSkin = "", glassSkin = "", sockSkin = "", backgroundName = "";
    public string DinnerScenesSkin = "", DinnerRoseSkin = "", DinnerWineSkin = "", DinnerCandleSkin = "";
    public List<string>? needRemoveExtraSkinList;
    /// <summary>
    /// Null is allowed here; ToCharacter makes it an empty list.
    /// </summary>
    public List<int>? needRemoveUnderTakeType, needRemoveUnderTakeMakeUpType;

    /// <summary>
    /// The constructor gets the id and this object as the basic look; the other fields are set one
    /// by one, so a field added to this class needs its own line here. The lists are copied into
    /// new ones, so later changes to the model's lists don't reach this object.
    /// needRemoveUnderTakeType becomes needRemoveUnderTakeDressType.
    /// </summary>
    public CharacterModel ToCharacter() => new(id, this)
    {
        characName = characName,
        coatSkin = coatSkin,
        glassSkin = glassSkin,
        sockSkin = sockSkin,
        backgroundName = backgroundName,
        RestaurantType = RestaurantType,
        DinnerScenesSkin = DinnerScenesSkin,
        DinnerRoseSkin = DinnerRoseSkin,
        DinnerWineSkin = DinnerWineSkin,
        DinnerCandleSkin = DinnerCandleSkin,
        needRemoveExtraSkinList = [.. needRemoveExtraSkinList ?? []],
        needRemoveUnderTakeDressType = [.. needRemoveUnderTakeType ?? []],
        needRemoveUnderTakeMakeUpType = [.. needRemoveUnderTakeMakeUpType ?? []],
    };
}
