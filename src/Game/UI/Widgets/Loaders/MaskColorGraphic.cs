namespace LumoGame;

/// <summary>Gives a group of pictures and texts one colour, and their own ones back.</summary>
public sealed class MaskColorGraphic : Component
{
    public Color m_Color = Color.White;

    /// <summary>Those that are tinted; without any, all that are shown under the node.</summary>
    public List<Graphic> m_Graphics = [];

    public bool IsActive;

    private readonly Dictionary<Graphic, Color> m_OriginalColors = [];

    public Color color
    {
        get => m_Color;
        set => m_Color = value;
    }

    public void SetMaskActive(bool active)
    {
        IsActive = active;
        if (active) RefreshMask();
        else Paint(graphic => m_OriginalColors[graphic]);
    }

    public void SetMaskColor(Color color)
    {
        if (color.IsNear(m_Color)) return;
        m_Color = color;
        if (IsActive) RefreshMask();
    }

    public void RefreshMask() => Paint(_ => m_Color);

    /// <summary>Looks for the graphics again and takes their present colours for their own.</summary>
    public void ReCollectGraphic()
    {
        m_Graphics = Node.FindAll<Graphic>();
        Remember();
    }

    protected override void OnCreated()
    {
        if (m_Graphics.Count == 0) ReCollectGraphic();
        else Remember();
    }

    private void Remember()
    {
        m_OriginalColors.Clear();
        foreach (var graphic in m_Graphics) m_OriginalColors[graphic] = graphic.Color;
        if (IsActive) RefreshMask();
    }

    private void Paint(Func<Graphic, Color> colorOf)
    {
        foreach (var graphic in m_Graphics)
            if (graphic.Alive()) graphic.Color = colorOf(graphic);
    }
}
