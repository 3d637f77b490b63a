using SkiaSharp;

namespace Engine;

/// <summary>Lays a soft light in the shape of the graphic beside it behind that.</summary>
public sealed class Halo : QuadEffect
{
    private readonly List<Quad> behind = [];

    public Color GlowColor { get; set => Set(ref field, value); } = Color.White;

    /// <summary>
    /// How far it reaches, in units of the picture. Each size is painted anew: to pulse, fade the colour.
    /// </summary>
    public float GlowSize { get; set => Set(ref field, value); } = 12;

    /// <summary>At 1 it is fully there along the picture's edge.</summary>
    public float GlowStrength { get; set => Set(ref field, value); } = 1;

    /// <summary>The white light around a picture; it is larger by its reach on every side.</summary>
    public static Sprite Around(Sprite sprite, float reach, float strength)
    {
        reach = MathF.Max(1, MathF.Round(reach));
        strength = MathF.Round(strength, 1);
        var size = sprite.Size + new Vector2(2 * reach);
        return Sprite.Painted($"glow {reach} {strength} {sprite.Content}", size, canvas =>
        {
            using var blur = SKImageFilter.CreateBlur(reach / 2.5f, reach / 2.5f);
            using var white = SKColorFilter.CreateColorMatrix(
                [0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 2 * strength, 0]);
            using var filter = SKImageFilter.CreateColorFilter(white, blur);
            using var paint = new SKPaint { ImageFilter = filter };
            canvas.SaveLayer(paint);
            canvas.Translate(reach, reach);
            sprite.PaintOn(canvas);
            canvas.Restore();
        });
    }

    public override void Edit(QuadList quads)
    {
        behind.Clear();
        var face = quads.Face;
        for (int start = 0, end; start < face.Length; start = end)
        {
            end = QuadList.RunEnd(face, start);
            if (face[start].Sprite is not { Ready: null } sprite) continue;
            if (face[start].C.Picture - face[start].A.Picture != Vector2.One) Add(sprite, Joined(face[start..end]));
            else foreach (var quad in face[start..end]) Add(sprite, quad);
        }
        quads.PutHindmost(behind);
    }

    /// <summary>One quad in place of the parts that a stretched picture is cut into.</summary>
    private static Quad Joined(ReadOnlySpan<Quad> parts)
    {
        var box = new Box(parts[0].A.Position, Vector2.Zero);
        foreach (var part in parts) box = box.Union(Box.Around([part.A.Position, part.C.Position]));
        var whole = new QuadList();
        whole.Add(parts[0].Sprite, box, parts[0].A.Color);
        return whole.Quads[0];
    }

    private void Add(Sprite sprite, Quad quad)
    {
        var light = Around(sprite, GlowSize, GlowStrength);
        var more = (light.Size / sprite.Size - Vector2.One) / 2;
        var (side, up) = ((quad.D.Position - quad.A.Position) * more.X, (quad.B.Position - quad.A.Position) * more.Y);
        Corner Out(Corner corner, Vector2 by) =>
            new(corner.Position + by, corner.Picture, GlowColor.Fade(GlowColor.A * corner.Color.A));
        behind.Add(new Quad(
            Out(quad.A, -side - up), Out(quad.B, up - side), Out(quad.C, side + up), Out(quad.D, side - up), light));
    }
}
