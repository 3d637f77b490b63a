/*
 * Keeps the player's progress in the gathering event as one saved record. Each setter changes a
 * single field through Change of the base class and stores the value as given, so keeping the
 * fields in step is the caller's part.
 */
namespace LumoGame;

/// <summary>
/// NotStart is 0 and thus the status of a new record.
/// </summary>
public enum ActivityStatus { NotStart, Ongoing, WaitForNextCircle, Completed }

/// <summary>How far the player has come in the gathering event.</summary>
public sealed class GatherItemActivityModel
{
    public int taskIndex, currentCollectNum, totalCollectNum;
    public ActivityStatus activityStatus;
    public int cycleIndex;
}

/// <summary>Keeps the record of the gathering event.</summary>
public sealed class GatherItemActivityProxy(string proxyName) : BaseProxy<GatherItemActivityModel>(proxyName)
{
    public void SetTaskIndex(int index) => Change(model => model.taskIndex = index);

    public void SetCurrentCollectNum(int num) => Change(model => model.currentCollectNum = num);

    public void SetTotalCollectNum(int num) => Change(model => model.totalCollectNum = num);

    public void SetCycleIndex(int index) => Change(model => model.cycleIndex = index);

    public void SetActivityStatus(ActivityStatus status)
    {
        Change(model => model.activityStatus = status);
        // Sent after the change, so that a listener reading the model finds the new status.
        EventManager.Instance.NotifyEvent(Constant.Event.UIMainButtonRefresh);
    }
}
