/*
 * Draws one layout or form into a picture file, and returns 1 if the preview counted errors, by
 * which time the picture has been saved.
 */
using System.Globalization;

namespace Tools;

internal sealed class Shot : Command
{
    public override string Arguments => "<layout or form> out.png [--size WxH] [--language NAME] [--data changes.xml] [--after seconds]";

    public override string About => "draws a layout, or a form over the home scene";

    public override int Run(string[] arguments)
    {
        // What follows the two names must be pairs of option and value, so an odd number of words
        // is refused.
        if (arguments is not [var name, var picture, .. var rest] || rest.Length % 2 != 0) throw new Usage("What shall be drawn, and where to?");
        var options = rest.Chunk(2).ToDictionary(pair => pair[0], pair => pair[1]);
        using var preview = new Preview(options.GetValueOrDefault("--size", "750x1624"), options.GetValueOrDefault("--language", "English"));
        preview.Show(name, options.GetValueOrDefault("--data"), float.Parse(options.GetValueOrDefault("--after", "1.2"), CultureInfo.InvariantCulture));
        preview.Save(picture);
        return preview.Errors == 0 ? 0 : 1;
    }
}
