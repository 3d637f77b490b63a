/*
 * Debug commands for the gathering event. Running sets up a whole situation from the smaller
 * steps, ending in SetStep; the others change one thing each. SetGathered alone needs a level in
 * play, since it writes to that level's counter and not to the event.
 */
namespace LumoGame;

internal static class CollectCommands
{
    private static TileCollectManager Collect => TileCollectManager.Instance;

    [SituationWord("collect-guide", "the sweet machine comes at its level, and introduces itself")]
    private static void Wake() => Sleeper.Collect.Wake();

    [SituationWord("collect", "the sweet machine runs: with so many pieces, in that round")]
    private static void Running(int pieces = 0, int round = 1)
    {
        Wake();
        // Checked before anything is opened, so a level that is too low gives a message and not a
        // half-made round.
        if (PuzzleMatchManager.CurrentLevel < TileCollectManager.openLevel)
            throw new FormatException($"The sweet machine needs level {TileCollectManager.openLevel}");
        // The loop after this only goes forward: if the phase is 4 by then, asking for round 2
        // leaves it at 4.
        Collect.FirstOpen();
        while (Collect.Data.phase < round) Collect.StartNextRound();
        Collect.TileOverState(1);
        // The hub's entry greets only when this is true.
        Collect.TileCollectNewGuide = true;
        // Keeps BeginRound on the hub from inviting to the round just set up.
        Collect.NewPhase = false;
        SetStep(1, pieces);
    }

    [Command("fish", "Set step and pieces", DebugDialog.CollectGroup)]
    private static void SetStep(int step, int pieces)
    {
        Collect.GmSetInfo(step, pieces);
        // The hub's entry listens for this event and redraws itself with the new count.
        EventManager.Instance.NotifyEvent(Constant.Event.CollectItemActivityStatusChanged);
    }

    [Command("collect-next", "Next round", DebugDialog.CollectGroup)]
    private static void NextRound() => Collect.StartNextRound();

    [Command("collect-tips", "Show the piece", DebugDialog.CollectGroup, Closes = true)]
    private static void ShowTips(int kind = 0) => GameEntry.UI.OpenUIForm(UIFormType.LuckyGatheringTipsDialog,
        new LuckyGatheringTipsDialog.Data(CollectKind.All.FirstOrDefault(each => each.Table == kind) ?? Collect.Kind));

    [Act("gathered", "sets what the level has gathered for the sweet machine")]
    [Command("collected", "Set gathered pieces", DebugDialog.LevelGroup)]
    private static void SetGathered(int count)
    {
        if (!TileEntryManager.InTileGame || MatchFloatingIconManager.Instance is not { } icons)
            throw new FormatException("No level is being played");
        icons.CollectCount = count;
    }
}
