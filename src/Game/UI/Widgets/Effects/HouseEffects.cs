namespace LumoGame;

/// <summary>The outline of the game's texts, whose colour pages change.</summary>
public sealed class Outline8 : Outline
{
    public Color effectColor
    {
        get => OutlineColor;
        set => OutlineColor = value;
    }
}

/// <summary>A text or picture in two colours, one above the other.</summary>
public sealed class GuiGradient : Gradient
{
    public Color topColor
    {
        get => TopColor;
        set => TopColor = value;
    }

    public Color bottomColor
    {
        get => BottomColor;
        set => BottomColor = value;
    }

    public void ReverseGradient() => (TopColor, BottomColor) = (BottomColor, TopColor);
}
