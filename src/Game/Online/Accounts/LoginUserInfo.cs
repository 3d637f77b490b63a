using System.Text.Json;
using System.Text.Json.Serialization;

namespace LumoGame;

/// <summary>The progress that the server holds for an account.</summary>
public sealed class LoginUserInfo
{
    public int diamond, coin, ChapterID, TaskListGroupID;
    public List<int>? FinishTaskIDs;
    public int newUserGuideStatus, CurrentCharacterID, status;
    public bool IsReachAllStroyEnd;
    public int ThreeMatchLevel;
    public List<CharactersDicItem>? CharactersDic;
    public int StoryLineID;

    /// <summary>What the tables no longer know is left out, or the account would refuse its own progress.</summary>
    public static LoginUserInfo Of(UserModel model) => new()
    {
        diamond = model.DiamondCount,
        coin = model.CoinCount,
        ChapterID = Math.Max(1, model.ChapterID),
        TaskListGroupID = model.TaskListGroupID,
        FinishTaskIDs = model.FinishTaskIDs.FindAll(Knows<DRTasks>),
        newUserGuideStatus = model.newUserGuideStatus,
        CurrentCharacterID = Math.Max(1, model.CurrentCharacter.characID),
        status = (int)model.status,
        IsReachAllStroyEnd = model.IsReachAllStroyEnd,
        ThreeMatchLevel = PuzzleMatchManager.CurrentLevel,
        CharactersDic = [.. model.CharactersDic.Values.Where(saved => Knows<DRCharacters>(saved.characID))
            .Select(saved => CharactersDicItem.Of(saved, model.CharacterModelList))],
        StoryLineID = model.StoryLineID,
    };

    /// <summary>Whether both games stand at the same level, and at the same place of the story.</summary>
    public bool IsAsFarAs(LoginUserInfo other) =>
        (ThreeMatchLevel, StoryLineID) == (other.ThreeMatchLevel, other.StoryLineID)
        && (ChapterID, TaskListGroupID) == (other.ChapterID, other.TaskListGroupID)
        && (FinishTaskIDs ?? []).SequenceEqual(other.FinishTaskIDs ?? []);

    /// <summary>Why the game can't go on from this progress; none if it can.</summary>
    public string? Fault()
    {
        if (diamond < 0 || coin < 0) return "a balance is negative";
        if (ThreeMatchLevel < 1) return $"there is no level {ThreeMatchLevel}";
        if (!Knows<DRStoryTaskDB>(ChapterID)) return $"there is no chapter {ChapterID}";
        if (TaskListGroupID < 0 || newUserGuideStatus < 0 || status is < 0 or > UserProxy.EarlierFinishStatus)
            return "a state is unknown";
        if (FinishTaskIDs?.TrueForAll(Knows<DRTasks>) == false) return "a task is unknown";
        var known = Knows<DRCharacters>(CurrentCharacterID)
            && CharactersDic?.TrueForAll(item => item is not null && Knows<DRCharacters>(item.id)) != false;
        return known ? null : "a character is unknown";
    }

    private static bool Knows<T>(int id) where T : DataRow, new() => GameEntry.DataTable.Row<T>(id) is not null;
}

/// <summary>All that an account holds of a character.</summary>
public sealed class AccountCharacter : CharacterModel
{
    /// <summary>How it looked in each chapter, as in the player's record.</summary>
    public Dictionary<string, CharacterModel> CharacterModelList = [];
}

/// <summary>A character as the server holds it.</summary>
public sealed class CharactersDicItem : BasicLook
{
    public int id, RestaurantType;
    public string characName = "", ResourcePath = "", coatSkin = "", glassSkin = "", sockSkin = "", backgroundName = "";
    public string DinnerScenesSkin = "", DinnerRoseSkin = "", DinnerWineSkin = "", DinnerCandleSkin = "";
    public List<string>? needRemoveExtraSkinList;
    public List<int>? needRemoveUnderTakeType, needRemoveUnderTakeMakeUpType;

    /// <summary>Where accounts of earlier versions hold what <see cref="ResourcePath"/> does now.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public AccountCharacter? whole;

    /// <summary>
    /// The agreed fields know nothing of rooms, hats, the other newer slots and earlier chapters, so the path, which
    /// nobody uses, holds the whole record.
    /// </summary>
    public static CharactersDicItem Of(CharacterModel saved, Dictionary<string, CharacterModel> looksInChapters)
    {
        var item = CopySlots(saved, new CharactersDicItem { id = saved.characID });
        item.needRemoveUnderTakeType = saved.needRemoveUnderTakeDressType;
        var whole = CopySlots(saved, new AccountCharacter());
        whole.CharacterModelList = looksInChapters.Where(look => look.Value.characID == saved.characID).ToDictionary();
        item.ResourcePath = SavedRecord.Write(whole);
        return item;
    }

    public AccountCharacter ToCharacter()
    {
        var character = CopySlots(this, whole ?? ReadWhole() ?? new AccountCharacter());
        character.characID = id;
        character.ResourcePath = "";
        character.needRemoveUnderTakeDressType = [.. needRemoveUnderTakeType ?? []];
        return character;
    }

    /// <summary>None where another program has written a path, or a server has cut the text short.</summary>
    private AccountCharacter? ReadWhole()
    {
        try
        {
            return ResourcePath.Length > 0 ? SavedRecord.Read<AccountCharacter>(ResourcePath) : null;
        }
        catch (JsonException e)
        {
            Log.Warning($"Only the basic look of character {id} comes from the account: {e.Message}");
            return null;
        }
    }

    /// <summary>Copies the fields that both records have under one name.</summary>
    private static T CopySlots<T>(BasicLook from, T to) where T : BasicLook
    {
        foreach (var slot in typeof(T).GetFields())
            if (from.GetType().GetField(slot.Name)?.GetValue(from) is { } value) slot.SetValue(to, value);
        return to;
    }
}
