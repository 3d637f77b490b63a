/*
 * Brings a game into a situation, plays a script of acts, then lets the game run on and takes a
 * picture at each of the given times. The pictures end up on contact sheets, with their times as
 * captions. Errors in the game's log make the exit code 1, though the pictures are saved all the
 * same.
 */
using System.Globalization;

namespace Tools;

internal sealed class Series : Command
{
    public override string Arguments => "folder situation acts times [--size WxH]";

    public override string About =>
        "shows on sheets what follows some acts: \"level 68\" \"start, tap 187 400\" 0,.1,.25,.5 (seconds after them)";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var folder, var situation, var acts, var times, .. var rest])
            throw new Usage("A series needs a folder, a situation, acts and times.");
        var size = Options.Size(new Options(rest, "--size")["--size"] ?? "375x812");
        Directory.CreateDirectory(folder);
        using var game = new GameHost(printed: LogLevel.Error, situation: situation).Enter();
        game.App.Screen.Fit(size.Width, size.Height);
        if (!Script.Play(game.Host, acts)) throw new Usage($"\"{acts}\" can't be done.");

        var (now, pictures) = (0f, new List<SheetPicture>());
        // Times count from the end of the acts and should rise, as only the difference is run:
        // 0,.1,.25 runs 0, .1 and .15 seconds.
        foreach (var time in times.Split(',').Select(static text => float.Parse(text, CultureInfo.InvariantCulture)))
        {
            game.Host.Run(time - now);
            now = time;
            // The name holds hundredths, .1 giving 00.10, so times must differ by that much to get
            // files of their own.
            var name = time.ToString("00.00", CultureInfo.InvariantCulture);
            pictures.Add(new SheetPicture(Path.Combine(folder, $"{name}.png"), $"{name} s"));
            game.Host.SavePicture(pictures[^1].File);
        }
        ContactSheet.SaveAll(pictures, size, Path.Combine(folder, "sheet"));
        return game.App.Log.Errors == 0 ? 0 : 1;
    }
}
