namespace Tools;

/// <summary>How well a bot plays, in percent: as casual players do, unless a command is told otherwise.</summary>
internal sealed record Hand(int Errors, int Sight)
{
    public const string Arguments = "[--errors 30] [--sight 40]", ErrorsOption = "--errors", SightOption = "--sight";

    private static readonly Hand Casual = new(Errors: 30, Sight: 40);

    public static Hand Of(Options options) =>
        new(options.Number(ErrorsOption, Casual.Errors), options.Number(SightOption, Casual.Sight));

    public Bot On(BoardHost board, int seed) => new(board, seed) { ErrorRate = Errors / 100.0, Sight = Sight / 100.0 };

    /// <summary>The options that repeat it.</summary>
    public override string ToString() => this == Casual ? "" : $" {ErrorsOption} {Errors} {SightOption} {Sight}";
}
