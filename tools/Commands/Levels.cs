/*
 * Plays each requested level many times with the bot and compares the share of wins with the
 * level's aim. Workers with a board each take levels from a shared queue and put one record per
 * level in a bag. The records are then sorted and shown singly, in bands and as a whole. Faults in
 * games are listed last and decide the exit code.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Tools;

internal sealed class Levels : Command
{
    /// <summary>The summary has a line for so many levels.</summary>
    private const int Band = 50;

    public override string Arguments =>
        $"[--from 1] [--to 100] [--step 1] [--only 12,34] [--games 20] [--threads n] {Hand.Arguments}";

    public override string About => "lets the bot play levels on all cores and shows win rates beside the aims";

    public override int Run(string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        var options = new Options(arguments, "--from", "--to", "--step", "--only", "--games", "--threads",
            Hand.ErrorsOption, Hand.SightOption);
        var hand = Hand.Of(options);
        var faults = Show(PlayAll(options, hand), hand);
        Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds:0.00} s");
        return Math.Min(1, faults);
    }

    private static List<LevelRecord> PlayAll(Options options, Hand hand)
    {
        var (games, threads) = (options.Number("--games", 20), options.Number("--threads", Environment.ProcessorCount));
        if (games < 1 || threads < 1) throw new Usage("There is at least one game and one thread.");

        var waiting = new ConcurrentQueue<int>(options.Levels(usualEnd: 100));
        var rows = new ConcurrentBag<LevelRecord>();
        // There are no more workers than levels, as each one sets up a board. The queue lets a
        // worker with quick levels take more of them.
        Parallel.For(0, Math.Min(waiting.Count, threads), _ =>
        {
            using var board = new BoardHost();
            while (waiting.TryDequeue(out var level)) rows.Add(PlayOne(board, hand, level, games));
        });
        // The bag has no order; the tables, the bands included, rely on this one.
        return [.. rows.OrderBy(row => row.Level)];
    }

    private static LevelRecord PlayOne(BoardHost board, Hand hand, int level, int games)
    {
        // Wins pay diamonds, and a rich player gets fewer moves.
        ProxyManager.userProxy.Model.DiamondCount = 0;
        var row = new LevelRecord(level, LevelRecord.AimOf(level), board.MissingIn(level), []);
        // A level that needs something missing gets no games. Otherwise the seeds run from 1 to
        // games, so a run can be repeated.
        for (var seed = 1; seed <= games && row.Missing.Count == 0; seed++)
            row.Games.Add(hand.On(board.Start(level, seed), seed).PlayToEnd());
        return row;
    }

    private static int Show(List<LevelRecord> rows, Hand hand)
    {
        // With at least one game asked for, a row has either games or something missing, and so
        // lands in one list.
        var (played, skipped) = (rows.FindAll(row => row.Games.Count > 0), rows.FindAll(row => row.Missing.Count > 0));
        Console.WriteLine("level  aim  won         left  open in lost games");
        foreach (var row in played)
        {
            var rates = $"{row.Level,5} {row.Aim,4} {row.Rate,4:0} {row.Verdict,-6} {row.Left,5:0.0}";
            Console.WriteLine($"{rates}  {row.OpenGoals}".TrimEnd());
        }
        Console.WriteLine();
        ShowBands(played);
        // A level that lacks several things is listed only under the first.
        foreach (var kind in skipped.GroupBy(row => row.Missing[0]))
            Console.WriteLine($"Skipped, there is no {kind.Key} yet: "
                + $"{string.Join(' ', kind.Select(row => row.Level))}");
        // Gives the command that replays the game. Indexes count from 0 and seeds from 1, so the
        // third game of level 12 becomes "play 12 --seed 3", followed by the hand's text.
        var faults = (from row in played
                      from game in row.Games.Index()
                      where game.Item.Faults.Count > 0
                      let call = $"play {row.Level} --seed {game.Index + 1}{hand}"
                      select $"Fault in \"{call}\": {game.Item.Faults[0]}").ToList();
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"Games: {played.Sum(row => row.Games.Count)}, with a fault: {faults.Count}");
        return faults.Count;
    }

    /// <summary>The levels of each aim side by side.</summary>
    private static void ShowBands(List<LevelRecord> played)
    {
        int[] aims = [.. played.Select(row => row.Aim).Distinct().OrderDescending()];
        Console.WriteLine($"won, aim  {string.Concat(aims.Select(aim => $"{aim,6} %"))}");
        // Level 120 has key 119 / 50 = 2 and so belongs to "101-150".
        foreach (var band in played.GroupBy(row => (row.Level - 1) / Band))
            ShowBand($"{band.Key * Band + 1}-{(band.Key + 1) * Band}", [.. band]);
        ShowBand("all", played);

        // Averages the rates of levels, not of games. The cast to double? makes the average of no
        // levels null, which prints as blanks, where a plain double would throw.
        void ShowBand(string name, List<LevelRecord> levels) => Console.WriteLine($"{name,9} " + string.Concat(
            aims.Select(aim => $"{levels.Where(row => row.Aim == aim).Average(row => (double?)row.Rate),8:0}")));
    }
}
