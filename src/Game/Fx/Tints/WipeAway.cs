/*
 * Replaces the picture's quad with up to two parts: a border strip that fades in from left to
 * right, and the untouched rest.
 */
namespace LumoGame;

/// <summary>Takes the picture beside it away from the left edge on, with a soft border.</summary>
public sealed class WipeAway : QuadEffect
{
    private const float Softness = .2f;

    /// <summary>How much is gone, from 0 to 1.</summary>
    public float Share { get; set => Set(ref field, value); }

    public override void Edit(QuadList quads)
    {
        // At 0 the quads stay as they are.
        if (Share <= 0 || quads.Count == 0) return;
        var whole = quads.Quads[0];
        var place = new Box(whole.A.Position, whole.C.Position - whole.A.Position);
        quads.Clear();
        // The way is longer by the border's width, so that at 1 the border has left the picture
        // too. A share of .5 gives an end of .6: nothing up to .4, the border from .4 to .6, all
        // of it after that.
        var end = Share * (1 + Softness);
        Add(end - Softness, MathF.Min(end, 1));
        Add(end, 1);

        void Add(float from, float to)
        {
            from = MathF.Max(from, 0);
            if (from >= to) return;
            var part = new Box(from, 0, to - from, 1);
            quads.Add(whole.Sprite, new Box(place.Lerp(part.Min), part.Size * place.Size), part, Color.White);
            var (left, right) = (Seen(from), Seen(to));
            quads.Quads[^1] = quads.Quads[^1].Colored(left, left, right, right);
        }

        Color Seen(float at) => whole.A.Color.Fade(whole.A.Color.A * Math.Clamp((at - end) / Softness + 1, 0, 1));
    }
}
