namespace LumoGame;

/// <summary>Whose turn it is, and whose it was. Times are ticks of the local clock; 0 is none.</summary>
public sealed class GroupAData
{
    public const int CurrentVersion = 2;

    public string GroupName = "";
    public List<string> ActivityLoops = [];
    public string Now = "";
    public long NowActivityStartTime, NowActivityEndTime;

    /// <summary>The time of the current event is over, and it waits for the player.</summary>
    public bool IsOver;

    public string Pre = "";
    public long PreActivityStartTime, PreActivityEndTime;
    public string ForceNext = "";
    public bool Waiting = true;

    /// <summary>Always 0; an event begins as soon as the last one has ended.</summary>
    public long WaitingStartTime;

    public int Version = CurrentVersion;

    public void SetActivityStart(string name)
    {
        Now = name;
        NowActivityStartTime = TimeUtils.Now.Ticks;
        NowActivityEndTime = 0;
        Waiting = IsOver = false;
        if (ForceNext == name) ForceNext = "";
    }

    public void SetActivityEnd(string name)
    {
        if (name != Now || !ActivityLoops.Contains(name)) return;
        Pre = Now;
        PreActivityStartTime = NowActivityStartTime;
        PreActivityEndTime = NowActivityEndTime;
        Now = "";
        NowActivityStartTime = 0;
        NowActivityEndTime = 0;
        Waiting = true;
    }

    public string GetNextActivityInLoop() =>
        ForceNext.Length > 0 ? ForceNext : Beside(ActivityLoops.IndexOf(Waiting ? Pre : Now), 1);

    public bool NextIsActivity(string name) =>
        GetNextActivityInLoop() == name || (ForceNext.Length == 0 && !ActivityLoops.Contains(Waiting ? Pre : Now));

    public bool PreIsActivity(string name) =>
        Pre.Length > 0 ? Pre == name : ActivityLoops.IndexOf(Now) is >= 0 and var index && Beside(index, -1) == name;

    public bool CanSwitchNextActivity() => Now.Length == 0 && Waiting;

    public bool IsEmpty() => CanSwitchNextActivity() && Pre.Length == 0 && ForceNext.Length == 0;

    private string Beside(int index, int step) =>
        ActivityLoops.Count == 0 ? "" : ActivityLoops[(index + step + ActivityLoops.Count) % ActivityLoops.Count];
}
