/*
 * Plays many boards with a HastyPlayer each and prints the faults. Boards are cut into rows of at
 * most ten, once per seed. The rows run in parallel, each on a host of its own, while the boards
 * of a row follow one another on that host. A faulty board makes the exit code 1.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Tools;

internal sealed class Hasty : Command
{
    private const string MixedWord = "mixed";

    /// <summary>What a level leaves behind meets the next ones, and the same ones on every machine.</summary>
    private const int InARow = 10;

    public override string Arguments =>
        $"[{MixedWord}] [--from 1] [--to 1000] [--only 12,34] [--seed 1] [--games 1] [--threads n]";

    public override string About =>
        "plays levels, or boards of any two obstacles, with quick hands and tools, and tells what got lost";

    public override int Run(string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        var isMixed = arguments is [MixedWord, ..];
        var options = new Options(isMixed ? arguments[1..] : arguments,
            "--from", "--to", "--only", "--seed", "--games", "--threads");
        // Each game is a seed of its own: --seed 5 --games 3 plays all boards with 5, 6 and 7.
        var seeds = Enumerable.Range(options.Number("--seed", 1), options.Number("--games", 1));
        (int Seed, int[] Boards)[] rows =
            [.. from seed in seeds from boards in options.Levels(usualEnd: 1000).Chunk(InARow) select (seed, boards)];
        var threads =
            new ParallelOptions { MaxDegreeOfParallelism = options.Number("--threads", Environment.ProcessorCount) };
        var faulty = 0;
        Parallel.ForEach(Partitioner.Create(rows, EnumerablePartitionerOptions.NoBuffering), threads, row =>
        {
            using var host = new BoardHost(situation: HastyPlayer.Situation);
            foreach (var (index, board) in row.Boards.Index())
            {
                var player = new HastyPlayer(host, board, row.Seed);
                var faults = isMixed ? player.PlayMixed() : player.Play();
                if (faults.Count == 0) continue;
                // Rows on other threads may count at the same moment.
                Interlocked.Increment(ref faulty);
                // The line to repeat a fault names the boards before it too, since they shaped the
                // host: a fault on the third board of 21 to 30 gives --only 21,22,23.
                var played = string.Join(',', row.Boards[..(index + 1)]);
                Console.WriteLine($"hasty {(isMixed ? MixedWord + " " : "")}--only {played} --seed {row.Seed}: "
                    + $"{string.Join("; ", faults)}, after: {player.LastActs}");
            }
        });
        // Counts boards once per seed: 25 boards with 2 seeds make 6 rows and 50 games.
        var count = rows.Sum(row => row.Boards.Length);
        Console.WriteLine($"{count} games, {faulty} with a fault, {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
        return Math.Min(1, faulty);
    }
}
