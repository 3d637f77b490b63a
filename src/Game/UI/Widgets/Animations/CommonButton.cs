/*
 * Pointer events set the alpha of the node's canvas group and tell the listeners. Entering and
 * leaving fade it, while pressing and releasing set it at once. isOver carries the hover state
 * between these events.
 */
namespace LumoGame;

/// <summary>Fades a little under the pointer, and more while pressed.</summary>
[StandsReady]
public sealed class CommonButton : Component, IPointerHover, IPointerPress
{
    private const float FadeTime = .3f, OnHoverAlpha = .7f, OnClickAlpha = .6f;

    private CanvasGroup m_CanvasGroup = null!;
    private bool isOver;

    public Listeners m_OnHover { get; } = new();

    public Listeners m_OnClick { get; } = new();

    public void OnPointerEnter(PointerEvent e)
    {
        isOver = true;
        Fade(OnHoverAlpha);
        m_OnHover.Tell();
    }

    public void OnPointerExit(PointerEvent e)
    {
        isOver = false;
        Fade(1);
    }

    public void OnPointerDown(PointerEvent e)
    {
        // A hover fade still running would overwrite the pressed alpha.
        Node.App.Tweens.Kill(m_CanvasGroup);
        m_CanvasGroup.Alpha = OnClickAlpha;
        isOver = true;
        m_OnClick.Tell();
    }

    public void OnPointerUp(PointerEvent e)
    {
        // After a leave during the press, the fade back to 1 goes on undisturbed.
        if (isOver) m_CanvasGroup.Alpha = OnHoverAlpha;
    }

    protected override void OnCreated() => m_CanvasGroup = Node.GetOrAdd<CanvasGroup>();

    protected override void OnDisabled()
    {
        // Hiding may come without a leave, so the state is reset here.
        Node.App.Tweens.Kill(m_CanvasGroup);
        m_CanvasGroup.Alpha = 1;
        isOver = false;
    }

    private void Fade(float alpha)
    {
        Node.App.Tweens.Kill(m_CanvasGroup);
        m_CanvasGroup.FadeTo(alpha, FadeTime).Ease(Ease.Linear);
    }
}
