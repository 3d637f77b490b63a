namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const int PlaneMiddleColumn = 5;
    private const float PlaneSettleTime = .5f;

    /// <summary>The plane's targets in the order it passes them; true when most lie on the left.</summary>
    public bool BomberPlane(out List<Cell> targets)
    {
        var found = GetFinalPositions(FindBestFlyingDstList(floorEffect: false), GetNormalCandyList());
        var left = found.Count(static cell => cell.x < PlaneMiddleColumn) > 1;
        targets = [.. found.OrderBy(cell => left ? -cell.x : cell.x)];
        return left;
    }

    /// <summary>Waits until the plane's work has settled; then the level is won, or goes on with the action.</summary>
    public IEnumerable<Wait> WaitForAddStepAndBooster(Action? action)
    {
        while (!CanCheckEnd()) yield return Wait.Frame;
        yield return Wait.Seconds(PlaneSettleTime);
        if (AllGoalsComplete) GoalsCompleteDone();
        else action?.Invoke();
        SetFlag(Flag.BomberPlane, false);
    }
}
