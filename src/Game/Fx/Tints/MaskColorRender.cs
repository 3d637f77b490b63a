/*
 * Switches a tint on and off for a whole subtree. OnCreated gathers the targets once, and Paint
 * then colours the graphics directly, while sub renders get the colour handed down and tint
 * themselves. Switching off paints plain graphics white, not in the colours they had before.
 */
namespace LumoGame;

/// <summary>Tints all that is drawn under its node with one colour, and makes it white again.</summary>
[StandsReady]
public sealed class MaskColorRender : Component
{
    public Color m_Color = Color.White;

    /// <summary>Each list that is empty is filled with what is shown under the node.</summary>
    public List<Graphic> Renderers = [];

    public List<Figure> Skeletons = [];
    public List<Label> WorldTexts = [];
    public List<MaskColorSubRender> SubRenders = [];
    public bool IsActive;

    /// <summary>
    /// Setting it only stores the colour; SetMaskColor also repaints while the mask is active.
    /// </summary>
    public Color color { get => m_Color; set => m_Color = value; }

    public void SetMaskActive(bool active)
    {
        IsActive = active;
        Paint(active ? m_Color : Color.White, sub => sub.SetMaskActive(active));
    }

    public void SetMaskColor(Color color)
    {
        // A colour that is nearly the same is not stored either. While the mask is off, a new one
        // is kept for the next switching on.
        if (color.IsNear(m_Color)) return;
        m_Color = color;
        if (IsActive) RefreshMask();
    }

    /// <summary>
    /// Graphics are painted whatever IsActive says; sub renders look at their own flag first.
    /// </summary>
    public void RefreshMask() => Paint(m_Color, static sub => sub.RefreshMask());

    public static void SetRenderColor(Graphic renderer, Color color) => renderer.Color = color;

    protected override void OnCreated()
    {
        if (Renderers.Count == 0) Renderers = Node.FindAll<Graphic>().FindAll(IsPlain);
        if (Skeletons.Count == 0) Skeletons = Node.FindAll<Figure>();
        if (WorldTexts.Count == 0) WorldTexts = Node.FindAll<Label>();
        if (SubRenders.Count == 0) SubRenders = Node.FindAll<MaskColorSubRender>();
        if (IsActive) SetMaskActive(true);
    }

    /// <summary>
    /// Figures and labels have lists of their own, and particles under a sub render are tinted by
    /// that, so none of them is painted twice.
    /// </summary>
    private static bool IsPlain(Graphic graphic) => graphic switch
    {
        Figure or Label => false,
        Particles => !graphic.Node.FindUp<MaskColorSubRenderForParticle>().Alive(),
        _ => true,
    };

    private void Paint(Color color, Action<MaskColorSubRender> tell)
    {
        // The lists are not gathered again, so what has been destroyed since is skipped here.
        foreach (var graphic in Renderers.Concat(Skeletons).Concat(WorldTexts))
            if (graphic.Alive()) SetRenderColor(graphic, color);
        foreach (var sub in SubRenders.Where(static sub => sub.Alive()))
        {
            // The colour comes before the call, so that a sub render being switched on already
            // tints with the new one.
            sub.SetParentColor(m_Color);
            tell(sub);
        }
    }
}
