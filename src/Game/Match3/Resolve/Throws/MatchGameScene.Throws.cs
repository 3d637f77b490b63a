namespace MatchGame.Scenes;

// What all thrown pieces share: each lands on a plain candy, which it replaces, or in an empty cell.
public sealed partial class MatchGameScene
{
    private const float ThrowTime = .2f, ThrowHeight = 1;

    /// <summary>Above all pieces, covers and curtains.</summary>
    private const int ThrownOrder = 96;

    private readonly record struct LandingPlace(Tile? tile, int x, int y);

    /// <summary>The places that pieces in the air are aimed at; none is chosen twice.</summary>
    private readonly List<LandingPlace> allReplaceingList = [];

    /// <summary>
    /// The plain, uncovered candies that nothing is aimed at; the mask has a bit for each colour to leave out.
    /// </summary>
    public List<Candy> GetCanReplaceCandy(int filterColorMask) => GetNormalCandyList()
        .FindAll(candy => IsPlainCandy(candy) && (filterColorMask & 1 << (int)candy.color) == 0
            && !IsClaimed(PlaceOf(candy)));

    private static bool IsPlainCandy(Tile tile) => tile.GetType() == typeof(Candy);

    private static LandingPlace PlaceOf(Candy candy) => new(candy, candy.x, candy.y);

    private static LandingPlace PlaceOf(Cell empty) => new(null, empty.x, empty.y);

    private bool IsClaimed(LandingPlace place) =>
        allReplaceingList.Exists(claim => place.tile.Alive()
            ? claim.tile == place.tile
            : (claim.x, claim.y) == (place.x, place.y));

    /// <summary>Draws up to so many free places and claims them.</summary>
    private List<LandingPlace> Claim(IEnumerable<LandingPlace> places, int count)
    {
        var free = places.Where(place => !IsClaimed(place)).ToList();
        App.Current.Rules.Shuffle(free);
        List<LandingPlace> drawn = [.. free.Take(count)];
        allReplaceingList.AddRange(drawn);
        return drawn;
    }

    private List<LandingPlace> ClaimCandies(int count, int filterColorMask = 0) =>
        Claim(GetCanReplaceCandy(filterColorMask).Select(PlaceOf), count);

    /// <summary>
    /// Lets a pooled object jump to a claimed place and turn into a piece there.
    /// It tells that piece, or none when no place was left.
    /// </summary>
    private void Throw(Node flying, LandingPlace place, float seconds, ObjectPool becomes, Action<Tile?> landed)
    {
        if (flying.Get<Tile>() is { mainSprite: { } picture }) picture.Order = ThrownOrder;
        var to = GetPosition(place.x, place.y);
        var jump = flying.JumpTo(to, ThrowHeight, 1, seconds).Ease(Ease.InOutCubic);
        attempt.Sequence().Append(jump).OnComplete(() =>
        {
            PooledObject.Return(flying);
            allReplaceingList.Remove(place);
            var piece = Land(place, becomes);
            if (!piece.Alive()) piece = LandNearby(place, becomes);
            fxPool.FailBoosterParticlePool.Play(piece.Alive() ? piece.Node.WorldPosition : to);
            landed(piece);
        });
    }

    private Tile? Land(LandingPlace place, ObjectPool becomes)
    {
        // The candy may have fallen meanwhile, or have given way to a cloud.
        var (x, y) = place.tile is { } aim && GetTile(aim.x, aim.y) == aim ? aim.pos : new Cell(place.x, place.y);
        if (GetTile(x, y) is { } there)
        {
            if (there != place.tile && !IsPlainCandy(there)) return null;
            RemoveTile(there);
        }
        var piece = becomes.Take<Tile>();
        OnCreateTile(piece, x, y);
        return piece;
    }

    private Tile? LandNearby(LandingPlace taken, ObjectPool becomes) =>
        GetCanReplaceCandy(0).MinBy(candy => candy.pos.StepsTo(new Cell(taken.x, taken.y))) is { } nearest
            ? Land(PlaceOf(nearest), becomes)
            : null;

    /// <summary>
    /// Counts one piece of a kind as landed; true when it was the last in the air. They may have taken the last move.
    /// </summary>
    private bool LastHasLanded(Flag kind)
    {
        MinusFlagCount(kind);
        if (GetFlag(kind)) return false;
        ClearSuggestedMatch();
        UpdateCandySprite();
        TryChecekRegenerating();
        return true;
    }

    private void EndThrow()
    {
        MinusFlagCount(Flag.StartFlyTile);
        UpdateGoals();
        CheckEndGame();
    }
}
