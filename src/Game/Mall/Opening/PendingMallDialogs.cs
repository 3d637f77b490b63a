namespace LumoGame;

/// <summary>What a new store has brought and the player has not seen yet: fame, a level of it, a regular.</summary>
[NotBuilt]
public sealed class PendingMallDialogs : MallPart
{
    public Vector2 LevelRewardTargetPosition => Node.WorldPosition;

    public bool HasPendingProsperityPresentation() => false;

    public bool HasBlockingDodOvavDialog() => false;

    public void TryOpenPendingProsperityDialogsNextFrame() { }

    public IEnumerator WaitForPendingProsperityDialogs()
    {
        yield break;
    }

    public IEnumerator WaitForPendingCustomerNpcDialog(int completedFloorId)
    {
        yield break;
    }

    public void SetLevelButtonSortingOrder(int sortingOrder) { }

    public void ResetLevelButtonSortingOrder() { }

    public void PlayLevelRewardReceived() { }
}
