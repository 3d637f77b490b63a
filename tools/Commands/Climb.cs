/*
 * Lets several climbers play from level to level, repeating a lost level, and sums up how many
 * tries that takes. Each climber has its own board, whose streak of wins carries over between
 * levels. All tries end in one bag, from which the tables are made once every climber is done.
 */
using System.Collections.Concurrent;

namespace Tools;

/// <summary>Unlike "levels", it counts what a run of wins gives and takes: special pieces, and fewer moves.</summary>
internal sealed class Climb : Command
{
    private const int MostTries = 15, MostWins = 5, Hardest = 10;

    private sealed record Try(int Level, int Number, int WinsBefore, bool Won);

    public override string Arguments =>
        $"[--from 1] [--to 100] [--games 8] [--threads n] [--band 50] {Hand.Arguments}";

    public override string About => "lets bots climb from level to level, and shows how many tries they need";

    public override int Run(string[] arguments)
    {
        var options = new Options(arguments, "--from", "--to", "--games", "--threads", "--band", Hand.ErrorsOption,
            Hand.SightOption);
        var (from, to) = (options.Number("--from", 1), options.Number("--to", 100));
        var (games, threads) = (options.Number("--games", 8), options.Number("--threads", Environment.ProcessorCount));
        var band = options.Number("--band", 50);
        // The smallest of the four must be at least 1, so one comparison covers them all.
        if (to < from || new[] { from, games, threads, band }.Min() < 1)
            throw new Usage("All numbers count from 1, and --to is not below --from.");

        var hand = Hand.Of(options);
        var tries = new ConcurrentBag<Try>();
        Parallel.For(0, games, new ParallelOptions { MaxDegreeOfParallelism = threads }, climber =>
        {
            // The tries are produced while this loop asks for them, and the climber's board is
            // disposed when it ends. The bag keeps no order, so the tables sort for themselves.
            foreach (var one in ClimbOnce(hand, climber, from, to)) tries.Add(one);
        });
        Show([.. tries], band, games);
        return 0;
    }

    private static IEnumerable<Try> ClimbOnce(Hand hand, int climber, int from, int to)
    {
        using var board = new BoardHost();
        for (var level = from; level <= to; level++)
        {
            var won = false;
            // After 15 lost tries the climber goes on to the next level all the same.
            for (var number = 1; number <= MostTries && !won; number++)
            {
                // Wins pay diamonds, and a rich player gets fewer moves.
                ProxyManager.userProxy.Model.DiamondCount = 0;
                // No two tries share a seed, as level stays below to + 1 and number below
                // MostTries + 1. With --to 100, climber 0 on try 2 of level 3 gets (0 * 101 + 3) *
                // 16 + 2 = 50, and climber 1 gets 1666.
                var seed = (climber * (to + 1) + level) * (MostTries + 1) + number;
                board.Start(level, seed).Rest();
                board.Scene.CheeckAndShowExtra();
                won = hand.On(board, seed).PlayToEnd().Won;
                // Must come before the streak changes, as the record holds the wins before this
                // try.
                yield return new Try(level, number, board.Streak, won);
                board.Streak = won ? board.Streak + 1 : 0;
            }
        }
    }

    private static void Show(List<Try> tries, int band, int games)
    {
        Console.WriteLine("   levels  first tries won  tries a level");
        // With a band of 50, level 50 falls in group 0 and level 51 in group 1.
        foreach (var some in tries.GroupBy(one => (one.Level - 1) / band).OrderBy(some => some.Key))
        {
            var first = some.Where(one => one.Number == 1).ToList();
            // Each level climbed has exactly one first try, so 12 tries with 8 first ones are 1.5
            // a level.
            Console.WriteLine($"{$"{some.Min(one => one.Level)}-{some.Max(one => one.Level)}",9} {Won(first),14:0} % "
                + $"{(double)some.Count() / first.Count,13:0.0}");
        }
        Console.WriteLine();
        foreach (var some in tries.GroupBy(one => Math.Min(one.WinsBefore, MostWins)).OrderBy(some => some.Key))
            Console.WriteLine($"After {some.Key}{(some.Key == MostWins ? " and more" : "")} wins: {Won(some):0} % won");
        Console.WriteLine("Most tries: " + string.Join(", ", tries.CountBy(one => one.Level)
            .OrderByDescending(level => level.Value).Take(Hardest)
            .Select(level => $"{(double)level.Value / games:0.0} in {level.Key}")));
    }

    private static double Won(IEnumerable<Try> tries) => 100 * tries.Average(one => one.Won ? 1.0 : 0);
}
