using System.Collections.Concurrent;
using System.Diagnostics;

namespace Tools;

internal sealed class Hasty : Command
{
    private const string MixedWord = "mixed";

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
        var boards = options.Levels(usualEnd: 1000);
        var seeds = Enumerable.Range(options.Number("--seed", 1), options.Number("--games", 1));
        var games = new ConcurrentQueue<(int Board, int Seed)>(
            boards.SelectMany(_ => seeds, static (board, seed) => (board, seed)));
        var (count, faulty) = (games.Count, 0);
        Parallel.For(0, Math.Min(count, options.Number("--threads", Environment.ProcessorCount)), _ =>
        {
            using var host = new BoardHost(situation: HastyPlayer.Situation);
            while (games.TryDequeue(out var game))
            {
                var player = new HastyPlayer(host, game.Board, game.Seed);
                var faults = isMixed ? player.PlayMixed() : player.Play();
                if (faults.Count == 0) continue;
                Interlocked.Increment(ref faulty);
                Console.WriteLine($"hasty {(isMixed ? MixedWord + " " : "")}--only {game.Board} --seed {game.Seed}: "
                    + $"{string.Join("; ", faults)}, after: {player.LastActs}");
            }
        });
        Console.WriteLine($"{count} games, {faulty} with a fault, {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
        return Math.Min(1, faulty);
    }
}
