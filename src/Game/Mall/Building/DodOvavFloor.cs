namespace LumoGame;

/// <summary>One store as the building and the merge board show it.</summary>
[NotBuilt]
public sealed class DodOvavFloor : Component
{
    /// <summary>The dirt has gone.</summary>
    public event Action<DodOvavFloor>? CleanFloorAnimationCompleted;

    public DRDodOvavFloor? Config { get; private set; }

    public DodOvavFloorState State { get; private set; }

    public int CurrentProgress { get; private set; }

    public Node? TopBarMergeRect => null;

    public void Open(DRDodOvavFloor config, DodOvavFloorState state, int currentProgress)
    {
        Config = config;
        RefreshState(state, currentProgress);
    }

    public void RefreshState(DodOvavFloorState state, int currentProgress)
    {
        State = state;
        RefreshProgress(currentProgress);
    }

    public void RefreshProgress(int currentProgress)
    {
        CurrentProgress = currentProgress;
        CleanFloorAnimationCompleted?.Invoke(this);
    }

    public void HideCleanFloorImmediately() { }

    public void SetMergeShopkeeperMode(bool enabled) { }

    public void ShowMergeShopkeeperDialogue(string dialogue) { }

    public void HideMergeShopkeeperForDecoration() { }

    public void RefreshShopkeeperPresentation() { }

    /// <summary>The middle of what arrives at that step.</summary>
    public bool TryGetFloorItemPresentation(int unlockProgress, out Vector2 worldPosition, out Sprite? decorationSprite)
    {
        (worldPosition, decorationSprite) = (Node.WorldPosition, null);
        return false;
    }

    public float GetFloorItemUnlockEffectDuration(int unlockProgress) => 0;

    public void RefreshProduction(DodOvavProductionSnapshot snapshot) { }

    public void HideProduction() { }

    public void SetProductionGuideHidden(bool hidden) { }

    public void RefreshProductionViewScale(float scaleCompensation) { }

    public void RefreshProductionViewMode(bool isOverviewView) { }

    public bool BeginOrderProductNavigation(Action? completed) => false;

    public void CancelOrderProductNavigation() { }

    public bool TryGetNpcActorLayer([NotNullWhen(true)] out Node? layer) => (layer = null) is not null;

    public bool TryGetNpcEntrancePoint([NotNullWhen(true)] out Node? point) => (point = null) is not null;

    public bool TryGetRandomNpcVisitPoint([NotNullWhen(true)] out Node? point, out bool isConsumePoint)
    {
        (point, isConsumePoint) = (null, false);
        return false;
    }

    public void TryShowCoinUnlockFingerGuide() { }

    public void HideCoinUnlockForSale() { }

    public void PlayCoinUnlockAnimation(Action? completed) => completed?.Invoke();

    public bool ShowFloorFinishAnimation() => false;

    public void HideFloorFinishAnimation() { }

    public void ShowTopBarMerge(bool show, Sprite? sprite) { }

    public void SetTopBarMergeAlpha(float alpha) { }

    public void SetStoreName(string nameLocalizationId) { }
}
