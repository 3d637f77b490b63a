/*
 * Draws each layout of the gallery folder with one shared Preview, 1.2 seconds after it is shown,
 * and prints where the picture went. The errors are looked at only after the last layout.
 */
using Engine;

namespace Tools;

internal sealed class Gallery : Command
{
    public const string Folder = "gallery";

    public override string Arguments => "[folder for the pictures]";

    public override string About => "draws the screens that show everything the engine can do";

    public override int Run(string[] arguments)
    {
        using var preview = new Preview();
        foreach (var name in Preview.Layouts(new AssetFiles(AssetFiles.Locate()), Folder))
        {
            preview.Show(name, null, 1.2f);
            var picture = Path.Combine(arguments.FirstOrDefault("artifacts/gallery"), Path.GetFileName(name) + ".png");
            preview.Save(picture);
            Console.WriteLine(picture);
        }
        return preview.Errors == 0 ? 0 : 1;
    }
}
