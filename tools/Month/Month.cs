/*
 * Plays a number of days in one game and reports on them. Run builds the game first, since the
 * encounters, the player and the report all work on it. Each day is played, then told, then slept
 * over; telling it after the night would mix the night's events into the day's figures.
 */
using System.Diagnostics;

namespace Tools;

internal sealed class Month : Command
{
    private const string ThriftyFlag = "--thrifty", BusyFlag = "--busy";

    public override string Arguments =>
        "[--seed 1] [--days 30] [--thrifty] [--busy] [--closes Often|Daily|Never] [--folder for pictures and diary]";

    public override string About =>
        "plays a new player's first days by taps alone, and tells what she met and what went wrong";

    public override int Run(string[] arguments)
    {
        // The two flags carry no value, so they are taken out before Options reads names with
        // their values.
        string[] pairs = [.. arguments.Where(word => word is not (ThriftyFlag or BusyFlag))];
        var options = new Options(pairs, "--seed", "--days", "--closes", "--folder");
        var start = Stopwatch.GetTimestamp();
        var (seed, days) = (options.Number("--seed", 1), options.Number("--days", 30));
        var closes = Enum.Parse<Closing>(options["--closes"] ?? nameof(Closing.Often));
        using var game = new PlayedGame(seed, closes, options["--folder"]);
        var encounters = new Encounters(game);
        var player = new MonthPlayer(game, encounters, seed,
            isThrifty: arguments.Contains(ThriftyFlag), isBusy: arguments.Contains(BusyFlag));
        var report = new MonthReport(game, new Ledger(game), encounters);
        // The counter lives in the game because Complain writes the day into each fault.
        for (game.Day = 1; game.Day <= days; game.Day++)
        {
            player.PlayDay();
            report.TellDay();
            player.SleepOver();
        }
        report.TellEnd();
        Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds:0} s, {game.Frames} frames");
        // Any number of faults gives 1: with 5 of them, Math.Min(1, 5) is 1.
        return Math.Min(1, game.Faults.Count);
    }
}
