namespace LumoGame;

/// <summary>The batches that the stores make.</summary>
public sealed class MallGoods : ITimed
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    public long? Ends => Mall.IsEnable ? Mall.Topics.Production.BatchEnds : null;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.DodOvavProductionAccelerateDialog];

    public void Turn() => Mall.Topics.Production.FinishBatches();
}

/// <summary>A store is hurried for so many films a day.</summary>
public sealed class FilmsOfTheDay : ITimed
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    public long? Ends => Mall.IsEnable ? Mall.Topics.Production.DayEnds : null;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.DodOvavProductionAccelerateDialog];

    public void Turn() => Mall.Topics.Production.BeginDay();
}
