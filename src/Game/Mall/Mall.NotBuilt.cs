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

    public void FillPendingNewSpecialNpcIds(List<int> npcIds) => npcIds.Clear();

    public string GetCurrentFloorAssetPrefix() => "";

    public bool TryGetOrSelectLevelNpcAssignment(int level, List<int> npcIds) => false;

    public bool HasEncounteredLevelNpc(int npcId) => false;

    public bool TryCommitLevelNpcAffection(DodOvavLevelNpcSession? session) => false;

    public Sprite? GetNpcCard(int npcId) => null;
}

/// <summary>Two customers of the mall who visit a level.</summary>
[NotBuilt]
public sealed class DodOvavLevelNpcSession
{
    public IReadOnlyList<int> npcIds => [];

    public bool Closed => false;

    /// <summary>Stamps are still flying to the customers' cards.</summary>
    public bool HasPendingCollections => false;

    public void BeginOperation() { }

    public void Freeze() { }

    public void Close() { }

    /// <summary>How many waiting stamps may go onto a board at rest now.</summary>
    public int TakeStableBudget() => 0;

    public void PlaceStamps(int maximum, bool playSpawnAnimation, int spawnChancePercent) { }
}

[NotBuilt]
public static class DodOvavSound
{
    public static void PrepareForMatchEntry() { }

    public static void SetMallTabActive(bool active) { }
}

/// <summary>The mall's button on the home hub.</summary>
[NotBuilt]
public sealed class DodOvavEntry : Component
{
    public static DodOvavEntry? Instance => null;

    public void ShowAnim(int giftBoxes, bool doubled, Action? done) => done?.Invoke();
}

/// <summary>A customer of the mall, shown on a candy.</summary>
[NotBuilt]
public sealed class DodOvavLevelNpcStamp : Component
{
    public void Release() { }

    public void RefreshSorting() { }

    /// <summary>Its candy has been cleared.</summary>
    public void Collect() { }
}
