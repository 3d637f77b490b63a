/*
 * Looks for the slowest first strike among the cases of the baby care table. The count and the
 * maximum start anew in each Run, so About tells of the latest one.
 */
using System.Diagnostics;

namespace Tools;

internal sealed class PackCases : Benchmark
{
    private GameHost game = null!;
    private TimeSpan slowest;
    private int blows;

    public override string About =>
        $"strikes each of the baby's cases first on each cell: {blows} packings, "
        + $"the slowest {slowest.TotalMilliseconds:0.00} ms, where a frame has 16";

    public override void Prepare() => game = new GameHost("").GoHome();

    public override void Run()
    {
        blows = 0;
        slowest = TimeSpan.Zero;
        foreach (var row in GameEntry.DataTable.Rows<DRBabyCare>().Where(row => row.Stage < BabyCareManager.MAX_STAGE))
        {
            for (var cell = 0; cell < row.Size * row.Size; cell++, blows++)
            {
                // The stage is created before the clock is read, as a tuple is evaluated from left
                // to right. A new stage for each cell makes every strike a first one; a row of
                // size 5 gives 25.
                var (stage, start) = (BabyCareStageData.Create(row), Stopwatch.GetTimestamp());
                stage.Break(cell);
                slowest = TimeSpan.FromTicks(Math.Max(slowest.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
            }
        }
    }

    public override void CleanUp() => game.Dispose();
}
