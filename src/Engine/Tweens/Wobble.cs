/*
 * Builds functions from a share of time to an offset. Random draws its points once, when called,
 * and then only blends between them; Punch is a fading sine.
 */
namespace Engine;

/// <summary>Offsets of things that tremble or swing back.</summary>
internal static class Wobble
{
    /// <summary>Steps between random directions; each is nearly opposite to the last one.</summary>
    public static Func<float, Vector2> Random(float seconds, Vector2 strength, int vibrato, float randomness,
        bool fadeOut)
    {
        var looks = App.Current.Looks;
        var count = Math.Max(2, (int)(vibrato * seconds));
        // The first and last points stay zero, so the motion starts and ends at rest.
        var points = new Vector2[count + 1];
        var angle = looks.Range(0f, 360f);
        for (var i = 1; i < count; i++)
        {
            angle += 180 + looks.Range(-randomness, randomness);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            // With count 5 the reach falls from .8 at i = 1 to .2 at i = 4.
            var reach = fadeOut ? 1 - (float)i / count : 1;
            points[i] = (strength.Y == 0 ? new Vector2((i & 1) * 2 - 1, 0) : new Vector2(cos, sin)) * strength * reach;
        }
        return t =>
        {
            var place = Math.Clamp(t, 0, 1) * count;
            // At t = 1 this keeps i + 1 inside the array.
            var i = Math.Min((int)place, count - 1);
            return Vector2.Lerp(points[i], points[i + 1], Ease.OutQuad.At(place - i));
        };
    }

    public static Func<float, float> Punch(float seconds, int vibrato, float elasticity)
    {
        var swings = Math.Max(1, (int)(vibrato * seconds));
        return t =>
        {
            if (t >= 1) return 0;
            var swing = MathF.Sin(t * (swings + 1) * MathF.PI) * (1 - t);
            // Elasticity scales only the backward swings; 0 removes them.
            return swing < 0 ? swing * elasticity : swing;
        };
    }
}
