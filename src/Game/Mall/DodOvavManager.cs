/*
 * Gives the rest of the game fixed answers: the mall is disabled, no guide step has been reached
 * and no guest is assigned to a level. OpenDodOvavEntry brings up the coming-soon dialog instead
 * of the mall's page.
 */
namespace LumoGame;

/// <summary>The mall's state, as the rest of the game sees it.</summary>
[NotBuilt]
public sealed class DodOvavManager : MonoSingleton<DodOvavManager>
{
    public bool IsEnable => false;

    public int NewPlayerGuideStep => 0;

    public void TryInit() { }

    public int GetAnalyticsOpenState() => 0;

    public void OpenDodOvavEntry() => GameEntry.UI.OpenUIForm(UIFormType.DodOvavComingSoonDialog);

    /// <summary>
    /// Emptying the list leaves MallAtHome with nobody to announce.
    /// </summary>
    public void FillPendingNewSpecialNpcIds(List<int> npcIds, int maxCount) => npcIds.Clear();

    public string GetCurrentFloorAssetPrefix() => "";

    public bool TryGetOrSelectLevelNpcAssignment(int level, List<int> npcIds) => false;

    public bool HasEncounteredLevelNpc(int npcId) => false;

    public bool TryCommitLevelNpcAffection(DodOvavLevelNpcSession? session) => false;

    public Sprite? GetNpcCard(int npcId) => null;

    /// <summary>
    /// False makes DirectMergeEntry release the hub's input at once.
    /// </summary>
    public bool OpenDodOvavMergeEntry() => false;
}
