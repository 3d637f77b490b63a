/*
 * Changes the quads of a text after they are laid out: one effect recolours them, one bends them
 * around a circle and one appends faded copies. Each does its work in Edit on the list it is
 * handed; the first two rewrite quads in place, while the last makes the list longer.
 * BoldTextEffect.SetText prepares the ranges that its Edit reads later.
 */
using System.Runtime.InteropServices;

namespace LumoGame;

/// <summary>Three colours across every character, from its upper left to its lower right.</summary>
[StandsReady]
public sealed class GuiGradientLeftLight : QuadEffect
{
    private Color top = Color.White, middle = Color.White, bottom = Color.White;

    [LayoutSetting] public Color topColor { get => top; set => Set(ref top, value); }

    [LayoutSetting] public Color middleColor { get => middle; set => Set(ref middle, value); }

    [LayoutSetting] public Color bottomColor { get => bottom; set => Set(ref bottom, value); }

    public override void Edit(QuadList quads)
    {
        // The corners go around the quad, so the middle colour lies on the diagonal from A to C,
        // between top at B and bottom at D.
        foreach (ref var quad in quads.Face) quad = quad.Colored(middle, top, middle, bottom);
    }
}

/// <summary>Bends a line of text around a circle below it.</summary>
[StandsReady]
public sealed class CircleText : QuadEffect
{
    private int bend = 100;
    private float spread = 1;

    [LayoutSetting] public int radius { get => bend; set => Set(ref bend, value); }

    /// <summary>How far apart the characters stand on the circle.</summary>
    [LayoutSetting] public float spaceCoff { get => spread; set => Set(ref spread, value); }

    public override void Edit(QuadList quads)
    {
        // Without a radius there is no circle, and the angle would be divided by zero.
        if (bend == 0) return;
        foreach (ref var quad in CollectionsMarshal.AsSpan(quads.Quads))
        {
            var center = (quad.A.Position + quad.C.Position) / 2;
            var angle = -spread * center.X / bend;
            // Turns the character about its own centre, then sets it on the arc: with radius 100
            // and spread 1, a centre at (50, 0) turns by -0.5 and lands near (47.9, -12.2). A
            // negative radius lifts the ends instead.
            var place = Matrix3x2.CreateTranslation(-center) * Matrix3x2.CreateRotation(angle)
                * Matrix3x2.CreateTranslation(-bend * MathF.Sin(angle), bend * (MathF.Cos(angle) - 1) + center.Y);
            quad = quad with { A = Move(quad.A), B = Move(quad.B), C = Move(quad.C), D = Move(quad.D) };

            Corner Move(Corner corner) => corner with { Position = Vector2.Transform(corner.Position, place) };
        }
    }
}

/// <summary>
/// Draws a text, or its parts between &lt;b&gt; and &lt;/b&gt;, several times over, which makes it stronger.
/// </summary>
[StandsReady]
public sealed class BoldTextEffect : QuadEffect
{
    private readonly List<Quad> copies = [];

    public float Alpha = 1;
    public int Strength = 1;

    /// <summary>The text with its marks; without any the whole label is strong.</summary>
    [RuntimeOnly] public string RichText { get; private set; } = "";

    private (int Start, int End)[] parts = [];

    public void SetText(string text)
    {
        RichText = text;
        var pieces = text.Split("<b>");
        var place = pieces[0].Length;
        // Ranges count characters without the marks: a plain "a", a strong "bc" and a plain "d"
        // give (1, 3). An unclosed mark gives an empty range.
        parts = [.. pieces.Skip(1).Select(piece =>
        {
            var strong = piece.IndexOf("</b>", StringComparison.Ordinal);
            var part = (place, place + Math.Max(0, strong));
            place += piece.Length - (strong < 0 ? 0 : "</b>".Length);
            return part;
        })];
        if (Get<Label>() is { } label) label.Text = text.Replace("<b>", "").Replace("</b>", "");
        // Moving only the marks leaves the label's text equal, so the effect reports the change
        // itself.
        Changed();
    }

    public override void Edit(QuadList quads)
    {
        copies.Clear();
        var face = quads.Face;
        // Strength counts the copies added to the original, so 0 adds none. Ends are cut to the
        // face, which may hold fewer quads than the text has characters.
        for (var pass = 0; pass < Strength; pass++)
            foreach (var (start, end) in RichText.Length == 0 ? [(0, face.Length)] : parts)
                for (var i = start; i < Math.Min(end, face.Length); i++) copies.Add(Fade(face[i]));
        quads.Quads.AddRange(copies);
    }

    private Quad Fade(in Quad quad) => quad.Colored(On(quad.A), On(quad.B), On(quad.C), On(quad.D));

    private Color On(Corner corner) => corner.Color.Fade(corner.Color.A * Alpha);
}
