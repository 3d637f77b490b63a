using System.Collections.Concurrent;
using System.Diagnostics;

namespace Tools;

internal sealed class Levels : Command
{
    public override string Arguments => "[--from 1] [--to 100] [--step 1] [--only 12,34] [--games 20] [--threads n]";

    public override string About => "lets the bot play levels on all cores and shows win rates beside the aims";

    public override int Run(string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        var faults =
            Show(PlayAll(new Options(arguments, "--from", "--to", "--step", "--only", "--games", "--threads")));
        Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds:0.00} s");
        return Math.Min(1, faults);
    }

    private static List<LevelRecord> PlayAll(Options options)
    {
        var (games, threads) = (options.Number("--games", 20), options.Number("--threads", Environment.ProcessorCount));
        if (games < 1 || threads < 1) throw new Usage("There is at least one game and one thread.");

        var waiting = new ConcurrentQueue<int>(options.Levels(usualEnd: 100));
        var rows = new ConcurrentBag<LevelRecord>();
        Parallel.For(0, Math.Min(waiting.Count, threads), _ =>
        {
            using var board = new BoardHost();
            while (waiting.TryDequeue(out var level)) rows.Add(PlayOne(board, level, games));
        });
        return [.. rows.OrderBy(row => row.Level)];
    }

    private static LevelRecord PlayOne(BoardHost board, int level, int games)
    {
        // Wins pay diamonds, and a rich player gets fewer moves.
        ProxyManager.userProxy.Model.DiamondCount = 0;
        var row = new LevelRecord(level, LevelRecord.AimOf(level), board.MissingIn(level), []);
        for (var seed = 1; seed <= games && row.Missing.Count == 0; seed++)
            row.Games.Add(new Bot(board.Start(level, seed), seed).PlayToEnd());
        return row;
    }

    private static int Show(List<LevelRecord> rows)
    {
        var (played, skipped) = (rows.FindAll(row => row.Games.Count > 0), rows.FindAll(row => row.Missing.Count > 0));
        Console.WriteLine("level  aim  won         left  open in lost games");
        foreach (var row in played)
        {
            var rates = $"{row.Level,5} {row.Aim,4} {row.Rate,4:0} {row.Verdict,-6} {row.Left,5:0.0}";
            Console.WriteLine($"{rates}  {row.OpenGoals}".TrimEnd());
        }
        Console.WriteLine();
        foreach (var aim in played.GroupBy(row => row.Aim).OrderByDescending(aim => aim.Key))
        {
            var levels = aim.Count() == 1 ? "1 level" : $"{aim.Count()} levels";
            Console.WriteLine($"Aim {aim.Key} %: {aim.Average(row => row.Rate):0} % won in {levels}");
        }
        foreach (var kind in skipped.GroupBy(row => row.Missing[0]))
            Console.WriteLine($"Skipped, there is no {kind.Key} yet: "
                + $"{string.Join(' ', kind.Select(row => row.Level))}");
        var faults = (from row in played
                      from game in row.Games.Index()
                      where game.Item.Faults.Count > 0
                      select $"Fault in \"play {row.Level} --seed {game.Index + 1}\": {game.Item.Faults[0]}").ToList();
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"Games: {played.Sum(row => row.Games.Count)}, with a fault: {faults.Count}");
        return faults.Count;
    }
}
