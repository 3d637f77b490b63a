/*
 * Turns living particles into quads in the node's space. Paint buries the dead first, so age stays
 * within Life, then works out colour, size, angle and place from that age and the values fixed at
 * birth. Flight supplies place and velocity, and the velocity also turns Aligned particles.
 */
namespace Engine;

public sealed partial class Particles
{
    protected internal override float PaintedShare(Sprite sprite) =>
        Diameter.Most / MathF.Max(sprite.Size.X, sprite.Size.Y);

    /// <summary>A wave that sweeps the whole screen is gone before its blur is seen.</summary>
    public override float LargestPainting { get; set; } = 400;

    protected internal override void Paint(QuadList quads)
    {
        Bury();
        // Picture by picture, for equal neighbours are placed and drawn in one go.
        for (var picture = 0; picture < Math.Max(1, Sprites.Length); picture++)
            foreach (ref readonly var particle in particles.AsSpan(0, count))
                if (particle.Picture == picture)
                    Paint(quads, particle, Sprites.Length > 0 ? Sprites[picture] : SoftPictures.Spot);
    }

    protected internal override void PaintAhead(QuadList quads)
    {
        foreach (var sprite in Sprites)
            quads.Add(sprite, new Box(Vector2.Zero, sprite.Size), Matrix3x2.Identity, Color, Glows);
    }

    private void Paint(QuadList quads, in Particle particle, Sprite sprite)
    {
        var age = (float)(now - particle.Born);
        var share = age / particle.Life;
        var color = Color * Color.Along(ColorOverLife, share);
        if (particle.Tint < Colors.Length) color *= Colors[particle.Tint];
        if (AlphaOverLife is { } alpha) color = color.Fade(color.A * alpha.At(share));
        // The longer side gets the diameter: a 20 × 10 picture at 8 becomes 8 × 4.
        var size = sprite.Size * (particle.Diameter * (SizeOverLife?.At(share) ?? 1)
            / MathF.Max(sprite.Size.X, sprite.Size.Y));
        if (color.A <= 0 || size.X <= 0) return;
        // A negative height turns the picture over: with Flutter 1 and Tilt 0 it is edge-on after
        // .25 s and upside down after .5 s.
        if (particle.Flutter != 0) size.Y *= MathF.Cos(particle.Flutter * age * MathF.Tau + particle.Tilt);
        var (place, velocity) = Flight(particle, age);
        var angle = float.DegreesToRadians(particle.Tilt + particle.Spin * age)
            + (Aligned ? MathF.Atan2(velocity.Y, velocity.X) : 0);
        var space = angle == 0 ? Matrix3x2.Identity : Matrix3x2.CreateRotation(angle);
        space.Translation = place;
        // Goes to the world by the matrix kept at birth, then back into the node's present space,
        // which cancels its motion since.
        if (StayBehind) space *= particle.Space * Node.ToLocalMatrix;
        quads.Add(sprite, new Box(-size / 2, size), space, color, Glows);
    }

    private (Vector2 Place, Vector2 Velocity) Flight(in Particle particle, float age)
    {
        if (Drag <= 0)
            return (particle.Start + (particle.Velocity + Gravity * age / 2) * age, particle.Velocity + Gravity * age);
        // Velocity nears Gravity / Drag while the surplus decays: Drag 2 leaves about .37 of it
        // after .5 s. The place is the integral of that.
        var (final, left) = (Gravity / Drag, MathF.Exp(-Drag * age));
        var surplus = particle.Velocity - final;
        return (particle.Start + final * age + surplus * (1 - left) / Drag, final + surplus * left);
    }
}
