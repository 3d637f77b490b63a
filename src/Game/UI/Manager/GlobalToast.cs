namespace LumoGame;

/// <summary>A short message that goes by itself.</summary>
public sealed class GlobalToast : GuiForm
{
    private const float ShowTime = 2, LettersReadASecond = 13;

    public Vector2 MaxSize = new(300, 470);
    public Vector2 MinSize = new(80, 35);

    /// <summary>The panel behind the text, whose padding is kept free.</summary>
    public Node MaskTransform = null!;
    public LineGroup MaskLayout = null!;
    public Label txt = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        Show((string?)userData ?? "");
    }

    /// <summary>A message takes the place of the one before it, and gets its full time.</summary>
    public void Show(string text)
    {
        StopRoutines();
        txt.Text = text;
        MaskTransform.Size = Fit() + new Vector2(MaskLayout.Padding.Left + MaskLayout.Padding.Right,
            MaskLayout.Padding.Top + MaskLayout.Padding.Bottom);
        Run(DelayAction(Math.Max(ShowTime, text.Length / LettersReadASecond), () => Close(true)));
    }

    /// <summary>The text's own size within the limits; a longer text shrinks.</summary>
    private Vector2 Fit()
    {
        txt.LeastSize = 0;
        var width = Math.Clamp(txt.Measure(txt.Text).X, MinSize.X, MaxSize.X);
        var height = txt.Measure(txt.Text, width).Y;
        if (height > MaxSize.Y) txt.LeastSize = 1;
        return new Vector2(width, Math.Clamp(height, MinSize.Y, MaxSize.Y));
    }
}
