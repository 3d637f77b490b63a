namespace Engine;

/// <summary>What all graphics need to know of the picture that is being drawn.</summary>
internal sealed class DrawingPass
{
    public required PictureStore Pictures { get; init; }

    /// <summary>Light is a matter of the pixels; else the painter adds it by its way of mixing.</summary>
    public required bool GlowsByPixels { get; init; }

    /// <summary>Counts the pictures drawn.</summary>
    public int Number { get; private set; }

    /// <summary>More pictures follow soon, so that what moves needs no rest.</summary>
    public bool Live => Pictures.Live;

    public float PixelsPerUnit { get; private set; }

    /// <summary>From pixels with y up to pixels with y down.</summary>
    public Matrix3x2 Flip { get; private set; }

    public void Begin(Screen screen)
    {
        Number++;
        PixelsPerUnit = Canvas.PixelsPerUnit(screen);
        Flip = new Matrix3x2(1, 0, 0, -1, 0, screen.Height);
    }

    public Look LookOf(bool grey, bool glows) => (grey ? Look.Grey : 0) | (glows && GlowsByPixels ? Look.Glows : 0);
}
