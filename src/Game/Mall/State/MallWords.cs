/*
 * Puts the mall into a chosen state for situations and debug commands. SkipLessons writes a
 * prepared record to the settings, while the others change the live one through DodOvavManager or
 * its topics. GoTo lays the ground by unlocking floors and setting progress; SetStep and OpenAll
 * build on it. BookOpening finishes the current floor and books its store, Open carries that
 * booking out, and OpenAll also clears the rewards still pending. What can't be done is mostly
 * reported as a FormatException.
 */
namespace LumoGame;

internal static class MallWords
{
    private const string FirstVisit = "mall-step", Lessons = "mall-lessons";

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static IEnumerable<DRDodOvavFloor> Floors => GameEntry.DataTable.Rows<DRDodOvavFloor>().FromBelow();

    /// <summary>The record is only written, and costs a test that never asks for the mall nothing more.</summary>
    [Settled(SituationMoment.Records)]
    private static void SkipLessons(Situation situation)
    {
        // Whoever asks for a step of the first visit needs that visit unfinished, so no completed
        // record is prepared.
        if (situation.Says(FirstVisit)) return;
        var data =
            new DodOvavData { GuideStep = DodOvavNewPlayerGuideStep.Completed, FirstFloorGuideRewardClaimed = true };
        // With this word the first visit still counts as completed, but the later hints keep their
        // unseen state.
        if (!situation.Says(Lessons))
        {
            data.HasShownProsperityTips = true;
            data.OrderData.FirstGuideState = DodOvavOrderFirstGuideState.Completed;
            data.MergeEntryGuideCompletedFloorIds = [.. Floors.Select(static floor => floor.Id)];
            // Copied into a list of its own, so that a later change to one list does not show in
            // the other.
            data.CoinUnlockGuideClickedFloorIds = [.. data.MergeEntryGuideCompletedFloorIds];
            data.CustomerNpcDialogShownNpcIds =
                [.. GameEntry.DataTable.Rows<DRDodOvavNPC>().Select(static npc => npc.Id)];
        }
        GameEntry.Setting.KeepObject(DodOvavManager.SaveKey, data);
    }

    [SituationWord("mall",
        "the mall is open: level 40 at least, all stores below this floor, and the floor at this step; "
            + "at 0 its gate is not paid for")]
    [Command("mall", "Go to a floor", DebugDialog.DodOvavGroup)]
    private static void GoTo(int floor = DodOvavManager.DefaultCollectingFloorId,
        int step = DodOvavManager.DefaultProgress)
    {
        if (!Mall.IsEnable) new Situation($"level {DodOvavManager.UnlockLevel}").ApplyNow();
        var row = Floors.FirstOrDefault(row => row.Id == floor)
            ?? throw new FormatException($"There is no floor {floor}");
        var (data, topics) = (Mall.Topics.Record, Mall.Topics);
        // Step 0 leaves the floor itself locked. On the third of three floors, step 0 unlocks the
        // lower two and step 1 all three.
        data.CoinUnlockedFloorIds = [.. from other in Floors where other.FloorLevel < row.FloorLevel
            || (other == row && step > 0) select other.Id];
        // A booking left from the previous state would belong to another floor. This and the flag
        // below are reset before Ensure, which completes the record from what it then holds.
        data.PendingStoreOpeningFloorId = 0;
        data.ProsperityInitialized = false;
        Mall.SetCurrentFloor(floor, row.FloorLevel);
        topics.Ensure();
        // Advance gets only what goes beyond DefaultProgress; a lower step, 0 included, gives 0
        // and not a negative number.
        topics.Floors.Advance(Math.Max(0, step - DodOvavManager.DefaultProgress));
    }

    [SituationWord(FirstVisit,
        "the mall's first visit stands at this step: 10, 20 or 30; at 0, on any level, it is still to come")]
    [Command(FirstVisit, "Set the first visit's step", DebugDialog.DodOvavGroup)]
    private static void SetStep(DodOvavNewPlayerGuideStep step)
    {
        // Steps after None need an open mall, so GoTo opens it with its defaults first; None is
        // set at any level.
        if (step > DodOvavNewPlayerGuideStep.None && !Mall.IsEnable) GoTo();
        Mall.SetNewPlayerGuideStep(step);
    }

    /// <summary>
    /// The body is empty because the word itself does the work: SkipLessons looks for it when it
    /// prepares the record.
    /// </summary>
    [SituationWord(Lessons, "the player has still to meet each floor's keeper and regular, its gate, and the tips")]
    private static void AwaitLessons() { }

    [SituationWord("mall-opening", "the present floor is finished, and its opening is booked; after mall")]
    [Command("mall-opening", "Finish the floor", DebugDialog.DodOvavGroup)]
    private static void BookOpening()
    {
        // Progress has to be full before the opening is requested, and only a granted request is
        // committed; a refusal of either ends in the exception.
        Mall.SetCurrentProgressToMax();
        if (!Mall.RequestCurrentFloorStoreOpening() || !Mall.TryCommitCurrentFloorStoreOpening(Mall.CurrentFloorId))
            throw new FormatException("No store can open now");
    }

    [SituationWord("mall-opened",
        "the present floor's store has just opened, and its fame is still to be shown; after mall")]
    private static void Open()
    {
        BookOpening();
        // BookOpening has thrown if nothing was booked, so a floor is expected here.
        Mall.TryPreparePendingStoreOpening(out var opened, out _);
        Mall.CompletePendingStoreOpening(opened!.Id);
    }

    [SituationWord("mall-done", "every store is open, and nothing of it is left to be shown")]
    private static void OpenAll()
    {
        // Floors are sorted from below, so the last is the top one, and going there unlocks all
        // the others. Open then finishes the top floor itself.
        GoTo(Floors.Last().Id);
        Open();
        if (Mall.TryGetPendingFloorProsperityReward(out var points)) Mall.ConsumePendingFloorProsperityReward(points);
        if (Mall.TryGetPendingProsperityLevel(out var level)) Mall.ClaimPendingProsperityReward(level.Level, out _);
    }

    [SituationWord("mall-stock", "exactly this lies in the warehouse, by product and number: 101:12 102:5; after mall")]
    [Command("mall-stock", "Fill the warehouse", DebugDialog.DodOvavGroup)]
    private static void SetStock(string[] products)
    {
        // Emptied first, so that only the listed goods remain. A refused product stops the
        // filling, and those before it stay.
        Mall.Topics.Record.WarehouseItems.Clear();
        foreach (var product in products.Select(ItemManager.String2Reward))
            if (!Mall.TryAddWarehouseProduct(product.rewardID, product.rewardNum, out var refusal))
                throw new FormatException($"{product.rewardID}: {refusal}");
    }

    [SituationWord("mall-ready",
        "every store's batch is ready, or will be after this time: mall-ready 50m; after mall")]
    [Command("mall-ready", "Finish all goods", DebugDialog.DodOvavGroup)]
    private static void FinishGoods(TimeSpan later = default)
    {
        // Without a time the goods are ready now; 50m sets them 3000 seconds ahead.
        foreach (var clock in Mall.Topics.Record.ProductionStates)
            clock.ReadyAtUnixSeconds = TimeUtils.GetTimeStamp(true) + (long)later.TotalSeconds;
        Mall.Save();
        EventManager.Instance.NotifyEvent(Constant.Event.OnDodOvavProductionChanged, Mall.CurrentFloorId);
    }

    [SituationWord("mall-films", "so many films have hurried a store today; after mall")]
    private static void WatchFilms(int films)
    {
        Mall.Topics.Record.DailyProductionAccelerationAdUsed = films;
        Mall.Save();
    }

    [Act("mall-hurry", "offers to hurry that store's goods; after mall-ready with a time")]
    private static void Hurry(int floor = DodOvavManager.DefaultCollectingFloorId) => GameEntry.UI.OpenUIForm(
        UIFormType.DodOvavProductionAccelerateDialog, new DodOvavProductionAccelerateDialog.Data(floor, null, null));
}
