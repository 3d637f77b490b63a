namespace MatchGame.Scenes;

// The flag of each kind counts its pieces in the air.
public sealed partial class MatchGameScene
{
    private const int PearlsOfABox = 5, FewestShoes = 3, ShoesBelow = 7, PlushToyRows = 3;
    private const float PearlsOutTime = .31f, PearlSettleTime = .3f, ShoeWindUp = .2f, RearmTime = .15f, NoteTime = 1;

    public int TotalSpawnMusicalNoteCnt { get; private set; }

    /// <summary>
    /// Once the board is quiet, throws five pearls onto candies or, where those lack, into empty cells.
    /// </summary>
    public void SpawnMultiPearlAsync(Vector2 from, Action? completion = null) =>
        attempt.Run(SpawnMultiPearl(from, completion));

    private IEnumerable<Wait> SpawnMultiPearl(Vector2 from, Action? completion)
    {
        AddFlagCount(Flag.StartFlyTile);
        yield return Wait.While(() => GetFlags(Flag.BlockSpawnGoodFlags));
        var places = ClaimCandies(PearlsOfABox);
        places.AddRange(Claim(GetNormalExpandTileList(-1, outMonster: true).Select(PlaceOf),
            PearlsOfABox - places.Count));
        foreach (var place in places)
        {
            AddFlagCount(Flag.FlyPlushToy);
            Throw(tilePool.movableSnow2Pool.Play(from), place, ThrowTime, tilePool.movableSnow2Pool, pearl =>
            {
                if (pearl.Alive()) UpdateCoverGoal(MovableBlockType.MovableSnow2, 1);
                attempt.After(PearlSettleTime, ToFlyFinish);
            });
        }
        yield return Wait.Seconds(PearlsOutTime);
        EndThrow();
        completion?.Invoke();
    }

    /// <summary>Pearls and plush toys may land in mid-air, so the board falls after the last.</summary>
    private void ToFlyFinish()
    {
        if (LastHasLanded(Flag.FlyPlushToy)) ApplyGravity();
    }

    /// <summary>
    /// Once the board is quiet, throws a toy from each cell of a box. The level can't end before they have landed.
    /// </summary>
    public void SpawnPlushToys(IReadOnlyList<Tile> cells, Action thrown) =>
        attempt.Run(ToSpawnPlushToys(cells, thrown));

    private IEnumerable<Wait> ToSpawnPlushToys(IReadOnlyList<Tile> cells, Action thrown)
    {
        AddFlagCount(Flag.StartFlyTile);
        yield return Wait.While(() => GetFlags(Flag.BlockSpawnGoodFlags));
        foreach (var (pos, cell) in cells.Index())
            if (!SpawnPlushToy(cell, pos)) CollectHomelessToy();
        thrown();
        yield return Wait.While(() => GetFlag(Flag.FlyPlushToy));
        EndThrow();
    }

    private void CollectHomelessToy()
    {
        gameState.AddCollectableTemp(CollectableType.Plushtoy);
        gameState.AddCollectable(CollectableType.Plushtoy);
        UpdateGoals();
    }

    /// <summary>Throws one toy, if it can into the upper rows; false when there is no place for it.</summary>
    public bool SpawnPlushToy(Tile tile, int pos)
    {
        IEnumerable<LandingPlace>[] choices =
        [
            GetNormalCandyList(PlushToyRows).Select(PlaceOf),
            GetNormalCandyList().Select(PlaceOf),
            GetNormalExpandTileList(PlushToyRows, outMonster: false).Select(PlaceOf),
        ];
        var claimed = choices.Select(places => Claim(places, 1)).FirstOrDefault(static drawn => drawn.Count > 0);
        if (claimed is not [var place]) return false;

        AddFlagCount(Flag.FlyPlushToy);
        var flying = tilePool.plushtoyPool.Play(tile.Node.WorldPosition);
        flying.Get<Plushtoy>()!.ShowImage(pos);
        Throw(flying, place, ThrowTime, tilePool.plushtoyPool, landed =>
        {
            if (landed is Plushtoy toy) toy.ShowImage(pos);
            else CollectHomelessToy();
            ToFlyFinish();
        });
        return true;
    }

    /// <summary>
    /// Once the board is quiet, turns some candies of other colours into purple ones, and closes the box.
    /// </summary>
    public void SpawnMultiShoesAsync(SpawnShoeBox box) => attempt.Run(SpawnMultiShoes(box));

    private IEnumerable<Wait> SpawnMultiShoes(SpawnShoeBox box)
    {
        AddFlagCount(Flag.StartFlyTile);
        yield return Wait.Seconds(ShoeWindUp);
        yield return Wait.While(() => GetFlags(Flag.BlockSpawnGoodFlags));
        var places = ClaimCandies(ShoesOf(box), 1 << (int)CandyColor.Purple);
        box.IsSpawningShoes = places.Count > 0;
        box.ShowThrow();
        var purple = tilePool.GetCandyPool(CandyColor.Purple);
        foreach (var place in places)
        {
            AddFlagCount(Flag.FlyShoe);
            Throw(fxPool.thrownShoe.Play(box.Node.WorldPosition), place, ThrowTime, purple, _ =>
            {
                box.IsSpawningShoes = false;
                if (LastHasLanded(Flag.FlyShoe)) CheckEndGame();
            });
        }
        yield return Wait.Seconds(RearmTime);
        box.SetType(SpecialBlockType.ShoesBox1);
        EndThrow();
    }

    private int ShoesOf(Tile box) =>
        GetCandyLevelTile(box.x, box.y) is SpecialBlockTile { ShoeBoxCountMin: > 0, ShoeBoxCountMax: > 0 } cell
        ? App.Current.Rules.Range(Math.Min(cell.ShoeBoxCountMin, cell.ShoeBoxCountMax), cell.ShoeBoxCountMax)
        : App.Current.Rules.Range(FewestShoes, ShoesBelow);

    /// <summary>
    /// Throws notes onto candies, no more than the goal still lacks; the call tells whether that has all its notes
    /// now.
    /// </summary>
    public void SpawnMusicalNotes(Phonograph phonograph, int spawnCount, Action<bool> action) =>
        attempt.Run(ToSpawnMusicalNotes(phonograph, spawnCount, action));

    private IEnumerable<Wait> ToSpawnMusicalNotes(Phonograph phonograph, int spawnCount, Action<bool> action)
    {
        AddFlagCount(Flag.StartFlyTile);
        var goal = level.GetMovableBlockGoal(MovableBlockType.MusicalNote);
        if (goal is null) Log.Error($"Level {currentSelectLevel} has a phonograph, but no goal for its notes.");

        var places = ClaimCandies(Math.Min(spawnCount, (goal?.amount ?? 0) - TotalSpawnMusicalNoteCnt));
        phonograph.IsSpawningShoes = places.Count > 0;
        TotalSpawnMusicalNoteCnt += places.Count;
        foreach (var place in places)
        {
            AddFlagCount(Flag.FlyMusicalNote);
            var trail = fxPool.musicalNoteTrail.Play(phonograph.Node.WorldPosition);
            Throw(trail, place, NoteTime, tilePool.musicalNotePool, note =>
            {
                phonograph.IsSpawningShoes = false;
                LastHasLanded(Flag.FlyMusicalNote);
                if (!note.Alive()) CollectHomelessNote();
            });
        }
        action(TotalSpawnMusicalNoteCnt >= goal?.amount);
        yield return Wait.Seconds(RearmTime);
        phonograph.ChangeCurrenyLayer(phonograph.Layers);
        EndThrow();
    }

    /// <summary>No note is thrown twice, so the goal could never be met without this one.</summary>
    private void CollectHomelessNote()
    {
        gameState.AddMovableBlock(MovableBlockType.MusicalNote);
        UpdateGoals();
    }
}
