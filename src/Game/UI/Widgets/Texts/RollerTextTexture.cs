namespace LumoGame;

/// <summary>
/// Lets a text that is longer than its rectangle run through it without end; a mask above hides what sticks out.
/// </summary>
[StandsReady]
public sealed class RollerTextTexture : QuadEffect
{
    /// <summary>Between the end of the text and its next beginning.</summary>
    private const float Gap = 30;

    /// <summary>Canvas units a second, to the right.</summary>
    public float speed = -40;

    private readonly List<Quad> next = [];
    private float way;

    private float Round => Get<Label>()!.Layout.Size.X + Gap;

    protected override void OnUpdate()
    {
        var isTooLong = Round - Gap > Node.Width;
        Set(ref way, isTooLong ? (way + speed * Node.App.Clock.Delta) % Round : 0);
    }

    public override void Edit(QuadList quads)
    {
        if (way == 0) return;
        next.Clear();
        foreach (ref var quad in quads.Face)
        {
            quad = quad.Moved(new Vector2(way, 0));
            next.Add(quad.Moved(new Vector2(-MathF.Sign(way) * Round, 0)));
        }
        quads.Quads.AddRange(next);
    }
}
