namespace MatchGame.UI;

/// <summary>
/// A tip that runs by itself wherever it is placed: a window in the dark, a finger that pulses, and an end.
/// </summary>
[StandsReady]
public sealed class GuideTip : Component
{
    private const float Lasts = 5, CloseableAfter = .5f, PulseTime = .4f, FingerBelow = 20;

    public MaskView maskView = null!;
    public Node highlightTarget = null!, fingerTrans = null!;
    public string type = "";
    public bool closeAllowed, isAutoClose = true, maskCloseSlow = true, fingerOnHighlightCenter = true;

    public Listeners onOpen { get; } = new();

    public Listeners onClose { get; } = new();

    /// <summary>How much larger than its target the window is.</summary>
    private Vector2 Margin => type switch
    {
        "goal" => new(4, 28),
        "goal_exp" or "bomb_exp" => new(35, 0),
        "step_exp" or "withdraw_exp" => new(7, -7),
        "candy_play" => new(-21, 42),
        _ => default,
    };

    public void CloseGuide()
    {
        if (!closeAllowed) return;
        maskView.Close(maskCloseSlow);
        Node.Destroy();
        onClose.Tell();
    }

    protected override void OnStarted()
    {
        if (type == "play") maskView.ShowAreaForPlay(highlightTarget);
        else maskView.ShowArea(highlightTarget, Margin);
        if (fingerOnHighlightCenter && type != "bomb_exp")
            fingerTrans.LocalPosition =
                highlightTarget.BoundsIn(fingerTrans.Parent!).Center - new Vector2(0, FingerBelow);
        fingerTrans.ScaleTo(new Vector2(1.05f, 1.2f), PulseTime).Loop(-1, LoopMode.BackAndForth);
        After(CloseableAfter, () => closeAllowed = true);
        if (isAutoClose) After(Lasts, CloseGuide);
        onOpen.Tell();
    }
}
