/*
 * Draws the rooms of one chapter under several seeds and gathers the pictures into contact sheets.
 * Run turns the arguments into a range of seeds and calls Draw once for each; Draw enters a game
 * host of its own, saves one picture per room and returns the list. The sheets come last, from the
 * joined lists.
 */
namespace Tools;

internal sealed class Rooms : Command
{
    private const float Settled = 1;

    public override string Arguments => "<folder> <chapter> [--times N] [--seed N] [--size WxH]";

    public override string About => "draws every room as it stands in that chapter, each time in other looks";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var folder, var place, .. var rest]) throw new Usage("Which chapter, and where to?");
        var options = new Options(rest, "--times", "--seed", "--size");
        var (chapter, size) = (Options.Number(place), Options.Size(options["--size"] ?? "375x812"));
        Directory.CreateDirectory(folder);
        // Seeds count up from --seed, so --seed 3 --times 2 draws looks 3 and 4. ToArray forces
        // the lazy draws to run here, one after another.
        var pictures = Enumerable.Range(options.Number("--seed", 1), options.Number("--times", 4))
            .SelectMany(taste => Draw(folder, chapter, taste, size)).ToArray();
        ContactSheet.SaveAll(pictures, size, Path.Combine(folder, "sheet-rooms"));
        Console.WriteLine($"{pictures.Length} rooms; the sheets are in {folder}");
        return 0;
    }

    private static List<SheetPicture> Draw(string folder, int chapter, int taste, (int Width, int Height) size)
    {
        using var game = new GameHost($"mixed-looks {taste}, chapter {chapter}").Enter();
        game.App.Screen.Fit(size.Width, size.Height);
        List<SheetPicture> pictures = [];
        foreach (var room in GameEntry.DataTable.Rows<DRCharacters>().Where(row => row.PrefabPath.StartsWith("Rooms/")))
        {
            // The interface root is active while the room spawns and settles, then goes inactive
            // for one further step before the picture is saved.
            GameEntry.UI.InstanceRoot.Active = true;
            DressUpHelper.SpawnCharacter(room.Id);
            game.Host.Run(Settled);
            GameEntry.UI.InstanceRoot.Active = false;
            game.Host.Step();
            // The seed in the name keeps one look's file from overwriting another's.
            var name = $"{room.CharacDirSysIcon} {taste}";
            pictures.Add(new SheetPicture(Path.Combine(folder, $"{name.Replace(' ', '-')}.png"), name));
            game.Host.SavePicture(pictures[^1].File);
        }
        return pictures;
    }
}
