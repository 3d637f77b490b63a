/*
 * Registers what the gathering event does when the player is on the hub: greet, open a round,
 * close a finished one, hand out owed rewards and show the guide. BeginRound and the step for a
 * completed round share EndRound, which differs by whether the round shown is the present one or
 * the one before.
 */
namespace LumoGame;

public sealed class CollectAtHome : IHomeFeature
{
    private const float GuideDelay = .15f;

    private static TileCollectManager Collect => TileCollectManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.CollectEntry, Greet);
        home.Popups.Add(HomeStep.CollectNewTurn, BeginRound);
        home.Popups.Add(HomeStep.CollectOver, () =>
        {
            if (Collect is { TileCollectOver: true, HasCollectAll: true }) EndRound(roundsBack: 0, closed: null);
        });
        home.Popups.Add(HomeStep.CollectOwedRewards, () => Collect.TryGetRecordReward());
        home.Popups.AddOnce(HomeStep.CollectGuide, nameof(TileCollectManager.TileCollectNewGuide),
            static () => Collect.IsCollectEnable, answered => home.Hub.After(GuideDelay, () =>
            {
                // Asked again after the delay, as a level may have been entered meanwhile.
                if (!TileEntryManager.InTileGame) NewPlayerGuideUI.ShowCollectGuide(answered);
            }, realTime: true));
    }

    private static void Greet()
    {
        if (CollectEntry.Instance is not { } entry) return;
        // Cleared before Refresh, because the entry's IsShown reads it; otherwise a finished event
        // would stay on the hub.
        entry.AwaitsPieces = false;
        entry.Refresh();
        if (Collect.IsCollectEnable) entry.ShowActivityIcon();
    }

    private static void BeginRound()
    {
        // The last round's end may be due since an earlier start of the game.
        var endIsDue = Collect is { TileCollectOver: true, HasCollectAll: false };
        if (!Collect.NewPhase && !endIsDue) return;
        // Cleared before any dialog opens, so the same round invites once.
        Collect.NewPhase = false;
        // The invitation is handed on as the callback for closing, so the old round's end is seen
        // first.
        if (endIsDue) EndRound(roundsBack: 1, Invite);
        else Invite();

        static void Invite()
        {
            if (Collect.IsCollectEnable) GameEntry.UI.OpenUIForm(UIFormType.LuckyGatheringDialog);
        }
    }

    private static void EndRound(int roundsBack, Action? closed)
    {
        // With roundsBack 1 the next round has already begun, and Kind would show the wrong
        // pieces.
        var kind = roundsBack > 0 ? Collect.PreviousKind : Collect.Kind;
        GameEntry.UI.OpenUIForm(UIFormType.LuckyGatheringOverDialog,
            new LuckyGatheringOverDialog.Data(kind, Collect.TileCollectOverStep - 1, closed),
            answered: () => Collect.TileOverState(roundsBack));
    }
}
