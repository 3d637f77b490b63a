/*
 * Holds two independent dialogs. BlockUserDialog opens undimmed and without animation, and closes
 * itself after the given real seconds; OopsRewardDialog waits for its claim button and passes its
 * callback to Leave.
 */
namespace LumoGame;

/// <summary>Keeps the player's taps away for a while.</summary>
public sealed class BlockUserDialog : BaseDialog
{
    public sealed record BlockUserData(float BlockTime, Action? CloseAction);

    private Sequence? waiting;

    protected override void OnOpen(object? userData)
    {
        // Set before the base call, which reads both to decide on the backdrop and the pop-in.
        NeedAnimation = DimBehind = false;
        base.OnOpen(userData);
        if (userData is BlockUserData data)
            waiting = DelayAction(data.BlockTime, () =>
            {
                Close(true);
                data.CloseAction?.Invoke();
            });
        else Close(true);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // A close from elsewhere ends the wait, so CloseAction isn't called then.
        waiting?.Kill();
        base.OnClose(isShutdown, userData);
    }
}

public sealed record OopsRewardDialogData(Action? OnCloseAction);

/// <summary>Says sorry with a present.</summary>
public sealed class OopsRewardDialog : RewardSheet
{
    public Button ClaimButton = null!;

    private OopsRewardDialogData? data;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        ClaimButton.Clicked.Add(OnCloseClick);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (OopsRewardDialogData?)userData;
    }

    public void OnCloseClick()
    {
        // A second click while the sheet is leaving does nothing, so Leave isn't started twice.
        if (!IsLeaving) Leave(0, null, data?.OnCloseAction);
    }
}
