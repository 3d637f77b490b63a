/*
 * Gives the rest of the game access to the player's first visit to the mall. Steps, pretended
 * floors, reception rewards, meetings with shopkeepers and the coin gate are handed to the lessons
 * topic; only the reception's prosperity goes to another one. The guide's progress is therefore
 * not kept in this class.
 */
namespace LumoGame;

public sealed partial class DodOvavManager
{
    private MallLessons Lessons => Topics.Lessons;

    public DodOvavNewPlayerGuideStep NewPlayerGuideStep => Lessons.Step;

    /// <summary>
    /// Only the last step counts: at Record3FirstFloorCompleted the visit still goes on, and
    /// opening the mall still closes the guide at its home entry.
    /// </summary>
    public bool IsNewPlayerGuideCompleted => NewPlayerGuideStep == DodOvavNewPlayerGuideStep.Completed;

    public bool HasClaimedFirstFloorGuideReward => Lessons.HasReceptionRewards;

    /// <summary>
    /// OpenDodOvavEntry calls this at each opening of an enabled mall, not just the first.
    /// </summary>
    public bool TryRecordDodOvavEntered() => Lessons.Enter();

    public void SetNewPlayerGuideStep(DodOvavNewPlayerGuideStep step) => Lessons.GoTo(step);

    public bool TryAdvanceNewPlayerGuide(DodOvavNewPlayerGuideStep expected, DodOvavNewPlayerGuideStep next) =>
        Lessons.Advance(expected, next);

    /// <summary>While the first visit lasts the lowest floors pretend.</summary>
    public DodOvavFloorState GetGuideFloorState(DRDodOvavFloor? floor) => Lessons.StateOf(floor);

    public int GetGuideFloorProgress(DRDodOvavFloor? floor) => Lessons.ProgressOf(floor);

    public List<RewardItem> GetFirstFloorGuideRewards() => MallLessons.ReceptionRewards();

    public bool ClaimFirstFloorGuideRewards(IReadOnlyList<RewardItem>? rewards) =>
        Lessons.ClaimReceptionRewards(rewards);

    /// <summary>
    /// Points belong to the prosperity topic, so this is a separate call from claiming the reward
    /// items.
    /// </summary>
    public bool PrepareFirstFloorGuideProsperityReward() => Topics.Prosperity.PrepareReception();

    public bool TryGetCurrentMergeEntryGuide([NotNullWhen(true)] out DRDodOvavFloor? floor,
        [NotNullWhen(true)] out DRDodOvavNPC? shopkeeper) =>
        Lessons.TryGetKeeperToMeet(out floor, out shopkeeper);

    public void CompleteMergeEntryGuide(int floorId) => Lessons.MarkKeeperMet(floorId);

    public bool ShouldShowCoinUnlockGuide(int floorId) => Lessons.IsCoinGateUnknown(floorId);

    public void MarkCoinUnlockGuideClicked(int floorId) => Lessons.MarkCoinGateKnown(floorId);
}
