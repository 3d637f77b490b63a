/*
 * Shows the ball while the dialog opens, then has SuperLightBallPanel.HandOver send it to the
 * hub's play button and close the dialog.
 */
namespace LumoGame;

/// <summary>Hands the ball over without a word.</summary>
public sealed class SuperLightBallActiveDialog : BaseDialog
{
    public sealed record Data(Action? OnClose);

    public Image superlightBall = null!;

    private Data? data;

    protected override void OnOpen(object? userData)
    {
        data = userData as Data;
        base.OnOpen(userData);
        superlightBall.Node.Active = true;
        PlayUISound(SuperLightBallPanel.ShineSound);
    }

    protected override void AfterScaleAnimation(object? userData)
    {
        superlightBall.Node.Active = false;
        SuperLightBallPanel.HandOver(superlightBall, this);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // The callback carries the flow on after a normal close, so a shutdown must not run it.
        if (!isShutdown) data?.OnClose?.Invoke();
    }
}
