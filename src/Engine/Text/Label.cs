namespace Engine;

public enum TextAlign
{
    UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight
}

/// <summary>Text on its node's rectangle.</summary>
public sealed partial class Label : Graphic, ILayoutElement
{
    private readonly TextLayout layout = new();
    private TextSettings settings = new("", 17) { Bold = true, Rich = true, Wrap = true };
    private TextAlign align = TextAlign.MiddleCenter;
    private int visibleCharacters = int.MaxValue;

    public string Text
    {
        get => settings.Text;
        set
        {
            textKey = null;
            Set(settings with { Text = value ?? "" });
        }
    }

    public float FontSize { get => settings.Size; set => Set(settings with { Size = value }); }

    /// <summary>The name of a font family of the game; none is the usual one.</summary>
    [Names(NameOf.Font)]
    public string? Font { get => settings.Font; set => Set(settings with { Font = value }); }

    /// <summary>Heavy, as on buttons and titles; without it the weight is that of reading text.</summary>
    public bool Bold { get => settings.Bold; set => Set(settings with { Bold = value }); }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap { get => settings.Wrap; set => Set(settings with { Wrap = value }); }

    public float LineSpacing { get => settings.LineSpacing; set => Set(settings with { LineSpacing = value }); }

    /// <summary>Shrinks the text down to this size until it fits; 0 never shrinks.</summary>
    public float LeastSize { get => settings.LeastSize; set => Set(settings with { LeastSize = value }); }

    /// <summary>Understands the tags &lt;color=#FF0000&gt;, &lt;size=20&gt;, &lt;b&gt; and &lt;i&gt;.</summary>
    public bool Rich { get => settings.Rich; set => Set(settings with { Rich = value }); }

    public TextAlign Align
    {
        get => align;
        set
        {
            if (align == value) return;
            align = value;
            Changed();
        }
    }

    /// <summary>Shows only so many characters, each at its final place: text that types itself.</summary>
    public int VisibleCharacters
    {
        get => visibleCharacters;
        set
        {
            if (visibleCharacters == value) return;
            visibleCharacters = value;
            Changed();
        }
    }

    /// <summary>The text's lines and the place of every character, in the node's space.</summary>
    public TextLayout Layout
    {
        get
        {
            var rect = Node.Rect;
            layout.Set(Node.App.Fonts, settings, settings.Wrap || settings.LeastSize > 0 ? rect.Size : Vector2.Zero);
            layout.Arrange(rect, align);
            return layout;
        }
    }

    /// <summary>The size that a text would take in this label's style, unshrunk; a width of 0 has no end.</summary>
    public Vector2 Measure(string text, float width = 0)
    {
        var fonts = Node.App.Fonts;
        fonts.Scratch.Set(fonts, settings with { Text = text, Wrap = width > 0, LeastSize = 0 }, new Vector2(width, 0));
        return fonts.Scratch.Size;
    }

    float ILayoutElement.MinSize(Axis axis) => 0;

    float ILayoutElement.PreferredSize(Axis axis) =>
        axis == Axis.Horizontal ? Measure(Text).X : Measure(Text, Wrap ? Node.Width : 0).Y;

    private void Set(in TextSettings value)
    {
        if (settings == value) return;
        settings = value;
        Changed();
        if (Node.Alive()) Node.LayoutChanged();
    }

    protected internal override bool FadesAsOne => Node.Get<Outline>() is { Shown: true };

    protected internal override void Paint(QuadList quads) => Layout.Paint(quads, Color, VisibleCharacters);
}
