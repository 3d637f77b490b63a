namespace LumoGame;

/// <summary>
/// The storm in the rotation: it invites the player, and keeps the turn until she has claimed her result.
/// </summary>
public sealed class StreakStormTurn : IRotatedEvent
{
    public string Name => ActivityName.StreakStorm;

    public bool IsEnable => Storm.IsEnable;

    public bool CanEnd => !Storm.CanShowStreakStormEnd;

    private static StreakStormManager Storm => StreakStormManager.Instance;

    public void Load(bool atAppStart) => Storm.Init();

    public void Start() => Storm.StartStreakStorm();

    public void End() => Storm.EndStreakStorm();

    public void Redate() => Storm.Redate();

    public void ShowDialogs(GroupA rotation)
    {
        if (Storm is { IsMatching: false, ActivityIsOverTime: false })
        {
            if (!Storm.CanStreakStormAutoFirstPop && !FortuneBoostManager.Instance.HasThrowOneLevel()) return;
            GameEntry.UI.OpenUIForm(UIFormType.StreakStormStartDialog,
                opened: static () => Storm.CanStreakStormAutoFirstPop = false);
        }
        else if (Storm.IsResultDue && !GameEntry.UI.HasUIForm(UIFormType.StreakStormMainDialog))
        {
            var data = new StreakStormMainData(isEnd: true, OnClose: () => rotation.ActivityOver(Name));
            GameEntry.UI.OpenUIForm(UIFormType.StreakStormMainDialog, data);
        }
    }
}
