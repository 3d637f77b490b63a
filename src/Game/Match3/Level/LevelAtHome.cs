namespace LumoGame;

/// <summary>Has the next level and the dialog before it read while the player is still at home.</summary>
public sealed class LevelAtHome : IHomeFeature
{
    private const float RestTime = .5f;

    public void Join(HomeHooks home) => home.Opened.Add(() => home.Hub.After(RestTime, LoadNext));

    private static void LoadNext()
    {
        if (!App.Current.Sprites.PaintsAhead) return;
        LevelConfigManager.Instance.LoadCandyLevelConfig(PuzzleMatchManager.CurrentLevel);
        AssetUtility.LoadAhead("match3/GoalElement", AssetUtility.GetUIPrefab(nameof(UIFormType.LevelGoalDialog)));
    }
}
