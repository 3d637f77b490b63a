/*
 * Plays a fresh game for each seed and sums up the faults of all games for the exit code.
 */
namespace Tools;

internal sealed class Newcomer : Command
{
    public override string Arguments => "[--seed 1] [--times 1] [--level 20]";

    public override string About =>
        "leads nervous new players from the first story to a level: each lesson must be answered, and only once";

    public override int Run(string[] arguments)
    {
        var options = new Options(arguments, "--seed", "--times", "--level");
        var (first, faults) = (options.Number("--seed", 1), 0);
        // Seeds count upwards: --seed 3 --times 2 plays 3 and 4.
        for (var seed = first; seed < first + options.Number("--times", 1); seed++)
        {
            using var game = new PlayedGame(seed, Closing.Often, folder: null);
            var lessons = new LessonWatch(game);
            new NervousPlayer(game, lessons, seed).PlayTo(options.Number("--level", 20));
            // Comes after play, when no lesson can follow, and before the faults are counted.
            lessons.TellMissing();
            faults += game.Faults.Count;
            Console.WriteLine($"seed {seed}: {lessons.Answered} lessons answered, {game.Kills} closings, "
                + $"{game.Faults.Count} faults");
        }
        // Five faults still give 1, and none gives 0.
        return Math.Min(1, faults);
    }
}
