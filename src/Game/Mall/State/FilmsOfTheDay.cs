namespace LumoGame;

/// <summary>A store is hurried for so many films a day.</summary>
public sealed class FilmsOfTheDay : ITimed
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    public long? Ends => Mall.IsEnable ? Mall.Topics.Production.DayEnds : null;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.DodOvavProductionAccelerateDialog];

    public void Turn() => Mall.Topics.Production.BeginDay();
}
