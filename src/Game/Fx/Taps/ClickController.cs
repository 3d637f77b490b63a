/*
 * Counts clicks until a pause or the third click ends the group, then tells one kind of listener.
 * Each click cancels the running timer and the first two start a new one: clicks at 0 and .2
 * seconds tell a double click at .45.
 */
namespace LumoGame;

/// <summary>Tells single, double and triple clicks apart.</summary>
[StandsReady]
public sealed class ClickController : Component, IPointerClick
{
    /// <summary>The longest pause between the clicks of one group.</summary>
    public float timeLimit = .25f;

    private int clickCount;
    private OwnedTimer? delayedClick;

    public Listeners onAtLeastOneClick { get; } = new();

    public Listeners onSingleClick { get; } = new();

    public Listeners onDoubleClick { get; } = new();

    public Listeners onTripleClick { get; } = new();

    public void OnPointerClick(PointerEvent e)
    {
        delayedClick?.Cancel();
        switch (++clickCount)
        {
            case 1:
                delayedClick = After(timeLimit, () => End(onSingleClick));
                onAtLeastOneClick.Tell();
                break;
            case 2:
                delayedClick = After(timeLimit, () => End(onDoubleClick));
                break;
            default:
                // No longer group exists, so the third click is told without waiting.
                End(onTripleClick);
                break;
        }
    }

    protected override void OnDisabled()
    {
        // Hiding drops an unfinished group, and its single or double click is not told.
        delayedClick?.Cancel();
        clickCount = 0;
    }

    private void End(Listeners kind)
    {
        clickCount = 0;
        kind.Tell();
    }
}
