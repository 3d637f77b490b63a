/*
 * Has the bot play one game to its end, then prints the final board, the result and any faults.
 * The same seed, size and hand options set up the game each time.
 */
namespace Tools;

internal sealed class Play : Command
{
    public override string Arguments =>
        $"<level, or a board in letters> [--seed n] [--pictures folder] [--size WxH] {Hand.Arguments}";

    public override string About => "lets the bot play a level to its end, with a picture of every rest on request";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var level, .. var rest]) throw new Usage("Which level shall be played?");
        var options = new Options(rest, "--seed", "--pictures", "--size", Hand.ErrorsOption, Hand.SightOption);
        var (seed, (width, height)) = (options.Number("--seed", 1), Options.Size(options["--size"] ?? "750x1624"));
        using var board = new BoardHost();
        board.App.Screen.Fit(width, height);
        // Text that parses as a number is a level; anything else is taken as a board in letters.
        if (int.TryParse(level, out var number)) board.Start(number, seed);
        else board.Start(level, seed);
        // Errors from the start end the command before the bot makes a tap.
        if (board.Errors.Count > 0) return Tell(board.Errors);

        var outcome = Hand.Of(options).On(board, seed).PlayToEnd(taps =>
        {
            // The count of taps names the picture, so the one after 7 taps is 07.png.
            if (options["--pictures"] is { } folder) board.SavePicture(Path.Combine(folder, $"{taps:00}.png"));
        });
        Console.WriteLine(BoardText.Grid(board.Scene));
        Console.WriteLine(outcome.Won
            ? $"Won after {outcome.Taps} taps. Moves or seconds left: {outcome.Left}"
            : $"Lost after {outcome.Taps} taps. Still needed: "
                + $"{string.Join(", ", outcome.GoalsLeft.Select(goal => $"{goal.Amount} {goal.Subject}"))}");
        return Tell(outcome.Faults);
    }

    /// <summary>
    /// Turns any number of faults into an exit code: none gives 0, three give 1.
    /// </summary>
    private static int Tell(IReadOnlyList<string> faults)
    {
        foreach (var fault in faults) Console.WriteLine($"Fault: {fault}");
        return Math.Min(1, faults.Count);
    }
}
