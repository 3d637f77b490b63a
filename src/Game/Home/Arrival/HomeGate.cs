namespace LumoGame;

/// <summary>
/// The one judge of whether this is a moment for something that the player has not asked for: a popup, a lesson, news
/// of an event.
/// </summary>
public static class HomeGate
{
    /// <summary>What floats over the hub, and goes by itself.</summary>
    private static readonly UIFormType[] Passing = [UIFormType.GlobalToast, UIFormType.SimpleValueAreaUI];

    /// <summary>She stands at a calm home, and nothing is open or on its way.</summary>
    public static bool IsOpen => IsAtHome && UIManager.OnlyHasMainDialogAnd(Passing)
        && TileEntryManager.Instance is null or { IsDialogCheckDone: true }
        && !SceneTransition.IsUnderWay && !DressUpManager.Instance.HasChapterEnded
        && !AdManager.Instance.TakesScreen;

    /// <summary>The hub itself is seen: no page, no level, no task and no looks to choose.</summary>
    public static bool IsAtHome => UIManager.TryGetMainPageUI(out var hub) && hub.Tabs.IsHomeActive;
}
