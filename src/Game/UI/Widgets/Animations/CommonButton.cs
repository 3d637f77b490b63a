namespace LumoGame;

/// <summary>Fades a little under the pointer, and more while pressed.</summary>
public sealed class CommonButton : Component, IPointerHover, IPointerPress
{
    private const float FadeTime = .3f, OnHoverAlpha = .7f, OnClickAlpha = .6f;

    private CanvasGroup m_CanvasGroup = null!;

    public Listeners m_OnHover { get; } = new();

    public Listeners m_OnClick { get; } = new();

    public void OnPointerEnter(PointerEvent e)
    {
        Fade(OnHoverAlpha);
        m_OnHover.Tell();
    }

    public void OnPointerExit(PointerEvent e) => Fade(1);

    public void OnPointerDown(PointerEvent e)
    {
        Node.App.Tweens.Kill(m_CanvasGroup);
        m_CanvasGroup.Alpha = OnClickAlpha;
        m_OnClick.Tell();
    }

    public void OnPointerUp(PointerEvent e) => m_CanvasGroup.Alpha = OnHoverAlpha;

    protected override void OnCreated() => m_CanvasGroup = Node.GetOrAdd<CanvasGroup>();

    protected override void OnDisabled()
    {
        Node.App.Tweens.Kill(m_CanvasGroup);
        m_CanvasGroup.Alpha = 1;
    }

    private void Fade(float alpha)
    {
        Node.App.Tweens.Kill(m_CanvasGroup);
        m_CanvasGroup.FadeTo(alpha, FadeTime).Ease(Ease.Linear);
    }
}
