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

    void OnLevelSuccess() { }

    void OnPassOneMinute() { }

    void OnHandleDialogShow(bool fromTileGame);
}
