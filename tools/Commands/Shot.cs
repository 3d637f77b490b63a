/*
 * Draws one layout or form into a picture file through a Preview, which is given size, language
 * and situation, then shows the name and saves.
 */
using System.Globalization;

namespace Tools;

internal sealed class Shot : Command
{
    public override string Arguments =>
        "<layout, form or home> out.png [--situation LINE] [--size WxH] [--language NAME] [--data changes.xml] "
            + "[--after seconds]";

    public override string About => "draws a layout, or a form over the home scene";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var name, var picture, .. var rest])
            throw new Usage("What shall be drawn, and where to?");
        var options = new Options(rest, "--situation", "--size", "--language", "--data", "--after");
        using var preview = new Preview(
            options["--size"] ?? "750x1624", options["--language"] ?? "English", options["--situation"] ?? "");
        // The invariant culture reads 1.2 alike on machines that write a decimal comma.
        preview.Show(name, options["--data"], float.Parse(options["--after"] ?? "1.2", CultureInfo.InvariantCulture));
        preview.Save(picture);
        // Errors fail the command even though the picture has been saved.
        return preview.Errors == 0 ? 0 : 1;
    }
}
