namespace LumoGame;

/// <summary>Events of which one runs at a time.</summary>
public interface IActivityLoopGroup
{
    void Init();

    bool IsGroup(string groupName);

    bool Contains(string activityName);

    bool NowIsActivity(string activityName);

    void Save();

    void Load();

    void OnAppInit();

    void OnLevelSuccess() { }

    void OnPassOneMinute() { }

    void OnShowMainUI();

    void OnHandleDialogShow(bool fromTileGame);

    /// <summary>Ends the event if it is the running one and its time is over.</summary>
    void ActivityOver(string activityName);

    void ForceNextActivity();
}
