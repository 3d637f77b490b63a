/*
 * Shows a notice with two buttons and runs the caller's callback once it closes. OnOpen keeps the
 * callback, and OnClose calls it unless the game is shutting down or advertisements can be removed
 * for this player.
 */
namespace LumoGame;

/// <summary>Says that interstitials come from now on, and that they can be removed.</summary>
public sealed class FirstInterAdGuideDialog : BaseDialog
{
    public sealed record Data(Action closeCallback);

    public Button RemoveButton = null!, OkButton = null!;

    private Data? data;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        OkButton.Clicked.Add(AnimaClose);
        RemoveButton.Clicked.Add(static () =>
            GameEntry.UI.OpenUIForm(UIFormType.RemoveADSOfferDialog, isEnQueue: false));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data;
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        var then = data?.closeCallback;
        base.OnClose(isShutdown, userData);
        if (isShutdown) return;
        // This is asked at closing, not at opening, because the offer behind RemoveButton can be
        // taken while the notice is open.
        if (!AdRoasManger.Instance.CanRemoveAds()) then?.Invoke();
        if (UIManager.TryGetMainPageUI(out var hub)) hub.RemoveHighlightTopBar();
    }
}
