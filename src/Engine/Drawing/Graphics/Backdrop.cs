namespace Engine;

/// <summary>Dims and blurs what lies behind a dialog. The blurred picture is taken once, when it appears.</summary>
public sealed class Backdrop : Veil
{
    /// <summary>The shade at the upper edge; the lower one is <see cref="Lower"/>.</summary>
    public Color Upper { get; set; } = Color.Parse("#541C7CA6");

    public Color Lower { get; set; } = Color.Parse("#280A50CE");

    /// <summary>In canvas units; 0 only dims.</summary>
    public float Blur { get; set; } = 2;

    /// <summary>What lay behind, dimmed and blurred already.</summary>
    internal Sprite? Behind { get; private set; }

    protected override float Depth => (Upper.A + Lower.A) / 2;

    /// <summary>Takes a new picture of what lies behind.</summary>
    public void Renew()
    {
        Behind?.Ready?.Release();
        Behind = null;
        Changed();
    }

    internal void Show(Picture picture)
    {
        Behind = new Sprite
        {
            Name = "behind", Size = new Vector2(picture.Part.Width, picture.Part.Height), Ready = picture
        };
        Changed();
    }

    protected internal override void OnEnabled() => Node.App.Screen.Resized += Renew;

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Node.App.Screen.Resized -= Renew;
        Renew();
    }

    protected internal override void Paint(QuadList quads)
    {
        quads.Add(Behind, Node.Rect, Color);
        if (Behind is not null) return;
        // Until all pictures are there it only dims.
        var (upper, lower) = (Color * Upper, Color * Lower);
        quads.Face[0] = quads.Face[0].Colored(lower, upper, upper, lower);
    }
}
