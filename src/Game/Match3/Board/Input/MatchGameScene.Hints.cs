/*
 * Measures idle time while the board rests, to point out a possible move and to notice when none
 * is left. UpdateHints feeds two timers and calls ShowHint or CheckDeadBoard when one is full;
 * both look for a group with GetRandomBestMatch. Suggest keeps suggestedMatch and
 * Flag.HighlightingSuggestedMatch in step until ClearSuggestedMatch undoes both. A board with
 * neither a group nor a usable special piece is dealt anew by RegenerateLevel, which spreads over
 * several frames under Flag.RegeneratingBoard.
 */
using MatchGame.Popups;

namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    public const float timeBetweenMatchSuggestions = 3.5f;

    private const float RestAfterCheck = 5, RegenerationDelay = 1, RegenerationRest = .1f;
    private const int MostCalls = 3;

    private const Flag HoldHints = Flag.OnCandyGuide | Flag.OnBoosterMode | Flag.ShowConsecutiveSuccessAnim;

    /// <summary>How often the mascot has called since the last tap.</summary>
    private int calls;

    /// <summary>The pieces that show a hint now.</summary>
    public List<Tile> suggestedMatch { get; } = [];

    public float accSuggestedMatchTime { get; set; }

    /// <summary>
    /// Falls to -RestAfterCheck with a check, so the next one comes 5 seconds later than
    /// timeBetweenCheckingRegeneration alone would bring it.
    /// </summary>
    public float accCheckRegeneratingTime { get; set; }

    /// <summary>Has the next frame look whether a move is left.</summary>
    public void TryChecekRegenerating() => accCheckRegeneratingTime = timeBetweenCheckingRegeneration;

    public void ClearSuggestedMatch()
    {
        foreach (var tile in suggestedMatch)
            if (tile.Node.ActiveInTree) tile.Trigger(TileAnimaName.EndHint);
        suggestedMatch.Clear();
        SetFlag(Flag.HighlightingSuggestedMatch, false);
        accSuggestedMatchTime = 0;
    }

    private void UpdateHints(float seconds)
    {
        // Both timers start over here, so the full wait begins only once the board rests. A hint
        // already shown stays marked.
        if (!IsTurnOver || GetFlags(HoldHints))
        {
            accSuggestedMatchTime = accCheckRegeneratingTime = calls = 0;
            return;
        }
        accSuggestedMatchTime += seconds;
        accCheckRegeneratingTime += seconds;
        if (accSuggestedMatchTime >= timeBetweenMatchSuggestions) ShowHint();
        if (accCheckRegeneratingTime >= timeBetweenCheckingRegeneration) CheckDeadBoard();
        // Stands after both checks, so that a press also takes back a hint shown in this same
        // call.
        if (!Node.App.Input.PointerPressed) return;
        noActionTime = calls = 0;
        ClearSuggestedMatch();
    }

    /// <summary>One of the largest groups that can be tapped; one that lies wholly under vines is no move.</summary>
    public Match? GetRandomBestMatch()
    {
        var groups = GetAllMatches().FindAll(group => group.tiles.Exists(tile => !IsCoveredTile(tile.x, tile.y)));
        if (groups.Count == 0) return null;
        // Max throws on an empty list, hence the return above. With groups of 5, 5 and 3 pieces,
        // most is 5 and index 0 or 1 is drawn.
        var most = groups.Max(static group => group.tiles.Count);
        var bestMatchs = groups.FindAll(group => group.tiles.Count == most);
        return bestMatchs[Node.App.Looks.Range(0, bestMatchs.Count)];
    }

    private void ShowHint()
    {
        accSuggestedMatchTime = 0;
        // The count is compared before it is raised: the first three calls see 0, 1 and 2 and are
        // heard, and from the fourth on the mascot is silent.
        gameUi.PlayDog(DogState.yihuo, silent: calls++ >= MostCalls);
        if (GetFlag(Flag.HighlightingSuggestedMatch)) return;
        foreach (var tile in GetRandomBestMatch()?.tiles ?? []) Suggest(tile);
    }

    private void Suggest(Tile tile)
    {
        tile.Trigger(TileAnimaName.Hint);
        suggestedMatch.Add(tile);
        SetFlag(Flag.HighlightingSuggestedMatch, true);
    }

    private void CheckDeadBoard()
    {
        accCheckRegeneratingTime = -RestAfterCheck;
        if (GetFlag(Flag.RegeneratingBoard)) return;
        // Lowers the highlight flag too, so that the flag tested below tells whether this check
        // has suggested a special piece, which is a move and stops the new deal.
        ClearSuggestedMatch();
        if (GetRandomBestMatch() is not null) return;
        var free = tiles.OfType<Tile>().Where(tile => !IsTileAllCover(tile.x, tile.y)).ToList();
        foreach (var special in free.Where(IsSpecialCandy).DistinctBy(static tile => tile.y)) Suggest(special);
        CheckEndGame();
        if (!CheckProcedure(GameProcedure.Playing) || !IsTurnOver || attempt.Work.ActionCount > 0
            || GetFlags(Flag.HighlightingSuggestedMatch | Flag.LiftCurtain))
            return;
        if (free.Exists(static tile => tile is Candy)) attempt.Run(RegenerateLevel());
    }

    /// <summary>Deals the candies anew. One becomes a wrapped piece, so that there is a move for sure.</summary>
    private IEnumerable<Wait> RegenerateLevel()
    {
        SetFlag(Flag.RegeneratingBoard, true);
        holidayGift?.OnRegenerateLevel();
        OpenPopup<ResetLevelPopup>(ResetLevelPopup.Template);
        yield return Wait.Seconds(RegenerationDelay);
        SoundManager.instance.PlaySound("shuffle");
        List<Cell> candidates = [];
        foreach (var candy in tiles.OfType<Candy>().ToList())
        {
            if (candy is FlyCandy || IsTileCoverCurtain(candy.x, candy.y)) continue;
            var kind = KindToDeal(candy);
            if (kind is null && !IsTileCover(candy.x, candy.y)) candidates.Add(candy.pos);
            Deal(candy.pos, kind);
        }
        // The chosen cell was dealt a plain candy in the loop; this second Deal swaps it for the
        // wrapped piece.
        if (candidates.Count > 0)
            Deal(candidates[Node.App.Rules.Range(0, candidates.Count)], GeneratorType.RandomWrapped);
        UpdateCandySprite();
        yield return Wait.Seconds(RegenerationRest);
        SetFlag(Flag.RegeneratingBoard, false);
    }

    /// <summary>
    /// The vertical case must precede the general striped one. Null stands for a plain candy, and
    /// only such cells become candidates for the wrapped piece.
    /// </summary>
    private static GeneratorType? KindToDeal(Candy candy) => candy switch
    {
        StripedCandy { direction: StripeDirection.Vertical } => GeneratorType.RandomVerticalStriped,
        StripedCandy => GeneratorType.RandomHorizontalStriped,
        WrappedCandy => GeneratorType.RandomWrapped,
        ChangeableCandy => GeneratorType.Changeable,
        _ => null,
    };

    private void Deal(Cell cell, GeneratorType? kind)
    {
        ReturnObject(GetTile(cell.x, cell.y)!);
        PopIn(CreateTile(cell.x, cell.y, runtime: false, kind is { } only ? [only] : null), from: 0);
    }
}
