namespace Engine;

public sealed partial class Canvas
{
    /// <summary>How much further than the window's shape asks the fit leans to the width.</summary>
    private const float MatchSlack = .1f;

    /// <summary>A topmost canvas that keeps its node's own size and scale instead of filling the screen.</summary>
    public bool InWorld
    {
        get;
        set
        {
            field = value;
            Fit();
            OrderChanged();
        }
    }

    /// <summary>
    /// Pixels of the picture for one canvas unit; between the fit to the width (0) and to the height (1).
    /// </summary>
    public static float PixelsPerUnit(Screen screen)
    {
        var match = Math.Clamp(Screen.ReferenceHeight / Screen.ReferenceWidth - screen.Height / screen.Width
            - MatchSlack, 0, 1);
        var (wide, high) =
            (MathF.Log2(screen.Width / Screen.ReferenceWidth), MathF.Log2(screen.Height / Screen.ReferenceHeight));
        return MathF.Pow(2, wide + (high - wide) * match);
    }

    protected internal override void OnEnabled()
    {
        Node.App.Screen.Resized += Fit;
        Fit();
    }

    protected internal override void OnDisabled() => Node.App.Screen.Resized -= Fit;

    private void Fit()
    {
        if (InWorld || !Node.Alive() || Above.Alive()) return;
        var screen = Node.App.Screen;
        var unit = PixelsPerUnit(screen);
        Node.Size = screen.Pixels / unit;
        Node.Scale = 2 * Camera.UsualHalfHeight / screen.Height * unit;
    }
}
