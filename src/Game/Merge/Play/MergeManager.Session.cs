namespace Merge;

/// <summary>
/// The board on the screen: opened with a floor, hidden and shown again, closed when another floor opens.
/// </summary>
public sealed partial class MergeManager
{
    private readonly MergeSettlement settlement;
    private MergeSession? session;
    private int idleGuidePauses;

    public bool IsSessionOpen => session is not null;

    public bool IsSessionVisible => session is { IsVisible: true };

    public bool IsIdleGuidePaused => idleGuidePauses > 0;

    /// <param name="viewport">Where the board stands, seven cells wide and six high.</param>
    public bool OpenShopSession(DRDodOvavFloor floorConfig, Node viewport, IMergeItemOverlayView itemOverlayView,
        [NotNullWhen(true)] out IMergeShopCommands? commands)
    {
        commands = null;
        if (!IsInit || floorConfig.Id <= 0 || string.IsNullOrWhiteSpace(floorConfig.AssetPrefix) || !viewport.Alive())
            return false;
        if (session?.ShopId != floorConfig.Id || !session.ShowCachedShopSession(viewport, itemOverlayView))
        {
            CloseShopSession();
            EnterShop(floorConfig.Id);
            if (CurrentShopId != floorConfig.Id) return false;
            var started = false;
            App.Current.Guard(null, () =>
            {
                session = new MergeSession(this, giftBoxWallet, CurrentBoard!, floorConfig, viewport);
                started = session.TryStart(viewport, itemOverlayView);
            });
            if (!started)
            {
                CloseShopSession();
                return false;
            }
        }
        commands = session!.Presenter;
        return true;
    }

    /// <summary>Keeps the board for the player's return.</summary>
    public void HideShopSession()
    {
        session?.Hide();
        SaveCurrentBoard();
    }

    public void CloseShopSession()
    {
        session?.Close();
        session = null;
        ExitShop();
    }

    public void SetInputEnabled(bool enabled)
    {
        if (session is not null) session.WantsInput = enabled;
    }

    /// <summary>How large the board is drawn; on a short screen that is less than 1.</summary>
    public float GetCurrentBoardUiScale()
    {
        if (session is null || !session.Input.TryGetCellPresentation(CurrentBoard!.VisibleStartRow, 0, out _,
            out var size))
            return 1;
        return GameEntry.UI.MainCanvas.Node.VectorToLocal(size).X / MergeItemView.Side;
    }

    /// <summary>No hints while anybody asks for it.</summary>
    public void BeginIdleGuidePause() => PauseIdleGuide(1);

    public void EndIdleGuidePause() => PauseIdleGuide(-1);

    /// <summary>Asked every second while the board is in sight.</summary>
    public void CheckBubbleExpiration() => session?.Tick();

    public List<RewardItem> SettleCurrentShopItems() => settlement.Count();

    public bool TryClaimCurrentShopSettlementRewards(List<RewardItem> rewards) => settlement.TryPay(rewards);

    /// <summary>Things are about to be replaced without a rule of the game.</summary>
    public void PrepareForDebugBoardChange() => session?.Presenter.PrepareForDebugBoardChange();

    /// <summary>Whatever was counted has to be counted again before it is paid.</summary>
    public void ResetEndgameSettlementState() => settlement.Reset();

    private void PauseIdleGuide(int change)
    {
        idleGuidePauses = Math.Max(0, idleGuidePauses + change);
        session?.ApplySessionInputState();
    }
}
