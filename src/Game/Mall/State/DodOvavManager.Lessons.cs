namespace LumoGame;

public sealed partial class DodOvavManager
{
    public DodOvavNewPlayerGuideStep NewPlayerGuideStep => DodOvavNewPlayerGuideStep.None;

    public bool IsNewPlayerGuideCompleted => false;

    public bool HasClaimedFirstFloorGuideReward => false;

    public void OpenDodOvavEntry() => OpenDodOvavEntry(openMergeDirectly: false);

    public bool OpenDodOvavMergeEntry() => OpenDodOvavEntry(openMergeDirectly: true);

    public bool TryRecordDodOvavEntered() => false;

    public bool TryAdvanceNewPlayerGuide(DodOvavNewPlayerGuideStep expected, DodOvavNewPlayerGuideStep next) => false;

    /// <summary>While the first visit lasts the lowest floors pretend.</summary>
    public DodOvavFloorState GetGuideFloorState(DRDodOvavFloor floor) => DodOvavFloorState.Locked;

    public int GetGuideFloorProgress(DRDodOvavFloor floor) => DefaultProgress;

    public List<RewardItem> GetFirstFloorGuideRewards() => [];

    public bool ClaimFirstFloorGuideRewards(IReadOnlyList<RewardItem>? rewards) => false;

    public bool PrepareFirstFloorGuideProsperityReward() => false;

    public bool TryGetCurrentMergeEntryGuide([NotNullWhen(true)] out DRDodOvavFloor? floor, [NotNullWhen(true)] out DRDodOvavNPC? shopkeeper)
    {
        (floor, shopkeeper) = (null, null);
        return false;
    }

    public void CompleteMergeEntryGuide(int floorId) { }

    public bool ShouldShowCoinUnlockGuide(int floorId) => false;

    public void MarkCoinUnlockGuideClicked(int floorId) { }

    private static bool OpenDodOvavEntry(bool openMergeDirectly)
    {
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavComingSoonDialog);
        return false;
    }
}
