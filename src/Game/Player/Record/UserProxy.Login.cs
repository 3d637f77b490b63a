/*
 * Ties the record to an account and replaces the progress on the device with the account's.
 * SaveLoginData stores the user first; if the response brings progress, it sets a marker, lets
 * Merge overwrite the model, and removes the marker through EndLoad. A delayed check finds the
 * marker only if the load never got that far, and then reports it as stuck.
 */
namespace LumoGame;

public sealed partial class UserProxy
{
    private const string LoadMarker = "login_load", LoadStuck = "1", LoadDone = "2", NothingToLoad = "3";
    private const float LoadPatience = 3;

    public bool IsLoginUser => !string.IsNullOrEmpty(Model.loginUserID);

    public void SaveUserId(string id, string loginType) =>
        Change(model =>
        {
            model.loginUserID = id;
            model.loginType = loginType;
        });

    /// <summary>
    /// An empty id makes IsLoginUser false; the progress itself stays in the record.
    /// </summary>
    public void ClearLoginData() => SaveUserId("", "");

    /// <summary>Binds the account, and takes over the progress that the server holds for it.</summary>
    public void SaveLoginData(UserLoginResponse response)
    {
        SaveUserId(response.user_id, response.login_type);
        TLog.login_user_data_sync("SaveLoginData_Before", $"{response}");
        if (response.user_info is { } info)
        {
            // Set before Merge: if that throws, EndLoad is skipped and the marker stays for
            // ReportStuckLoad to find.
            RecordFailStateHelper.AddRecordName(LoadMarker);
            CoroutineHelper.Instance.After(LoadPatience, ReportStuckLoad);
            Merge(info);
            TLog.login_user_data_sync("SaveLoginData_After", SavedRecord.Write(Model));
            EndLoad(LoadDone);
        }
        else TLog.Login_load(NothingToLoad);
        // Merge assigns both balances directly and not through AddCoin or AddDiamond, so their
        // events have to be sent here.
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataCoinChangeNotify);
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify);
    }

    private void Merge(LoginUserInfo info)
    {
        // Has to come first, since it compares the account with the local progress that the lines
        // below overwrite.
        if (!info.IsAsFarAs(LoginUserInfo.Of(Model))) LeaveOwnWay(info);
        Model.DiamondCount = info.diamond;
        Model.CoinCount = info.coin;
        Model.ChapterID = info.ChapterID;
        // A story line of 0 leaves the record's own in place, though the manager below is still
        // given the 0.
        if (info.StoryLineID != 0) Model.StoryLineID = info.StoryLineID;
        StoryLineManager.Instance.UpateStoryLineAfterLogin(info.ChapterID, info.StoryLineID);
        Model.TaskListGroupID = info.TaskListGroupID;
        // A missing list keeps the local tasks, while an empty one clears them.
        if (info.FinishTaskIDs is { } finished) Model.FinishTaskIDs = [.. finished];
        Model.newUserGuideStatus = info.newUserGuideStatus;
        // Needs the new ChapterID in the model already, because AwaitChapterFinish stores that
        // number.
        TakeUpStatus(info.status);
        Model.IsReachAllStroyEnd = info.IsReachAllStroyEnd;
        // Without characters in the account, the local ones and the current one stay as they are.
        if (info.CharactersDic is { Count: > 0 } characters)
        {
            Model.CharactersDic.Clear();
            foreach (var item in characters)
            {
                var character = item.ToCharacter();
                SetCharacter(item.id, character);
                // Looks are gathered by chapter across all characters; where two have the same
                // chapter, the later one wins.
                foreach (var (chapter, look) in character.CharacterModelList) Model.CharacterModelList[chapter] = look;
            }
            Model.CurrentCharacter = GetCharacter(info.CurrentCharacterID);
        }
        Save();
    }

    /// <summary>An account does not hold these, and those of the game on this device fit no other.</summary>
    private void LeaveOwnWay(LoginUserInfo info)
    {
        StoryMemory.ForgetAll();
        Model.ShownTaskCost.Clear();
        Model.CharacterModelList.Clear();
        // Runs over a copy, because RemoveIAPLockID takes the id out of the list itself, which
        // would break the loop.
        foreach (var skin in Model.IAPLockTaskItemIDList.ToArray()) RemoveIAPLockID(skin);
        // Whoever has come to the end waits in a chapter whose story is still to be written.
        if (info.IsReachAllStroyEnd) StoryMemory.Awaited = info.ChapterID;
        PuzzleMatchManager.instance.GoToLevel(info.ThreeMatchLevel);
        LevelEvents.Instance.GoOnAt(info.ThreeMatchLevel);
    }

    private static void ReportStuckLoad()
    {
        if (RecordFailStateHelper.ContainRecordName(LoadMarker)) EndLoad(LoadStuck);
    }

    private static void EndLoad(string result)
    {
        TLog.Login_load(result);
        RecordFailStateHelper.RemoveRecordName(LoadMarker);
    }
}
