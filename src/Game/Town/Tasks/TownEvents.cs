/*
 * Translates an achievement into the type of task it feeds, and passes that with the count to the
 * task manager. An achievement that feeds no task is passed on as None. The action that comes back
 * goes to the caller and is not run here.
 */
namespace LumoGame;

/// <summary>What is achieved in an event moves the town's task for it on.</summary>
public sealed class TownEvents : IEventWatcher
{
    public Action? OnAchieved(Achievement what, int count) =>
        TownletTaskManager.Instance.TryAddTaskProcessView(TaskFor(what), count);

    public void OnEndSeen() => TownletTaskManager.Instance.CheckActivityTaskOver();

    private static TownletTaskType TaskFor(Achievement what) => what switch
    {
        Achievement.StreakGift => TownletTaskType.StreakWin,
        Achievement.CoinRushPot => TownletTaskType.CoinRush,
        Achievement.GemRushPot => TownletTaskType.GemRush,
        Achievement.RaceCup => TownletTaskType.PopularityRace,
        Achievement.PassReward => TownletTaskType.Pass,
        Achievement.NormalSpin => TownletTaskType.NormalLuckySpin,
        Achievement.PhotoPiece => TownletTaskType.PhotoPuzzle,
        _ => TownletTaskType.None,
    };
}
