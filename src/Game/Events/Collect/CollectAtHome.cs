namespace LumoGame;

public sealed class CollectAtHome : IHomeFeature
{
    private const string Slot = "CollectEntry";
    private const float GuideDelay = .15f;

    private OwnedTimer? turnEnd;

    private static TileCollectManager Collect => TileCollectManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Opened.Add(() => WatchTurnEnd(home.Hub));
        home.Closed.Add(() => turnEnd?.Cancel());
        home.Popups.Add(HomeStep.CollectEntry, () => Greet(home.Hub));
        home.Popups.Add(HomeStep.CollectNewTurn, BeginTurn);
        home.Popups.Add(HomeStep.CollectOver, () =>
        {
            if (Collect.TileCollectOver) EndTurn(phasesBack: 0, closed: null);
        });
        home.Popups.Add(HomeStep.CollectOwedRewards, () => Collect.TryGetRecordReward());
        home.Popups.Add(HomeStep.CollectGuide, () => Teach(home.Hub));
    }

    private void WatchTurnEnd(MainPageUI hub)
    {
        if (Collect.HasLeftTime() >= 1 && Collect.HasCollectNum())
            turnEnd = hub.After(Collect.HasLeftTime(), () => Collect.TileCollectOver = true);
    }

    private static void Greet(MainPageUI hub)
    {
        if (!Collect.IsCollectEnable) return;
        hub.RefreshEntry(Slot);
        if (MatchFloatingIconManager.Instance is not { CollectCount: > 0 } && CollectEntry.Instance is { } entry)
            entry.ShowActivityIcon();
    }

    private static void BeginTurn()
    {
        if (!Collect.NewPhase) return;
        Collect.NewPhase = false;
        if (Collect.TileCollectOver) EndTurn(phasesBack: 1, OpenDialog);
        else OpenDialog();

        static void OpenDialog() => GameEntry.UI.OpenUIForm(UIFormType.LuckyGatheringDialog);
    }

    private static void EndTurn(int phasesBack, Action? closed)
    {
        Collect.TileOverState(phasesBack);
        GameEntry.UI.OpenUIForm(UIFormType.LuckyGatheringOverDialog, closed);
    }

    private static void Teach(MainPageUI hub)
    {
        if (!Collect.IsCollectEnable || Collect.TileCollectNewGuide) return;
        hub.RefreshEntry(Slot);
        DebugLogUtils.Log("ShowCollectGuide---------");
        Collect.TileCollectNewGuide = true;
        hub.After(GuideDelay, NewPlayerGuideUI.ShowCollectGuide, realTime: true);
    }
}
