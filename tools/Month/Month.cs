using System.Diagnostics;

namespace Tools;

internal sealed class Month : Command
{
    private const string ThriftyFlag = "--thrifty", BusyFlag = "--busy";

    public override string Arguments => "[--seed 1] [--days 30] [--thrifty] [--busy] [--folder for pictures and diary]";

    public override string About =>
        "plays a new player's first days by taps alone, and tells what she met and what went wrong";

    public override int Run(string[] arguments)
    {
        string[] pairs = [.. arguments.Where(word => word is not (ThriftyFlag or BusyFlag))];
        var options = new Options(pairs, "--seed", "--days", "--folder");
        var start = Stopwatch.GetTimestamp();
        var (seed, days) = (options.Number("--seed", 1), options.Number("--days", 30));
        using var game = new PlayedGame(seed, options["--folder"]);
        var encounters = new Encounters(game);
        var player = new MonthPlayer(game, encounters, seed,
            isThrifty: arguments.Contains(ThriftyFlag), isBusy: arguments.Contains(BusyFlag));
        var report = new MonthReport(game, new Ledger(game), encounters);
        for (game.Day = 1; game.Day <= days; game.Day++)
        {
            player.PlayDay();
            report.TellDay();
            player.Sleep();
        }
        report.TellEnd();
        Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds:0} s, {game.Frames} frames");
        return Math.Min(1, game.Faults.Count);
    }
}
