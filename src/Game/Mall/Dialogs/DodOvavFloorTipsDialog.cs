namespace LumoGame;

/// <summary>How the mall works.</summary>
public sealed class DodOvavFloorTipsDialog : BaseQuestionDialog
{
    private DialogData? data;

    public sealed record DialogData(Action? OnConfirm);

    protected override void OnOpen(object? userData)
    {
        data = userData as DialogData;
        base.OnOpen(userData);
    }

    // Whoever waits goes on only when the dialog has really gone.
    protected override void OnCloseButton()
    {
        if (isShowingAnim) return;
        var closed = data;
        data = null;
        Close(ignoreFade: true);
        closed?.OnConfirm?.Invoke();
    }
}
