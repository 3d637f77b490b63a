/*
 * Compares the first and second use of each special piece in one running game, to show what is
 * paid just once. Run rests at home, plays a plain board as a warm-up, and then plays each
 * combination twice. Play taps a cell, follows the frames after it, and reports the costliest one
 * with the longest wait of the painter. The order matters: whatever an earlier combination has
 * loaded or compiled is no longer new to a later one.
 */
namespace Tools;

/// <summary>
/// Sets off special pieces, alone and in pairs, twice each, and tells how much work went into the worst frame of
/// either time.
/// </summary>
internal static class FirstCombos
{
    private const int Frames = 180, HomeFrames = 1800;

    private static readonly (string Name, string Board)[] Combos =
    [
        ("row", "rbgybrg/gyb-ybg/ybrgybr/bgrybrg"),
        ("wrapped", "rbgybrg/gyb@ybg/ybrgybr/bgrybrg"),
        ("colour bomb", "rbgybrg/gyb*ybg/ybrgybr/bgrybrg"),
        ("flyer", "rbgybrg/gyb^ybg/ybrgybr/bgrybrg"),
        ("row + column", "rbgybrg/gyb-|bg/ybrgybr/bgrybrg"),
        ("row + wrapped", "rbgybrg/gyb-@bg/ybrgybr/bgrybrg"),
        ("wrapped + wrapped", "rbgybrg/gyb@@bg/ybrgybr/bgrybrg"),
        ("colour bomb + row", "rbgybrg/gyb*-bg/ybrgybr/bgrybrg"),
        ("colour bomb + wrapped", "rbgybrg/gyb*@bg/ybrgybr/bgrybrg"),
        ("colour bomb + colour bomb", "rbgybrg/gyb**bg/ybrgybr/bgrybrg"),
        ("flyer + row", "rbgybrg/gyb^-bg/ybrgybr/bgrybrg"),
        ("flyer + flyer", "rbgybrg/gyb^^bg/ybrgybr/bgrybrg"),
    ];

    public static int Run()
    {
        MemoryPainter painter = null!;
        // The callback sets the painter while the board host launches, so it must have run before
        // the next line uses the painter.
        using var board = new BoardHost(launched: host => painter = new MemoryPainter(host.App, live: true));
        RestAtHome(board, painter);
        Play(board.Start("rrbgybrg/gybrybgr"), painter, (0, 0));
        foreach (var (name, rows) in Combos)
        {
            // The tuple is evaluated from left to right, so the first value really is the first
            // play. The tap at (3, 1) meets the special piece: in gyb-ybg, the second row, the
            // sign at index 3 is the minus.
            var (first, second) = (Play(board.Start(rows), painter, (3, 1)), Play(board.Start(rows), painter, (3, 1)));
            Console.WriteLine($"{name,-26} first {first}, then {second}");
        }
        return 0;
    }

    /// <summary>In real time, as the painters need it.</summary>
    private static void RestAtHome(BoardHost board, MemoryPainter painter)
    {
        for (var frame = 0; frame < HomeFrames; frame++)
        {
            board.Host.Step();
            if (frame % 30 == 0) painter.Draw().Dispose();
            Thread.Sleep(16);
        }
    }

    private static string Play(BoardHost board, MemoryPainter painter, (int X, int Y) cell)
    {
        var (work, wait, at) = (0d, 0d, 0);
        board.Host.Run(1);
        for (var frame = 0; frame < Frames; frame++)
        {
            var start = ProcessorTime.OfThread();
            // The tap takes the place of the step in frame 0, so its own work is measured as well.
            // Drawing comes after the clock is read and doesn't count as work.
            if (frame == 0) board.Tap(cell.X, cell.Y);
            else board.Host.Step();
            var spent = (ProcessorTime.OfThread() - start).TotalMilliseconds;
            if (spent > work)
            {
                work = spent;
                at = frame;
            }
            if (frame % 2 > 0) continue;
            painter.Draw().Dispose();
            wait = Math.Max(wait, painter.Waited.TotalMilliseconds);
        }
        return $"{work,5:0.0} ms in frame {at,3}, waiting {wait,5:0.0} ms";
    }
}
