namespace MatchGame.Core;

/// <summary>A button that acts when its press has been seen, and takes a double tap for one.</summary>
[StandsReady]
public sealed class AnimatedButton : Button
{
    private const float PressTime = .1f, BlockTime = .5f;

    /// <summary>Acts only when it takes taps again.</summary>
    public bool invokAfterAnima;

    private bool blockInput;

    public AnimatedButton() => PressLook = PressLook.Shrink;

    public override void OnPointerClick(PointerEvent e)
    {
        if (Reacts && !blockInput) Run(Press());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        blockInput = false;
    }

    private IEnumerator<Wait> Press()
    {
        blockInput = true;
        yield return Wait.Seconds(PressTime);
        if (!invokAfterAnima) Click();
        yield return Wait.Seconds(BlockTime - PressTime);
        blockInput = false;
        if (invokAfterAnima) Click();
    }
}
