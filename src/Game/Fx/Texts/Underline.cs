/*
 * Adds one quad without a sprite, from the A corner of the first sign to the D corner of the last.
 */
namespace LumoGame;

/// <summary>One line under the text beside it, from its first character to its last.</summary>
[StandsReady]
public sealed class Underline : QuadEffect
{
    public Color UnderlineColor = Color.Black;
    public float LineOffset = 1, LineThickness = 2;

    public override void Edit(QuadList quads)
    {
        // Quads without a sprite, such as a line that was added with null, do not count as signs.
        Quad[] signs = [.. quads.Face.ToArray().Where(static quad => quad.Sprite is not null)];
        if (signs is []) return;
        var (left, right) = (signs[0].A.Position, signs[^1].D.Position);
        // Ends at heights 10 and 14 with an offset of 1 put the top at 11; a thickness of 2 puts
        // the lower edge at 9.
        var top = (left.Y + right.Y) / 2 - LineOffset;
        var color = UnderlineColor.Fade(UnderlineColor.A * signs[^1].D.Color.A);
        quads.Add(null, Box.Around([left with { Y = top }, right with { Y = top - LineThickness }]), color);
    }
}
