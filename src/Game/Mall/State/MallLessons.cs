/*
 * Leads the player through the first visit by one saved step, and remembers by floor id which
 * later lessons are done. Enter begins the visit, Advance moves it from one expected step to the
 * next, and both go through GoTo, which saves and sets off what a step brings with it. Until the
 * step is Completed, StateOf and ProgressOf give their own answers for the reception and the first
 * store; after that they follow the record and MallFloors.
 */
using static LumoGame.DodOvavNewPlayerGuideStep;

namespace LumoGame;

/// <summary>How far the first visit has come, and which lessons of single floors are behind the player.</summary>
public sealed class MallLessons(DodOvavManager mall) : MallTopic(mall)
{
    private const string RewardSource = "DodOvavFirstFloorGuide", NoPicture = "0";
    private const int RestoredProgress = 8;

    public DodOvavNewPlayerGuideStep Step => Data.GuideStep;

    public bool HasReceptionRewards => Data.FirstFloorGuideRewardClaimed;

    private bool IsFirstVisit => Step != Completed;

    /// <summary>
    /// Compares steps by number, so the enum's values must keep rising in the order of the visit.
    /// </summary>
    private bool IsReceptionRestored => Step >= Record3FirstFloorCompleted;

    public static List<RewardItem> ReceptionRewards() =>
        RewardsOf(FloorRows.Find(DodOvavManager.ReceptionFloorId)?.CompleteReward);

    public bool Enter()
    {
        if (!Mall.IsEnable || Data.GuideStep != None) return false;
        GoTo(Record1EnteredDodOvav);
        return true;
    }

    /// <summary>
    /// Going to the present step again does nothing, so the pass is not begun twice by a repeated
    /// call. The step is saved before the pass and the reports are told of it.
    /// </summary>
    public void GoTo(DodOvavNewPlayerGuideStep step)
    {
        if (Data.GuideStep == step) return;
        Data.GuideStep = step;
        Mall.Save();
        if (step == Completed) DodOvavMergePassManager.Instance.OnFloorUnlocked(Data.CurrentFloorId);
        if (step > None) Topics.Reports.TryReportDodOvavOpened();
    }

    /// <summary>
    /// Moves on just from the expected step, so a late or repeated call returns false and changes
    /// nothing.
    /// </summary>
    public bool Advance(DodOvavNewPlayerGuideStep expected, DodOvavNewPlayerGuideStep next)
    {
        if (Data.GuideStep != expected) return false;
        GoTo(next);
        return true;
    }

    /// <summary>
    /// The first visit restores the reception, although that counts as open, and only then comes to the first store.
    /// </summary>
    public DodOvavFloorState StateOf(DRDodOvavFloor? floor) => floor?.Id switch
    {
        DodOvavManager.ReceptionFloorId when IsFirstVisit =>
            IsReceptionRestored ? DodOvavFloorState.Completed : DodOvavFloorState.Collecting,
        DodOvavManager.DefaultCollectingFloorId when IsFirstVisit => DodOvavFloorState.Collecting,
        _ => Topics.Floors.StateOf(floor),
    };

    /// <summary>
    /// After the first visit the record's progress is given, whichever floor is asked for. During
    /// it, the reception shows 8 once restored, and other floors show 1.
    /// </summary>
    public int ProgressOf(DRDodOvavFloor? floor) =>
        floor is null || !IsFirstVisit ? Data.CurrentProgress
        : floor.Id == DodOvavManager.ReceptionFloorId && IsReceptionRestored ? RestoredProgress
        : DodOvavManager.DefaultProgress;

    /// <summary>
    /// The claim is saved before the items are given, so a second call gets false. An empty list
    /// also uses up the claim and returns true, but gives nothing and reports no active day.
    /// </summary>
    public bool ClaimReceptionRewards(IReadOnlyList<RewardItem>? rewards)
    {
        if (Data.FirstFloorGuideRewardClaimed) return false;
        Data.FirstFloorGuideRewardClaimed = true;
        Mall.Save();
        if (rewards is null or []) return true;
        ItemManager.Instance.GetRewards([.. rewards], RewardSource);
        Topics.Reports.TellActiveDay(DodOvavManager.ReceptionFloorId);
        return true;
    }

    /// <summary>Whoever is about to begin a new store is introduced to its keeper.</summary>
    public bool TryGetKeeperToMeet([NotNullWhen(true)] out DRDodOvavFloor? floor,
        [NotNullWhen(true)] out DRDodOvavNPC? keeper)
    {
        // Both out values may be filled although the answer is false, so callers must go by the
        // result. The progress must still be at its default of 1: after the first step on a floor
        // its keeper is no longer introduced.
        floor = Topics.Floors.Current;
        keeper = floor is null ? null : MallFigures.KeeperOf(floor.Id);
        return floor is not null && keeper is { Avatar: not ("" or NoPicture) }
            && !IsFirstVisit && Data.CurrentProgress == DodOvavManager.DefaultProgress
                && !Topics.Floors.IsCurrentFloorCoinLocked(floor)
            && !Data.MergeEntryGuideCompletedFloorIds.Contains(floor.Id);
    }

    public void MarkKeeperMet(int floorId)
    {
        if (Note(Data.MergeEntryGuideCompletedFloorIds, floorId)) Mall.Save();
    }

    /// <summary>
    /// True while the present floor waits for its price and its id is not yet in the list of known
    /// gates.
    /// </summary>
    public bool IsCoinGateUnknown(int floorId) =>
        FloorRows.Find(floorId) is { } floor && Topics.Floors.IsCurrentFloorCoinLocked(floor)
        && !Data.CoinUnlockGuideClickedFloorIds.Contains(floorId);

    public void MarkCoinGateKnown(int floorId)
    {
        if (Note(Data.CoinUnlockGuideClickedFloorIds, floorId)) Mall.Save();
    }
}
