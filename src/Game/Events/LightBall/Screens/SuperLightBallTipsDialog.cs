/*
 * Opens with optional data and runs its callback only after the closing animation, so whatever
 * follows does not overlap the dialog.
 */
namespace LumoGame;

/// <summary>The three rules of the ball.</summary>
public sealed class SuperLightBallTipsDialog : BaseDialog
{
    public sealed record Data(Action? OnClose);

    private Data? data;

    protected override void OnOpen(object? userData)
    {
        data = userData as Data;
        base.OnOpen(userData);
    }

    protected override void AfterAnimationClose() => data?.OnClose?.Invoke();
}
