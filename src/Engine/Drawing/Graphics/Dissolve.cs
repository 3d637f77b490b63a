namespace Engine;

/// <summary>
/// Softens a cut: the screen as it was stays over everything and fades away. Nothing waits for it, and taps go
/// through.
/// </summary>
public sealed class Dissolve : Graphic
{
    private const int InFront = 48000;
    private const float Seconds = .4f, Growth = .06f;

    private Sprite? before;
    private float share;

    /// <summary>
    /// Call it before the screen changes. The first call of a frame counts; a game that nobody draws is left alone.
    /// </summary>
    public static void Begin()
    {
        if (App.Current.Painter?.TakeScreen() is not { } picture) return;
        App.Current.Pace.NoteCut();
        var root = new Node(nameof(Dissolve));
        var canvas = root.Add<Canvas>();
        canvas.Order = InFront;
        canvas.TakesTaps = false;
        var node = new Node("Before", root);
        node.Fill();
        node.Add<Dissolve>().before = new Sprite
        {
            Name = "before", Size = new Vector2(picture.Part.Width, picture.Part.Height), Ready = picture
        };
    }

    protected internal override void OnUpdate()
    {
        share = MathF.Min(1, share + Node.App.Clock.RealDelta / Seconds);
        Alpha = 1 - share * share * (3 - 2 * share);
        Node.Scale = 1 + Growth * share * share;
        if (share == 1) Node.Parent!.Destroy();
    }

    protected internal override void OnDestroyed() => before?.Ready?.Release();

    protected internal override void Paint(QuadList quads)
    {
        if (before is not null) quads.Add(before, Node.Rect, Color);
    }
}
