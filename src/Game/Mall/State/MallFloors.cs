/*
 * Keeps the one floor that is being built, as id, level and progress in the shared record, and
 * leads it from its first step to its reward. DodOvavManager.TryInit calls FindCurrent before the
 * topics' Ensure, so the questions asked later start from repaired numbers. Advance then raises
 * the progress, PayCompletion pays the full floor, and SetCurrentFloor starts another; a floor
 * with a price waits for Buy first. Which floors are open is read from CompletedFloorIds, which
 * MallProsperity fills.
 */
namespace LumoGame;

/// <summary>The tower's floors. One is being built; a merge of the next thing takes it a step further.</summary>
public sealed class MallFloors(DodOvavManager mall) : MallTopic(mall)
{
    /// <summary>
    /// The saved id counts if its row still has the saved level; otherwise the level decides. If
    /// 101 is saved with level 3 but its row now says 4, the first row of level 3 is taken. Null if
    /// there is none.
    /// </summary>
    public DRDodOvavFloor? Current =>
        FloorRows.Find(Data.CurrentFloorId) is { } row && row.FloorLevel == Data.CurrentFloorLevel
            ? row
            : FloorRows.FirstOrDefault(row => row.FloorLevel == Data.CurrentFloorLevel);

    /// <summary>
    /// At least 1, also without a row, so a missing floor counts as full at the default progress of
    /// 1.
    /// </summary>
    public int FullProgress => Math.Max(1, Current?.CompleteProgress ?? 1);

    public bool IsFull => Data.CurrentProgress >= FullProgress;

    public bool HasFinishedAll => Data.HasCompletedAllReleasedFloors;

    /// <summary>All floors that there were have opened, and that has been shown.</summary>
    private bool IsTowerDone => HasFinishedAll && Data.PendingStoreOpeningFloorId < 1;

    public static bool HasHigherConfiguredFloor(int level) => FloorRows.Any(row => row.FloorLevel > level);

    /// <summary>
    /// The last operand is an assignment: if all conditions before it hold, the flag is set and the
    /// true that results reports a changed record. A store opening still to be shown holds this
    /// back.
    /// </summary>
    public override bool Ensure() =>
        !Data.HasCompletedAllReleasedFloors && Data.PendingStoreOpeningFloorId < 1 && IsFull
            && Data.CompletedFloorIds.Contains(Data.CurrentFloorId)
        && (Data.HasCompletedAllReleasedFloors = true);

    /// <summary>A record whose floor or level makes no sense goes on at a floor that can be built.</summary>
    internal bool FindCurrent()
    {
        var before = (Data.CurrentFloorId, Data.CurrentFloorLevel, Data.CurrentProgress);
        if (Data.CurrentFloorId < 1) Data.CurrentFloorId = DodOvavManager.DefaultCollectingFloorId;
        if (Data.CurrentFloorLevel < 1) Data.CurrentFloorLevel = DodOvavManager.DefaultCollectingFloorLevel;
        Data.CurrentProgress = Math.Max(DodOvavManager.DefaultProgress, Data.CurrentProgress);
        // Without an exact match, the last floor that is not above the saved level takes over:
        // with levels 3, 4 and 5 and a saved 7, that is 5. If there is none either, id and level
        // stay as they are and Current remains null.
        var floor = Current ?? FloorRows.FromBelow().LastOrDefault(row => row.FloorLevel <= Data.CurrentFloorLevel);
        if (floor is not null)
        {
            Data.CurrentFloorId = floor.Id;
            Data.CurrentFloorLevel = floor.FloorLevel;
        }
        // True if a number was repaired, which makes TryInit save the record.
        return before != (Data.CurrentFloorId, Data.CurrentFloorLevel, Data.CurrentProgress);
    }

    /// <summary>
    /// The level below the present one is appended, so Max has a value even when no floor is
    /// completed. Ids without a row count as 0.
    /// </summary>
    public int GetCompletedMaxFloorLevel() =>
        Data.CompletedFloorIds.Select(static id => FloorRows.Find(id)?.FloorLevel ?? 0)
        .Append(Data.CurrentFloorLevel - 1).Max();

    public List<DRDodOvavFloor> Shown()
    {
        var reached = GetCompletedMaxFloorLevel();
        return [.. FloorRows.FromBelow().Where(row => row.UnlockFloor <= reached)];
    }

    /// <summary>
    /// The order matters. A present floor that is already registered as open is Completed before
    /// its price is looked at, and the last line is reached just by floors of the present level.
    /// </summary>
    public DodOvavFloorState StateOf(DRDodOvavFloor? floor)
    {
        if (floor is null) return DodOvavFloorState.Locked;
        if (floor.FloorLevel < Data.CurrentFloorLevel || Data.CompletedFloorIds.Contains(floor.Id))
            return DodOvavFloorState.Completed;
        if (floor.FloorLevel > Data.CurrentFloorLevel) return DodOvavFloorState.Locked;
        return IsCurrentFloorCoinLocked(floor) ? DodOvavFloorState.CoinLocked : DodOvavFloorState.Collecting;
    }

    public bool IsCurrentFloorCoinLocked(DRDodOvavFloor floor) =>
        floor.UnlockCoin > 0 && floor.FloorLevel == Data.CurrentFloorLevel
            && !Data.CoinUnlockedFloorIds.Contains(floor.Id);

    /// <summary>
    /// A full floor still has content while another comes after it; at the top of the tower a full
    /// floor has none.
    /// </summary>
    public bool HasMergeContent() =>
        Current is { } floor && (!IsFull || FloorRows.After(floor.FloorLevel) is not null);

    /// <summary>
    /// Steps beyond the end are lost, not carried to the next floor: at 7 of 8, three steps give 8.
    /// </summary>
    public int Advance(int steps)
    {
        Data.CurrentProgress = Math.Min(FullProgress, Data.CurrentProgress + steps);
        Mall.Save();
        return Data.CurrentProgress;
    }

    /// <summary>What the present floor's last step pays, until it has.</summary>
    public List<RewardItem> CompletionRewards()
    {
        if (Current is not { } floor || Data.CompletionPaidFloorId == floor.Id) return [];
        var text = floor.RewardFor(DecorationManager.Instance.IsDecorationUnLock());
        return text is "" ? [] : ItemManager.String2RewardList(text);
    }

    /// <summary>
    /// The floor is marked as paid and saved before the items are handed out, so a second call
    /// finds an empty list. Without rewards nothing is marked.
    /// </summary>
    public List<RewardItem> PayCompletion(string source)
    {
        var rewards = IsFull ? CompletionRewards() : [];
        if (rewards.Count == 0) return rewards;
        Data.CompletionPaidFloorId = Data.CurrentFloorId;
        Mall.Save();
        ItemManager.Instance.GetRewards(rewards, source, notify: true);
        return rewards;
    }

    /// <summary>That floor is built from now on. One without a price begins its pass at once.</summary>
    public void SetCurrentFloor(int floorId, int floorLevel)
    {
        // Id, level and progress change together, since Current and IsFull read them as one. Both
        // end-of-tower flags fall because there is something to build again.
        Data.CurrentFloorId = floorId;
        Data.CurrentFloorLevel = floorLevel;
        Data.CurrentProgress = DodOvavManager.DefaultProgress;
        Data.HasCompletedAllReleasedFloors = Data.HasShownFloorComingSoonDialog = false;
        Mall.Save();
        if (Current is { } floor && !IsCurrentFloorCoinLocked(floor))
            DodOvavMergePassManager.Instance.OnFloorUnlocked(floor.Id);
    }

    /// <summary>
    /// The purchase is recorded before the coins are taken, and listeners hear of it last, when
    /// record, coins and pass agree. A second call for the same floor ends as InvalidState, since
    /// the floor is no longer locked.
    /// </summary>
    public DodOvavFloorUnlockResult Buy(int floorId)
    {
        if (Current is not { } floor || floor.Id != floorId || !IsCurrentFloorCoinLocked(floor))
            return DodOvavFloorUnlockResult.InvalidState;
        var player = ProxyManager.userProxy;
        if (player.Model.CoinCount < floor.UnlockCoin) return DodOvavFloorUnlockResult.InsufficientCoin;
        Data.CoinUnlockedFloorIds.Add(floorId);
        Mall.Save();
        player.AddCoin(-floor.UnlockCoin);
        DodOvavMergePassManager.Instance.OnFloorUnlocked(floorId);
        Tell(Constant.Event.OnDodOvavFloorUnlocked, floorId);
        return DodOvavFloorUnlockResult.Success;
    }

    public bool IsMoreToCome() => IsTowerDone && !HasHigherConfiguredFloor(Data.CurrentFloorLevel);

    public void MarkComingSoonShown()
    {
        Data.HasShownFloorComingSoonDialog = true;
        Mall.Save();
    }

    /// <summary>A floor that was added to the game after the player had finished all others.</summary>
    public DRDodOvavFloor? NewlyReleased() =>
        IsTowerDone ? FloorRows.FromBelow().FirstOrDefault(row => row.FloorLevel > Data.CurrentFloorLevel) : null;

    /// <summary>
    /// Asks everything again before it moves on: the tower must be done, the floor must lie above
    /// the present one, and its UnlockFloor must have been reached.
    /// </summary>
    public bool EnterReleased(int floorId)
    {
        if (!IsTowerDone || FloorRows.Find(floorId) is not { } floor) return false;
        if (floor.FloorLevel <= Data.CurrentFloorLevel || floor.UnlockFloor > GetCompletedMaxFloorLevel()) return false;
        SetCurrentFloor(floorId, floor.FloorLevel);
        return true;
    }
}
