/*
 * Covers the node's whole rectangle with the sprite, tinted by Color.
 */
namespace Engine;

public sealed partial class Image
{
    protected internal override void Paint(QuadList quads) => quads.Add(sprite, Node.Rect, Color);
}
