using System.Collections.Concurrent;
using System.Diagnostics;

namespace Tools;

internal sealed class Levels : Command
{
    // Shares of first tries that should be won, in percent: a hard level is followed by a new piece, an easy level and medium ones.
    private const int FirstLevels = 10, FirstAim = 98, NewPieceAim = 93, EasyAim = 88, MediumAim = 74, HardAim = 50, SuperHardAim = 35;

    private sealed record Row(int Level, int Aim, List<Enum> Missing, List<Outcome> Games)
    {
        public double Rate => 100.0 * Games.Count(game => game.Won) / Games.Count;
    }

    public override string Arguments => "[--from 1] [--to 100] [--step 1] [--games 20] | make";

    public override string About => "lets the bot play levels on all cores and shows win rates beside the aims; \"make\" makes the levels that are recipes";

    public override int Run(string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        LevelBuild.Refresh(new AssetFiles(AssetFiles.Locate()));
        var faults = arguments is ["make"] ? 0 : Show(PlayAll(new Options(arguments, "--from", "--to", "--step", "--games")));
        Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds:0.00} s");
        return Math.Min(1, faults);
    }

    private static List<Row> PlayAll(Options options)
    {
        var games = options.Number("--games", 20);
        var waiting = new ConcurrentQueue<int>(Enumerable.Sequence(options.Number("--from", 1), options.Number("--to", 100), options.Number("--step", 1)));
        var rows = new ConcurrentBag<Row>();
        Parallel.For(0, Math.Min(waiting.Count, Environment.ProcessorCount), _ =>
        {
            using var board = new BoardHost();
            while (waiting.TryDequeue(out var level)) rows.Add(PlayOne(board, level, games));
        });
        return [.. rows.OrderBy(row => row.Level)];
    }

    private static Row PlayOne(BoardHost board, int level, int games)
    {
        var row = new Row(level, AimOf(level), board.MissingIn(level), []);
        for (var seed = 1; seed <= games && row.Missing.Count == 0; seed++) row.Games.Add(new Bot(board.Start(level, seed), seed).PlayToEnd());
        return row;
    }

    private static int AimOf(int level)
    {
        var position = LevelConfigManager.Instance.GetPosition;
        return level <= FirstLevels ? FirstAim
            : position(level) is > 0 and var hard ? (hard == 1 ? HardAim : SuperHardAim)
            : position(level - 1) > 0 ? NewPieceAim
            : position(level - 2) > 0 ? EasyAim
            : MediumAim;
    }

    private static int Show(List<Row> rows)
    {
        var (played, skipped) = (rows.FindAll(row => row.Games.Count > 0), rows.FindAll(row => row.Missing.Count > 0));
        Console.WriteLine("level   aim   won   moves left");
        foreach (var row in played)
            Console.WriteLine($"{row.Level,5} {row.Aim,5} {row.Rate,5:0} {row.Games.Where(game => game.Won).Select(game => game.MovesLeft).DefaultIfEmpty().Average(),12:0.0}");
        foreach (var aim in played.GroupBy(row => row.Aim).OrderByDescending(aim => aim.Key))
            Console.WriteLine($"Aim {aim.Key} %: {aim.Average(row => row.Rate):0} % won in {aim.Count()} levels");
        foreach (var kind in skipped.GroupBy(row => row.Missing[0]))
            Console.WriteLine($"Skipped, there is no {kind.Key} yet: {string.Join(' ', kind.Select(row => row.Level))}");
        var faults = (from row in played
                      from game in row.Games.Index()
                      where game.Item.Faults.Count > 0
                      select $"Fault in \"play {row.Level} --seed {game.Index + 1}\": {game.Item.Faults[0]}").ToList();
        faults.ForEach(Console.WriteLine);
        return faults.Count;
    }
}
