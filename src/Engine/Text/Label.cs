namespace Engine;

public enum TextAlign { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

/// <summary>Text on its node's rectangle.</summary>
public sealed partial class Label : Graphic
{
    private string text = "";
    private float fontSize = 17;
    private TextAlign align = TextAlign.MiddleCenter;

    public string Text
    {
        get => text;
        set
        {
            textKey = null;
            if (text == value) return;
            text = value;
            TextChanged();
        }
    }

    public float FontSize
    {
        get => fontSize;
        set
        {
            if (fontSize == value) return;
            fontSize = value;
            TextChanged();
        }
    }

    /// <summary>The name of a font family of the game; none is the usual one.</summary>
    public string? Font { get; set; }

    public bool Bold { get; set; } = true;

    public TextAlign Align
    {
        get => align;
        set
        {
            align = value;
            Changed();
        }
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap { get; set; } = true;

    public float LineSpacing { get; set; } = 1;

    /// <summary>Shrinks the text down to this size until it fits; 0 never shrinks.</summary>
    public float LeastSize { get; set; }

    /// <summary>Understands tags such as &lt;color=#FF0000&gt;, &lt;b&gt; and &lt;size=20&gt;.</summary>
    public bool Rich { get; set; } = true;

    private void TextChanged()
    {
        Changed();
        if (Node.Alive()) Node.LayoutChanged();
    }

    protected internal override void Paint(QuadList quads) { }
}
