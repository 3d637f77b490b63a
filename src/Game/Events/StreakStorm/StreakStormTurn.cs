namespace LumoGame;

/// <summary>
/// The storm in the rotation: it invites the player, and keeps the turn until she has claimed her result.
/// </summary>
public sealed class StreakStormTurn : IRotatedEvent
{
    public string Name => ActivityName.StreakStorm;

    public bool IsEnable => Storm.IsEnable;

    public bool CanEndActivity => !Storm.CanShowStreakStormEnd;

    private static StreakStormManager Storm => StreakStormManager.Instance;

    public void Load() => Storm.Init();

    public void Start() => Storm.StartStreakStorm();

    public void Close() => Storm.MoveRobots();

    public void End() => Storm.EndStreakStorm();

    public void ShowDialogs()
    {
        if (Storm.IsMatching) return;
        if (!Storm.CanStreakStormAutoFirstPop && !FortuneBoostManager.Instance.HasThrowOneLevel()) return;
        GameEntry.UI.OpenUIForm(UIFormType.StreakStormStartDialog,
            answered: static () => Storm.CanStreakStormAutoFirstPop = false);
    }

    public void ShowResult()
    {
        if (Storm.IsResultDue)
            GameEntry.UI.OpenUIForm(UIFormType.StreakStormMainDialog, new StreakStormMainData(isEnd: true));
    }
}
