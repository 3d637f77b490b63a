namespace LumoGame;

/// <summary>The treasure runs for four days, rests for a day and a half, and comes again.</summary>
public sealed class TreasureTurns : ITimed
{
    private static EndlessTreasureManager Treasure => EndlessTreasureManager.Instance;

    public long? Ends => Treasure.Data.EndTime is > 0 and var end ? end : null;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.EndlessTreasureDialog];

    public void Turn() => Treasure.GoOn();

    public void BeginDay() => Treasure.BeginFirstTurn();
}
