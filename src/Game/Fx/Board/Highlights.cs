/*
 * Two picture effects that add glowing quads to the list handed to Edit. ChangeOutline lays a
 * coloured copy over each quad while it is lit, and enabling it puts it out; SpriteOutline places
 * shifted copies behind the picture and is switched through Enabled.
 */
namespace MatchGame.Common;

/// <summary>Makes the picture beside it shine from within.</summary>
[StandsReady]
public sealed class ChangeOutline : QuadEffect
{
    public Color brightColor = Color.White.Fade(.5f);

    private bool lit;

    public void SetOutline(bool isEnable) => Set(ref lit, isEnable);

    protected override void OnEnabled() => SetOutline(false);

    public override void Edit(QuadList quads)
    {
        if (!lit) return;
        // The count is taken first because the loop appends to the same list and would otherwise
        // go on copying its own copies.
        for (int i = 0, count = quads.Count; i < count; i++)
        {
            var bright = quads.Quads[i].Colored(brightColor, brightColor, brightColor, brightColor);
            quads.Quads.Add(bright with { Glows = true });
        }
    }
}

/// <summary>Draws a rim of light around the picture beside it.</summary>
[StandsReady]
public sealed class SpriteOutline : QuadEffect
{
    private const int Directions = 8;

    /// <summary>One step of <see cref="outlineSize"/>, as a share of the picture's width.</summary>
    private const float Step = .02f;

    public Color color = Color.White;
    public int outlineSize = 1;

    public void UpdateOutline(bool outline) => Enabled = outline;

    public override void Edit(QuadList quads)
    {
        var rim = new List<Quad>();
        for (var i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
            // At size 1 and a width of 100 each copy moves 2 units, in directions 45 degrees
            // apart.
            var shift = new Vector2(cos, sin) * outlineSize * Step * Node.Size.X;
            foreach (var quad in quads.Face)
            {
                var moved = new Quad(Moved(quad.A), Moved(quad.B), Moved(quad.C), Moved(quad.D), quad.Sprite);
                rim.Add(moved with { Glows = true });
            }

            Corner Moved(Corner corner) => corner with { Position = corner.Position + shift, Color = color };
        }
        quads.PutHindmost(rim);
    }
}
