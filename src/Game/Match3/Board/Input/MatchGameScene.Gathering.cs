/*
 * Animates how pieces gather on one spot when special pieces combine or when a group of candies
 * makes a special one. Both public methods collect one Gather per piece in a sequence of the
 * current attempt, all starting at 0, and call finish once when that sequence completes. Merging
 * moves the real pieces; spawning moves pooled copies and keeps the new piece invisible until they
 * have met.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const int GatherOrder = 2000, AnchorOrder = 2025;
    private const float WindUpWay = .6f, WindUpScale = 1.2f, MergeWindUp = .25f, SpawnWindUp = .2f, GatherTime = .1f,
        PopTime = .2f;

    /// <summary>Special pieces swing out and rush together on one of them; the first to arrive tells.</summary>
    public void TileMergeAnimation(Tile anchor, Match match, Action finish, bool isColorBomb)
    {
        // Read now, so that the closing effect doesn't depend on where the anchor is by then.
        var place = anchor.Node.WorldPosition;
        var gathering = attempt.Sequence();
        foreach (var tile in match.tiles)
            gathering.Insert(0, Gather(tile, anchor, MergeWindUp, tile == anchor ? AnchorOrder : GatherOrder));
        gathering.OnComplete(() =>
        {
            if (!isColorBomb) fxPool.mergeBombPool.Play(place);
            finish();
        });
    }

    /// <summary>
    /// Copies of a group's candies rush together, and the special piece that they make appears there.
    /// </summary>
    public void TileSpawnAnimation(Tile special, Match match, Action finish)
    {
        var place = special.Node.WorldPosition;
        var gathering = attempt.Sequence();
        foreach (var candy in match.tiles.Cast<Candy>())
        {
            // One under a vine stays, and bursts some other time.
            candy.showfx = IsCoveredTile(candy.x, candy.y);
            // The copy takes over the cell as well as the place, because Gather works out its
            // direction from the cells.
            var copy = tilePool.GetCandyPool(candy.color).Take<Candy>();
            copy.pos = candy.pos;
            copy.Node.WorldPosition = GetPosition(candy.x, candy.y);
            fxPool.NormalCandySpawnBoosterBgFxPool.Play(copy.Node.WorldPosition);
            // Lower rows get a smaller order: row 3 has 1997, row 5 has 1995. The copy goes back
            // to its pool only after Gather's own last step has reset its order and glow.
            gathering.Insert(0, Gather(copy, special, SpawnWindUp, GatherOrder - copy.y)
                .Call(() => ReturnObject(copy)));
        }
        fxPool.NormalCandySpawnBoosterExplosionFxPool.Play(place);
        // At scale 0 the piece is neither seen nor hit by GetRaycastTile, which asks for more than
        // 0.
        special.Node.Scale = 0;
        gathering.OnComplete(() =>
        {
            PopIn(special, WindUpScale);
            fxPool.mergePool.Play(place);
            finish();
        });
    }

    /// <summary>
    /// Swings a piece .6 away from the anchor, then rushes it there in .1 seconds. A different
    /// column decides alone: column 5 with its anchor in column 3 swings right, whatever the rows.
    /// In the same column, row 4 with its anchor in row 2 gives Sign(2 - 4) = -1, which is down in
    /// the world. The anchor itself gets zero and only swells.
    /// </summary>
    private static Sequence Gather(Tile tile, Tile anchor, float windUpTime, int order)
    {
        // Rows run down, the world runs up.
        var away = tile.x != anchor.x
            ? new Vector2(Math.Sign(tile.x - anchor.x), 0)
            : new Vector2(0, Math.Sign(anchor.y - tile.y));
        var node = tile.Node;
        tile.mainSprite!.Order = order;
        ShowGlow(tile, true);
        return Motion.Sequence()
            .Append(node.MoveTo(node.WorldPosition + away * WindUpWay, windUpTime))
            .Join(node.ScaleTo(WindUpScale, windUpTime))
            .Append(node.MoveTo(anchor.Node.WorldPosition, GatherTime).Ease(Ease.InSine))
            .Join(node.ScaleTo(1, GatherTime))
            .Call(() =>
            {
                tile.UpdateLayerOrder();
                ShowGlow(tile, false);
            });
    }

    private static void ShowGlow(Tile tile, bool shown)
    {
        if (tile.bombfxTrans.Alive()) tile.bombfxTrans.Active = shown;
    }

    /// <summary>
    /// Shrinks from the given scale to 1; OutBack dips slightly below 1 before it settles.
    /// </summary>
    private static void PopIn(Tile tile, float from)
    {
        tile.Node.Scale = from;
        tile.Node.ScaleTo(1, PopTime).Ease(Ease.OutBack).OwnedBy(tile, endWithHiding: true);
    }
}
