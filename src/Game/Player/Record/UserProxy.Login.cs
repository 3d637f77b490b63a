namespace LumoGame;

public sealed partial class UserProxy
{
    private const string LoadMarker = "login_load", LoadStuck = "1", LoadDone = "2", NothingToLoad = "3";
    private const float LoadPatience = 3;

    public bool IsLoginUser => !string.IsNullOrEmpty(Model.loginUserID);

    public void SaveUserId(string id, string loginType) =>
        Change(model => (model.loginUserID, model.loginType) = (id, loginType));

    public void ClearLoginData() => SaveUserId("", "");

    /// <summary>Binds the account, and takes over the progress that the server holds for it.</summary>
    public void SaveLoginData(UserLoginResponse response)
    {
        SaveUserId(response.user_id, response.login_type);
        TLog.login_user_data_sync("SaveLoginData_Before", $"{response}");
        if (response.user_info is { } info)
        {
            RecordFailStateHelper.AddRecordName(LoadMarker);
            CoroutineHelper.Instance.After(LoadPatience, ReportStuckLoad);
            Merge(info);
            TLog.login_user_data_sync("SaveLoginData_After", SavedRecord.Write(Model));
            EndLoad(LoadDone);
        }
        else TLog.Login_load(NothingToLoad);
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataCoinChangeNotify);
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify);
    }

    private void Merge(LoginUserInfo info)
    {
        (Model.DiamondCount, Model.CoinCount, Model.ChapterID) = (info.diamond, info.coin, info.ChapterID);
        if (info.StoryLineID != 0) Model.StoryLineID = info.StoryLineID;
        StoryLineManager.Instance.UpateStoryLineAfterLogin(info.ChapterID, info.StoryLineID);
        Model.TaskListGroupID = info.TaskListGroupID;
        if (info.FinishTaskIDs is { } finished) Model.FinishTaskIDs = [.. finished];
        (Model.newUserGuideStatus, Model.status) = (info.newUserGuideStatus, (UserModel.Status)info.status);
        Model.IsReachAllStroyEnd = info.IsReachAllStroyEnd;
        // Whoever has come to the end waits in a chapter whose story is still to be written.
        if (info.IsReachAllStroyEnd) StoryMemory.Awaited = info.ChapterID;
        (PuzzleMatchManager.CurrentLevel, PuzzleMatchManager.CurrentLevelFailTime) = (info.ThreeMatchLevel, 0);
        foreach (var item in info.CharactersDic ?? [])
        {
            SetCharacter(item.id, item.ToCharacter());
            if (item.id == info.CurrentCharacterID) Model.CurrentCharacter = GetCharacter(item.id);
        }
        Save();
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
