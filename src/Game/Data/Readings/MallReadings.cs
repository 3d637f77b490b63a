namespace LumoGame;

/// <summary>What the mall asks of its tables.</summary>
public static class MallReadings
{
    public static IEnumerable<DRDodOvavFloor> FromBelow(this DataTable<DRDodOvavFloor> rows) =>
        rows.OrderBy(static row => row.FloorLevel).ThenBy(static row => row.Id);

    /// <summary>
    /// The floor that opens when the one of that level is finished. None while the table holds it back: no floor is
    /// left out.
    /// </summary>
    public static DRDodOvavFloor? After(this DataTable<DRDodOvavFloor> rows, int finishedLevel) =>
        rows.FromBelow().FirstOrDefault(row => row.FloorLevel > finishedLevel) is { } next
            && next.UnlockFloor <= finishedLevel ? next : null;

    /// <summary>What the keeper of that floor says; the lines are counted from 1. Empty for none.</summary>
    public static string GetShopkeeperDialogue(this DRDodOvavFloor floor, int line) =>
        floor.BubbleText.ElementAtOrDefault(line - 1) is > 0 and var text ? $"{text}".ToLocalizedString() : "";

    public static DRDodOvavProsperity? Reached(this DataTable<DRDodOvavProsperity> rows, int finishedFloors) =>
        rows.OrderBy(static row => row.Level).TakeWhile(row => row.UnlockFloorNum <= finishedFloors).LastOrDefault();

    public static DRDodOvavOrderAmountRule? RuleFor(this DataTable<DRDodOvavOrderAmountRule> rows, int stock) =>
        rows.OrderBy(static row => row.MinOwned)
            .FirstOrDefault(row => row.MinOwned <= Math.Max(0, stock) && (row.MaxOwned < 0 || stock <= row.MaxOwned));
}
