namespace Engine;

// In a film a figure has no time of its own.
public sealed partial class Figure
{
    private Dictionary<Sprite, float>? largest;

    /// <summary>Shows <see cref="Plays"/> as they are after so many seconds, and stands still.</summary>
    internal void Hold(float seconds)
    {
        Speed = 0;
        for (var i = 0; i < Plays.Length; i++)
        {
            if (Current(i) is null && !Play(Plays[i], track: i)) continue;
            var length = tracks[i].Animation!.Duration;
            tracks[i].Time = tracks[i].Loops && length > 0 ? seconds % length : MathF.Min(seconds, length);
        }
        PoseChanged();
    }

    /// <summary>Has each picture painted once, as large as it gets in so many seconds, however it grows.</summary>
    internal void Rehearse(float seconds)
    {
        const float Step = .1f;
        var quads = new QuadList();
        largest = [];
        for (var time = 0f; time < seconds + Step; time += Step)
        {
            Hold(time);
            quads.Clear();
            PaintSlots(quads);
            foreach (var quad in quads.Quads)
            {
                var size = new Vector2((quad.D.Position - quad.A.Position).Length(),
                    (quad.B.Position - quad.A.Position).Length());
                var share = size / quad.Sprite!.Size;
                largest[quad.Sprite] = MathF.Max(largest.GetValueOrDefault(quad.Sprite), MathF.Max(share.X, share.Y));
            }
        }
    }

    protected internal override float PaintedShare(Sprite sprite) => largest?.GetValueOrDefault(sprite) ?? 0;

    protected internal override void PaintAhead(QuadList quads)
    {
        if (largest is null) Paint(quads);
        else foreach (var sprite in largest.Keys) quads.Add(sprite, new Box(Vector2.Zero, sprite.Size), Color);
    }
}
