/*
 * Lets a part of a masked subtree apply the tint in its own way. The parent hands its colour down
 * with SetParentColor and switches the part with SetMaskActive; GetColor then decides between that
 * colour and its own. Subclasses say in UpdateColor how the tint is put on and in OriginColor how
 * it is taken off, and the base does nothing in either.
 */
namespace LumoGame;

/// <summary>A part under a <see cref="MaskColorRender"/> that tints itself.</summary>
[StandsReady]
public class MaskColorSubRender : Component
{
    public Color m_Color = Color.White, m_Parent_Color = Color.White;

    /// <summary>Its own colour counts instead of the one handed down.</summary>
    public bool OverrideColor;

    public bool IsActive;

    public Color color { get => m_Color; set => m_Color = value; }

    public Color parent_color { get => m_Parent_Color; set => m_Parent_Color = value; }

    public Color GetColor() => OverrideColor ? m_Color : m_Parent_Color;

    public void SetParentColor(Color color)
    {
        if (color.IsNear(m_Parent_Color)) return;
        m_Parent_Color = color;
        // With its own colour in force the new one is only stored, as nothing visible changes.
        if (!OverrideColor) RefreshMask();
    }

    public void RefreshMask()
    {
        // While it is off, a colour change must not tint anything; SetMaskActive applies the
        // latest one later.
        if (IsActive) UpdateColor();
    }

    public void SetMaskActive(bool active)
    {
        IsActive = active;
        if (active) UpdateColor();
        else OriginColor();
    }

    protected virtual void UpdateColor() { }

    protected virtual void OriginColor() { }
}

[StandsReady]
public sealed class MaskColorSubRenderForParticle : MaskColorSubRender
{
    // The parent may tint it before it is created itself.
    private Dictionary<Particles, Color[]> particleColorDic =>
        field ??= Node.FindAll<Particles>(withHidden: true).ToDictionary(one => one, one => one.ColorOverLife);

    /// <summary>
    /// The first read of the dictionary records the particles' own colours, so it has to come
    /// before the first overwriting, as it does here.
    /// </summary>
    protected override void UpdateColor()
    {
        // One colour at full alpha replaces the whole course of colours over a particle's life.
        foreach (var particles in particleColorDic.Keys) particles.ColorOverLife = [GetColor().Fade(1)];
    }

    protected override void OriginColor()
    {
        foreach (var (particles, own) in particleColorDic) particles.ColorOverLife = own;
    }
}

/// <summary>Tints the picture that gives a mask its shape.</summary>
[StandsReady]
public sealed class MaskColorSubRenderForSpriteMask : MaskColorSubRender
{
    protected override void UpdateColor() => Paint(GetColor());

    /// <summary>
    /// White is put back, not a remembered colour, unlike with the particles.
    /// </summary>
    protected override void OriginColor() => Paint(Color.White);

    private void Paint(Color color)
    {
        if (Get<Mask>().Alive() && Get<Image>() is { } shape) shape.Color = color;
    }
}
