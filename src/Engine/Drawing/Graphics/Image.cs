namespace Engine;

/// <summary>
/// How a picture covers its rectangle: stretched, where it has cuts by its middle only; in part; or again and again.
/// </summary>
public enum ImageKind { Simple, Filled, Tiled }

public enum FillFrom { Left, Right, Bottom, Top, Clockwise, Counterclockwise }

/// <summary>Shows a sprite on its node's rectangle; in the interface or in the world.</summary>
public partial class Image : Graphic
{
    private Sprite? sprite;
    private ImageKind kind;
    private float fill = 1;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            var resized = sprite?.Size != value?.Size;
            sprite = value;
            Changed();
            if (resized && Node.Alive()) Node.LayoutChanged();
        }
    }

    public ImageKind Kind
    {
        get => kind;
        set
        {
            if (kind == value) return;
            kind = value;
            Changed();
        }
    }

    /// <summary>The share that a filled image shows.</summary>
    public float Fill
    {
        get => fill;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (fill == value) return;
            fill = value;
            Changed();
        }
    }

    public FillFrom FillFrom
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed();
        }
    }

    /// <summary>How far a tiled picture is moved to the left and down, in tiles.</summary>
    public Vector2 TileOffset
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed();
        }
    }

    public bool KeepAspect
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed();
        }
    }

    /// <summary>Taps count only where the picture is at least this opaque.</summary>
    public float TouchAlpha { get; set; }

    public bool FlipX
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed();
        }
    }

    public bool FlipY
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed();
        }
    }

    /// <summary>Gives the node the picture's natural size, times a factor.</summary>
    public void SetNativeSize(float factor = 1)
    {
        if (sprite is not null) Node.Size = sprite.Size * factor;
    }
}
