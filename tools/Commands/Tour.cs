/*
 * Plays the scripts of the listed screens one after another in a single game, so that anything one
 * screen leaves behind can show up in the next. Errors are caught from the log and counted as
 * faults.
 */
namespace Tools;

internal sealed class Tour : Command
{
    public override string Arguments => "[part of a name]";

    public override string About =>
        $"goes to the screens of {ListedScreen.Folder} in one game, each as another player: "
        + "nothing of the last may stay";

    public override int Run(string[] arguments)
    {
        var part = arguments.FirstOrDefault("");
        var screens = ListedScreen.ReadAll(new AssetFiles(AssetFiles.Locate())).FindAll(screen =>
            screen.FitsSameWindow && screen.Title.Contains(part, StringComparison.OrdinalIgnoreCase));
        var (place, faults) = ("start", 0);
        using var game = new GameHost(printed: LogLevel.Off);
        // Listening begins before the game is entered, so errors on the way in count as well,
        // under "start". Later ones carry the title of the screen being played.
        game.App.Log.Written += line =>
        {
            if (line.Level != LogLevel.Error) return;
            Console.WriteLine($"{place}: {line.Text}");
            faults++;
        };
        game.Enter();
        foreach (var screen in screens)
        {
            place = screen.Title;
            Script.Play(game.Host, screen.InSameWindow);
        }
        Console.WriteLine($"{screens.Count} screens, {faults} faults");
        return Math.Min(1, faults);
    }
}
