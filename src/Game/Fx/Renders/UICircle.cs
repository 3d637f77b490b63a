/*
 * Draws its sprite as a fan of thin slices around the pivot, so more segments give a rounder edge.
 * Changing their number asks for a new painting.
 */
namespace LumoGame;

/// <summary>An image cut to a disc around its pivot.</summary>
[StandsReady]
public sealed class UICircle : Image
{
    [LayoutSetting]
    public int segments
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = 36;

    protected override bool OnPixels => false;

    protected override void Paint(QuadList quads)
    {
        if (Node.Width <= 0 || Node.Height <= 0) return;
        Corner At(Vector2 place) => new(place, place / Node.Size + new Vector2(.5f), Color);
        Corner Rim(int step) =>
            At(new Vector2(float.CosPi(2f * step / segments), float.SinPi(2f * step / segments)) * Node.Rect.X);
        // Two corners meet in the centre, which makes each quad a triangle. The last slice ends at
        // a full turn, where the first began.
        for (var i = 0; i < segments; i++)
            quads.Quads.Add(new Quad(Rim(i), Rim(i + 1), At(default), At(default), Sprite));
    }
}
