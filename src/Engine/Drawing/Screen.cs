namespace Engine;

/// <summary>The window and the logical screen in it: 375 × 812 units, portrait, between 9:16 and 9:20.</summary>
public sealed class Screen
{
    public const float ReferenceWidth = 375, ReferenceHeight = 812;

    /// <summary>Width ÷ height.</summary>
    public const float Widest = 9f / 16, Narrowest = 9f / 20;

    /// <summary>Raised when the picture's size in pixels has changed.</summary>
    public event Action? Resized;

    /// <summary>The part of the window that is drawn on, in pixels.</summary>
    public Vector2 Pixels { get; private set; } = new(750, 1624);

    /// <summary>From the window's lower left corner to the picture's, in whole pixels.</summary>
    public Vector2 Margin { get; private set; }

    public float Width => Pixels.X;

    public float Height => Pixels.Y;

    /// <summary>Width ÷ height.</summary>
    public float Ratio => Pixels.X / Pixels.Y;

    /// <summary>Everything; a desktop window has no notch.</summary>
    public Box SafeArea => new(Vector2.Zero, Pixels);

    /// <summary>Fits the picture into a window of any shape.</summary>
    public void Fit(int width, int height)
    {
        var window = new Vector2(Math.Max(1, width), Math.Max(1, height));
        var ratio = Math.Clamp(window.X / window.Y, Narrowest, Widest);
        var size = window.X / window.Y > ratio
            ? new Vector2(MathF.Round(window.Y * ratio), window.Y)
            : new Vector2(window.X, MathF.Round(window.X / ratio));
        Margin = Vector2.Truncate((window - size) / 2);
        if (size == Pixels) return;
        Pixels = size;
        Resized?.Invoke();
    }
}
