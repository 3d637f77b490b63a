/*
 * Fades a list of graphics side by side in one sequence, and can break off to full brightness. The
 * list is gathered from the node on creation if it was left empty. DoFade keeps its sequence so
 * that ForceLight can stop it.
 */
namespace LumoGame;

/// <summary>Fades all pictures of an effect together.</summary>
[StandsReady]
public sealed class ParticleFadeRender : Component
{
    /// <summary>Stands for the component's own alpha or duration.</summary>
    public const float Own = -1;

    public float alpha = 1, duration = 1;
    public List<Graphic> particleRenders = [];

    private Sequence? fading;

    /// <summary>
    /// Filtered anew on each use, so graphics destroyed in the meantime drop out.
    /// </summary>
    private IEnumerable<Graphic> Renders => particleRenders.Where(static graphic => graphic.Alive());

    public void ForceLight()
    {
        fading?.Kill();
        foreach (var graphic in Renders)
        {
            // Tweens on the graphic itself would otherwise go on changing the alpha set next.
            graphic.KillTweens();
            graphic.Alpha = 1;
        }
    }

    public void DoFade(float targetAlpha = Own, float targetDuration = Own, Action? completedCallback = null)
    {
        fading = Motion.Sequence().OwnedBy(this).OnComplete(() => completedCallback?.Invoke());
        foreach (var graphic in Renders)
            fading.Join(graphic.FadeTo(targetAlpha == Own ? alpha : targetAlpha,
                targetDuration == Own ? duration : targetDuration));
    }

    protected override void OnCreated()
    {
        if (particleRenders.Count == 0) particleRenders = Node.FindAll<Graphic>();
    }
}
