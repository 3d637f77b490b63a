namespace LumoGame;

/// <summary>
/// The base of the dialogs that show what was won. The rewards fly to their counters; then the card packs among them
/// are opened, and what follows comes in the same frame, ahead of all that waits.
/// </summary>
public abstract class RewardSheet : BaseDialog
{
    protected const int RewardSound = 3009;
    protected const float FlightsTime = 1.2f;

    private const int AboveDialogs = 30000;

    private bool lowersCounters;

    /// <summary>It has had its answer, and takes no other.</summary>
    protected bool IsLeaving { get; private set; }

    /// <summary>The shop covers the hub, and has counters of its own.</summary>
    private static MainPageUI? HubInSight =>
        !UIManager.CheckHasUIForm(UIFormType.ShopDialog) && UIManager.TryGetMainPageUI(out var hub) ? hub : null;

    protected override void OnOpen(object? userData)
    {
        IsLeaving = false;
        lowersCounters = false;
        base.OnOpen(userData);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        if (!isShutdown && lowersCounters && HubInSight is { } hub) hub.RemoveHighlightTopBar();
        base.OnClose(isShutdown, userData);
    }

    /// <summary>Lifts the hub's counters above the sheet, and lowers them when it closes.</summary>
    protected void ShowCounters(bool lift, bool lower)
    {
        lowersCounters = lower;
        if (lift && HubInSight is { } hub) hub.HighlightTopBar(AboveDialogs);
    }

    /// <summary>Leaves nothing of the sheet but the flights, and tells how long they take.</summary>
    protected float FlyAway(Node panel, RewardRows rows, Node elsewhere, bool hasEffect)
    {
        FadeBackdrop();
        foreach (var cell in rows.Cells) cell.Node.KillTweens(complete: true);
        panel.Active = false;
        RewardFlights.Send(hasEffect ? [.. rows.Cells] : [], elsewhere);
        return hasEffect ? FlightsTime : 0;
    }

    /// <summary>Closes the sheet after its flights and goes on.</summary>
    protected void Leave(float flights, List<RewardItem>? rewards, Action? next)
    {
        IsLeaving = true;
        var opening = UIForm;
        if (flights > 0) DelayAction(flights, GoOn);
        else GoOn();

        void GoOn()
        {
            // Somebody else may have closed the form meanwhile, and opened it for other rewards.
            if (UIForm == opening && Available) Close(ignoreFade: true);
            DecorationManager.Instance.CheckShowPackReward(rewards, 0, next);
        }
    }
}
