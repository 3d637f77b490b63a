namespace LumoGame;

/// <summary>The settings that both kinds of glow share.</summary>
[StandsReady]
public abstract class GlowSettings : Component
{
    private const float UnitsPerStep = 10;

    /// <summary>
    /// The room that the light has, on both sides together, and how far it spreads on each; in tens of units.
    /// </summary>
    public float glowRange = 5, glowSize = 1.5f;

    /// <summary>At .5 it is fully there along the picture's edge.</summary>
    public float glowStrength = .5f;

    public Color glowColor = Color.White;

    protected float Reach => MathF.Min(glowSize, glowRange / 2) * UnitsPerStep;

    protected float Strength => 2 * glowStrength;
}

/// <summary>Lets the image beside it glow.</summary>
[StandsReady]
public sealed class GlowEffect : GlowSettings
{
    public bool autoGeneral = true;

    public Halo? glowObject { get; private set; }

    public void GenerateGlowObject()
    {
        if (!glowObject.Alive()) ForceGenerate();
    }

    public void ForceGenerate()
    {
        glowObject = Node.GetOrAdd<Halo>();
        UpdateEffect();
    }

    public void UpdateEffect()
    {
        if (glowObject.Alive())
        {
            glowObject.GlowSize = Reach;
            glowObject.GlowStrength = Strength;
            glowObject.GlowColor = glowColor;
        }
    }

    protected override void OnStarted()
    {
        if (autoGeneral) GenerateGlowObject();
    }
}

/// <summary>Shows the glow of a sprite, without the sprite, in another image.</summary>
[StandsReady]
public sealed class ImageGlowEffect : GlowSettings
{
    public bool autoUpdate;
    public Sprite? sprite;
    public Image target = null!;

    private bool generated;

    public void ForceGenerate() => UpdateGlowSprite();

    public void UpdateGlowSprite()
    {
        generated = true;
        UpdateEffect();
    }

    public void UpdateEffect()
    {
        if (generated && sprite is not null)
        {
            target.Sprite = Halo.Around(sprite, Reach, Strength);
            target.Color = glowColor;
        }
    }

    protected override void OnStarted()
    {
        if (autoUpdate) UpdateGlowSprite();
    }
}
