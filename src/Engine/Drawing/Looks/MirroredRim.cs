namespace Engine;

/// <summary>
/// Continues the picture beside it beyond its four edges by its own mirror image, for a view that reaches past them.
/// </summary>
public sealed class MirroredRim : QuadEffect
{
    /// <summary>How far it goes on, in the node's units.</summary>
    public float RimWidth { get; set => Set(ref field, value); } = 130;

    /// <summary>
    /// The share by which it reaches under the picture, so that no seam shows; 0 for one that is not opaque.
    /// </summary>
    public float Overlap { get; set => Set(ref field, value); } = .003f;

    public override void Edit(QuadList quads)
    {
        if (quads.Face is not [var whole]) return;
        var box = new Box(whole.A.Position, whole.C.Position - whole.A.Position);
        var share = Vector2.Min(new Vector2(RimWidth) / box.Size, Vector2.One);
        List<Quad> rim = [];
        foreach (var (x, fromX) in Strips(share.X))
            foreach (var (y, fromY) in Strips(share.Y))
            {
                if (x == fromX && y == fromY) continue;
                Corner At(int i, int j) =>
                    new(box.Lerp(new Vector2(x[i], y[j])), new Vector2(fromX[i], fromY[j]), whole.A.Color);
                rim.Add(whole with { A = At(0, 0), B = At(0, 1), C = At(1, 1), D = At(1, 0) });
            }
        quads.PutHindmost(rim);
    }

    /// <summary>Along one axis, in shares of the picture: where a strip lies, and what it shows.</summary>
    private (Vector2 Place, Vector2 Source)[] Strips(float share) =>
    [
        (new(Overlap, -share), new(Overlap, share)),
        (new(0, 1), new(0, 1)),
        (new(1 + share, 1 - Overlap), new(1 - share, 1 - Overlap)),
    ];
}
