using SkiaSharp;

namespace Tools;

/// <summary>
/// What stands on the board in the colours of the candies can be told apart, also by somebody who sees no red or green.
/// </summary>
internal sealed class ColoursCheck : CheckSection
{
    private const string Candy = "candy-", Pieces = "match3/pieces/";

    /// <summary>Lights and bits that fly about, and signs that lie on a candy.</summary>
    private static readonly string[] Trimmings = ["/Fx-", "-mark:"];

    private const int Side = 24;

    /// <summary>Two colours that are closer are one at a glance. Black and white are 100 apart.</summary>
    private const float LeastDistance = 12;

    private static readonly string[] Tones = ["blue", "green", "orange", "purple", "red", "yellow"];

    public override IEnumerable<string> Errors()
    {
        using var preview = new Preview();
        var sprites = preview.App.Sprites;
        return [.. FilesOfCandies().Concat(DyedPieces(preview.App)).SelectMany(name => Alike(sprites, name))];
    }

    /// <summary>The usual candies and those of each theme, with {0} for the colour.</summary>
    private static IEnumerable<string> FilesOfCandies() =>
        from file in DesignData.Read.Files.List("art/")
        let name = Path.ChangeExtension(file, null)
        where name.EndsWith(Candy + Tones[0])
        select name.Replace(Candy + Tones[0], Candy + "{0}");

    /// <summary>The drawings that the board asks for in every colour.</summary>
    private static IEnumerable<string> DyedPieces(App app)
    {
        foreach (var name in app.Templates.All().Where(static name => name.StartsWith(Pieces))) app.Templates.Get(name);
        var asked = app.Sprites.Asked.Select(static sprite => sprite.Name).ToHashSet();
        return from name in asked
               where name.EndsWith(":" + Tones[0]) && !Trimmings.Any(name.Contains)
               let drawing = name[..^Tones[0].Length] + "{0}"
               where Tones.All(tone => asked.Contains(string.Format(drawing, tone)))
               select drawing;
    }

    private static IEnumerable<string> Alike(SpriteShelf sprites, string name)
    {
        var colours = Tones.Select(tone => ColourOf(sprites.Get(string.Format(name, tone)))).ToList();
        return from sight in Enum.GetValues<ColourSight>()
               from first in Enumerable.Range(0, Tones.Length)
               from second in Enumerable.Range(first + 1, Tones.Length - first - 1)
               let distance = ColourSights.Distance(sight.See(colours[first]), sight.See(colours[second]))
               where distance < LeastDistance
               select $"{string.Format(name, Tones[first])}: looks like {Tones[second]} to eyes {sight}, "
                   + $"{distance:0} apart instead of {LeastDistance:0}";
    }

    /// <summary>The colour that a picture has from afar; what is white or grey on it says nothing.</summary>
    private static SKColor ColourOf(Sprite sprite)
    {
        using var bitmap = new SKBitmap(Side, Side);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Side / sprite.Size.X, Side / sprite.Size.Y);
        sprite.PaintOn(canvas);
        var (sum, weight) = (Vector3.Zero, 0f);
        foreach (var pixel in bitmap.Pixels.Where(static pixel => pixel.Alpha == byte.MaxValue))
        {
            byte[] light = [pixel.Red, pixel.Green, pixel.Blue];
            var strength = light.Max() - light.Min();
            sum += new Vector3(light[0], light[1], light[2]) * strength;
            weight += strength;
        }
        var color = sum / weight;
        return new SKColor((byte)color.X, (byte)color.Y, (byte)color.Z);
    }
}
