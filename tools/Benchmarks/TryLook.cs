/*
 * Measures how long a player waits for pictures after choosing a look. For each task Run starts a
 * new game, taps the looks in turn, and keeps the worst wait and the worst count of late frames in
 * results. About and Time read these, so they tell something only after Run.
 */
namespace Tools;

/// <summary>Tries the looks of an open bar, with pictures painted beside the game as in a window.</summary>
internal sealed class TryLook : Benchmark
{
    private const float Frame = 1 / 60f;
    private const int Looks = 3, FramesToChoose = 60;

    private static readonly (string Name, string Situation)[] Tasks =
    [
        ("gown", "chapter 10, tasks 4"), ("guest", "chapter 6, tasks 3"), ("face", "chapter 10, tasks 3"),
        ("sofa", "chapter 4"), ("wall", "tasks 3"),
    ];

    private readonly Dictionary<string, (double Waited, int Late)> results = [];

    public override string About => "the longest that the frame after a tap on a look waits, and (frames late): "
        + string.Join(", ", results.Select(static task => $"{task.Key} {task.Value.Waited:0} ({task.Value.Late})"));

    public override int Rounds => 1;

    public override void Run()
    {
        foreach (var (name, situation) in Tasks)
        {
            using var game = new GameHost($"{situation}, coins 9000").GoHome();
            using var painter = new MemoryPainter(game.App, live: true);
            game.Play("start-task");
            var (waited, late) = (0d, 0);
            for (var look = 1; look <= Looks; look++)
            {
                // Sixty steps of 1/60 give one second of game time before each tap.
                for (var frame = 0; frame < FramesToChoose; frame++) Draw();
                game.Play($"look {look}");
                Draw();
                // Read right after the first frame that follows the tap, so waits of later frames
                // don't count.
                waited = Math.Max(waited, painter.Waited.TotalMilliseconds);
                var frames = 0;
                // Counts the further frames until the painter is complete; it gives up at 60, so
                // 60 can also mean still incomplete.
                for (; !painter.Complete && frames < FramesToChoose; frames++) Draw();
                late = Math.Max(late, frames);
            }
            results[name] = (waited, late);

            void Draw()
            {
                game.Host.Step(Frame);
                painter.Draw().Dispose();
            }
        }
    }

    public override double Time() => results.Values.Max(static task => task.Waited);
}
