namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    // A spread reaches the cells near its centre at once, and the others so many seconds a cell later.
    private const float NearCells = 1.3f, MonsterPace = .5f, CottonPace = .4f, CottonDelay = .6f;
    private const float LowestLeap = .4f, HighestLeap = 2.4f;

    /// <summary>
    /// Monsters take the free cells between two corners at once, and are seen there a little later, after a leap from
    /// where they lived.
    /// </summary>
    public void CreateMonster(Cell start, Cell end, Vector2 center, float baseDelay, Vector2? home = null)
    {
        foreach (var index in CellsBetween(start, end))
        {
            if (tiles[index] is { } tile && multiTiles.Exists(large => large.Contains(tile))) continue;
            var reserved = TryReserveMonster(index);
            if (reserved) UpdateCoverGoal(CoverType.Monster, 1);
            var delay = baseDelay + MonsterPace * SpreadDistance(index, center);
            if (reserved && home is { } from) ShowMonsterLeap(from, tilePositions[index], delay);
            Spread(delay, () =>
            {
                if (reserved && RecordAt(index) is { coverType: CoverType.Monster, coverBreaking: false }
                    && !monsters[index].Alive())
                    Lay(CoverType.Monster, index);
                UpdateCoverGoal(CoverType.Monster, 0);
            });
        }
    }

    /// <summary>Cotton settles under the pieces between two corners, where nothing lies yet.</summary>
    public void CreateCotton(Cell start, Cell end, Vector2 center)
    {
        foreach (var index in CellsBetween(start, end))
            Spread(CottonDelay + CottonPace * SpreadDistance(index, center), () =>
            {
                var free = RecordAt(index).elementType == ElementType.None
                    && tiles[index] is not Block { unbreakable: true };
                if (free) Lay(ElementType.Cotton, index);
                UpdateCoverGoal(ElementType.Cotton, free ? 1 : 0);
            });
    }

    private void ShowMonsterLeap(Vector2 from, Vector2 to, float seconds)
    {
        var monster = fxPool.thrownMonster.Play(from);
        attempt.Sequence().Append(monster.JumpTo(to, Node.App.Looks.Range(LowestLeap, HighestLeap), 1, seconds))
            .OnComplete(() => PooledObject.Return(monster));
    }

    private bool TryReserveMonster(int index)
    {
        var record = RecordAt(index);
        if (record.coverType != CoverType.None || tiles[index] is Block { unbreakable: true }) return false;
        record.coverType = CoverType.Monster;
        record.coverBreaking = false;
        return true;
    }

    /// <summary>The level can't end while something that raises a goal is on its way.</summary>
    private void Spread(float delay, Action arrive)
    {
        AddFlagCount(Flag.ExpandMonster);
        attempt.After(delay, () =>
        {
            MinusFlagCount(Flag.ExpandMonster);
            arrive();
            CheckEndGame();
        });
    }

    private float SpreadDistance(int index, Vector2 center)
    {
        var (x, y) = GetXYByIndex(index);
        return Math.Max(0, Math.Abs(center.X - x) - NearCells) + Math.Max(0, Math.Abs(center.Y - y) - NearCells);
    }

    private IEnumerable<int> CellsBetween(Cell start, Cell end)
    {
        for (var x = start.x; x <= end.x; x++)
            for (var y = start.y; y <= end.y; y++)
                if (IsOnBoard(x, y)) yield return IndexOf(x, y);
    }
}
