/*
 * Picks the cells that fly pieces and plane bombs head for. A search has Score rate the board,
 * narrows the cells to those where its kind of explosion meets the most goals, and draws at random
 * among equals. The choice is booked in flyingDstIndexDict, which the next scoring reads, so a
 * cell with enough pieces on their way drops out. Cell.None, or an empty list, means that no cell
 * was good enough.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>
    /// PlaneBombs also caps the list in GetFinalPositions. With a distance of 2, (3,3) and (5,5)
    /// are too close, (3,3) and (6,3) are not.
    /// </summary>
    private const int DiamondReach = 2, PlaneBombs = 3, PlaneBombDistance = 2;

    /// <summary>Every search books what it finds, so that pieces in the air together spread over the targets.</summary>
    public Cell FindBestFlyingDst(bool floorEffect) =>
        FilterBestPriorityPos(Score(FlyMovement.MovementType.SingleFly, floorEffect), AllCells);

    /// <summary>The goal cell with the most goal cells around it; any piece when the board shows no goal.</summary>
    public Cell FindBestFlyingDstForWrapped(bool floorEffect)
    {
        var priorities = Score(FlyMovement.MovementType.WithWrapped, floorEffect);
        var centres = AllCells.Where(index => priorities[index] >= FlyDstPriority.CurtainTargetCandy).ToList();
        if (centres.Count == 0) return FilterBestPriorityPos(priorities, AllCells);
        // Best keeps all centres that tie; among them a cell that an open goal counts (15) beats
        // one that only helps (10).
        return FilterBestPriorityPos(priorities,
            Best(centres, centre => CountGoals(priorities, Diamond(GetXYByIndex(centre)))));

        IEnumerable<int> Diamond(Cell centre) =>
            AllCells.Where(index => GetXYByIndex(index).StepsTo(centre) <= DiamondReach);
    }

    /// <summary>
    /// Grouped by y, since the load will clear a row; the vertical search groups by x.
    /// </summary>
    public Cell FindBestFlyingDstForHorizontalStriped(bool floorEffect) =>
        FindBestLine(Score(FlyMovement.MovementType.WithHorizontalStriped, floorEffect),
            index => GetXYByIndex(index).y);

    public Cell FindBestFlyingDstForVerticalStriped(bool floorEffect) =>
        FindBestLine(Score(FlyMovement.MovementType.WithVerticalStriped, floorEffect), index => GetXYByIndex(index).x);

    /// <summary>Up to three of the best cells, far apart where that can be.</summary>
    public List<Cell> FindBestFlyingDstList(bool floorEffect)
    {
        // Scored once, so the bookings below don't change this list. It holds only the top
        // priority, and fewer than three cells may come back.
        var best = BestCells(Score(FlyMovement.MovementType.WithWrapped, floorEffect), AllCells)
            .ConvertAll(GetXYByIndex);
        List<Cell> picked = [];
        while (picked.Count < PlaneBombs && best.Count > 0)
        {
            var apart = best.FindAll(cell => !IsAdjacentToAny(cell, picked));
            // From (2,2), (3,3) and (7,7), a first pick of (2,2) leaves only (7,7) apart; then
            // none is, and (3,3) is taken all the same.
            picked.Add((apart.Count > 0 ? apart : best).RandomOne());
            best.Remove(Book(picked[^1]));
        }
        return picked;
    }

    private FlyDstPriority[] Score(FlyMovement.MovementType movementType, bool floorEffect)
    {
        // Must come before the scoring, which reads the bookings. While something flies they stay,
        // even for a target since given up.
        if (!GetFlag(Flag.FlyCandyFlying)) flyingDstIndexDict.Clear();
        return GetBoardPriorityList(movementType, floorEffect);
    }

    /// <summary>
    /// Lines that tie all stay in, so when no line has a goal each cell is still a candidate.
    /// </summary>
    private Cell FindBestLine(FlyDstPriority[] priorities, Func<int, int> lineOf) =>
        FilterBestPriorityPos(priorities, Best(AllCells.GroupBy(lineOf), line => CountGoals(priorities, line))
            .SelectMany(static line => line));

    /// <summary>Cells with floor don't count, and an object over several cells counts once.</summary>
    private int CountGoals(FlyDstPriority[] priorities, IEnumerable<int> cells)
    {
        // Add is false for a second part of the same object. It is asked last, so a part with
        // floor doesn't use up the object's one count.
        HashSet<IMultiTile> counted = [];
        return cells.Count(index =>
            priorities[index] >= FlyDstPriority.CurtainTargetCandy && !HasFloor(index)
                && (OwnerAt(index) is not { } owner || counted.Add(owner)));
    }

    private Cell FilterBestPriorityPos(FlyDstPriority[] priorities, IEnumerable<int> candidates) =>
        BestCells(priorities, candidates) is { Count: > 0 } best ? Book(GetXYByIndex(best.RandomOne())) : Cell.None;

    /// <summary>
    /// Priorities 0 and 1 are left out, so an empty cell (3) is the least that can be chosen.
    /// </summary>
    private static List<int> BestCells(FlyDstPriority[] priorities, IEnumerable<int> candidates) =>
        Best(candidates.Where(index => priorities[index] > FlyDstPriority.HasBeenSelected),
            index => (int)priorities[index]);

    /// <summary>All that share the highest score.</summary>
    private static List<T> Best<T>(IEnumerable<T> candidates, Func<T, int> score) =>
        [.. candidates.GroupBy(score).MaxBy(static tied => tied.Key) ?? Enumerable.Empty<T>()];

    private Cell Book(Cell target)
    {
        var index = GetTileIndex(target.x, target.y);
        // A cell without an entry starts from 0. One that needs two hits stays open after the
        // first booking and closes with the second.
        flyingDstIndexDict[index] = flyingDstIndexDict.GetValueOrDefault(index) + 1;
        return target;
    }

    /// <summary>
    /// False for an empty list, so the first pick is free.
    /// </summary>
    private static bool IsAdjacentToAny(Cell cell, List<Cell> others) =>
        others.Exists(other => Math.Abs(other.x - cell.x) <= PlaneBombDistance
            && Math.Abs(other.y - cell.y) <= PlaneBombDistance);

    /// <summary>Fills the targets up with candies, taken in turn from columns 1 to 3, 4 to 6 and 7 to 9.</summary>
    private static List<Cell> GetFinalPositions(List<Cell> targets, List<Candy> candies)
    {
        // Shuffles the caller's own list; GroupBy keeps that order within each third.
        App.Current.Rules.Shuffle(candies);
        // Whole division gives 0 for columns 1 to 3, 1 for 4 to 6 and 2 for 7 to 9.
        var thirds = candies.Where(static candy => candy.x is >= 1 and <= 9).GroupBy(static candy => (candy.x - 1) / 3);
        var fillers =
            from third in thirds
            from filler in third.Index()
            orderby filler.Index, third.Key
            select filler.Item.pos;
        // Targets go first: one leaves room for two fillers, three for none. Too few candies make
        // the list shorter.
        return [.. targets.Concat(fillers).Take(PlaneBombs)];
    }
}
