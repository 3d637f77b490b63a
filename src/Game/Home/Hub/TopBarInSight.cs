namespace LumoGame;

/// <summary>Keeps the hub's counters above the shade of the dialog beside this component.</summary>
public sealed class TopBarInSight : Component
{
    private const float Delay = .1f;

    public MainPageUI.TopBarItemIndex Items = MainPageUI.TopBarItemIndex.All;

    // While the reward popup is open, the bar is in its hands.
    private static MainPageUI? Hub =>
        !GameEntry.UI.GetForms<PurchaseSuccessDialog>().Any() && UIManager.TryGetMainPageUI(out var hub) ? hub : null;

    protected override void OnEnabled()
    {
        EventManager.Instance.AddEventListener(Constant.Event.GUIFormClose, OnFormClosed);
        After(Delay, Lift);
    }

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveEventListener(Constant.Event.GUIFormClose, OnFormClosed);
        StopTimers();
        if (GameEntry.UI.Alive() && Hub is { } hub) hub.RemoveHighlightTopBarItem(Items);
    }

    // At once, lest the bar blink while coins land in it; again when the forms have their new depths.
    private void OnFormClosed(object?[]? args)
    {
        Lift();
        After(Delay, Lift);
    }

    private void Lift()
    {
        if (GameEntry.UI.Alive() && Hub is { } hub) hub.HighlightTopBarItem(Get<GuiForm>()!.Depth + 1, Items);
    }
}
