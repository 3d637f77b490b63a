using Engine;

namespace Tools;

internal sealed class Gallery : Command
{
    private const string Folder = "gallery";

    public override string Arguments => "[folder for the pictures]";

    public override string About => "draws the screens that show everything the engine can do";

    public override int Run(string[] arguments)
    {
        var errors = 0;
        foreach (var name in Preview.Layouts(new AssetFiles(AssetFiles.Locate()), Folder))
        {
            using var preview = new Preview();
            preview.Show(name, null, 1);
            var picture = Path.Combine(arguments.FirstOrDefault("artifacts/gallery"), Path.GetFileName(name) + ".png");
            preview.Save(picture);
            Console.WriteLine(picture);
            errors += preview.Errors;
        }
        return errors == 0 ? 0 : 1;
    }
}
