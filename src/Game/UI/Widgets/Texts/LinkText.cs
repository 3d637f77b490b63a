namespace LumoGame;

/// <summary>Underlines every line of the label beside it, and pales the lines while the label is pressed.</summary>
[StandsReady]
public sealed class LinkText : QuadEffect, IPointerPress
{
    private const float Thickness = .1f, Pressed = .7f;

    private float alpha = 1;

    public void OnPointerDown(PointerEvent e) => Set(ref alpha, Pressed);

    public void OnPointerUp(PointerEvent e) => Set(ref alpha, 1);

    public override void Edit(QuadList quads)
    {
        if (Get<Label>() is not { } label) return;
        var layout = label.Layout;
        foreach (var line in layout.Lines)
        {
            var (start, height) = (layout.StartOf(line), MathF.Max(1, layout.FontSize * Thickness));
            quads.Add(null, new Box(start.X, start.Y - line.Height, line.Width, height),
                label.Color.Fade(label.Alpha * alpha));
        }
    }
}

/// <summary>Makes the text beside it as large as its rectangle allows.</summary>
[StandsReady]
public sealed class AutoWrapTextFill : Component
{
    private const int Largest = 100;

    public float padding = 10;

    public void UpdateTextLayout()
    {
        if (Get<Label>() is { } label)
            label.FontSize =
                FindOptimalFontSize(label, label.Node.Width - 2 * padding, label.Node.Height - 2 * padding);
    }

    /// <summary>The largest whole size at which the label's text fits; 1 when none does.</summary>
    public static int FindOptimalFontSize(Label label, float maxWidth, float maxHeight)
    {
        label.Wrap = true;
        // The label breaks its lines at its whole width, so a smaller size may leave a longer line.
        for (var size = Largest; size > 1; size--)
        {
            label.FontSize = size;
            var room = label.Measure(label.Text, label.Node.Width);
            if (room.X <= maxWidth && room.Y <= maxHeight) return size;
        }
        return 1;
    }

    protected override void OnStarted() => UpdateTextLayout();

    protected override void OnRectChanged() => UpdateTextLayout();
}
