/*
 * Turns a tap into a move. HandleInputClick drops taps that can't count and sends the rest to
 * TapGroup for candies or TapSpecial for special pieces. TapGroup explodes the group and may leave
 * a special piece, which MakeSpecial holds in cachedTiles until EnterCachedTile puts it into the
 * emptied cell. TapSpecial either merges touching special pieces or lets the tapped one go off
 * through FireAlone. Only a tap that does something reaches PerformMove.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>The next striped piece that a group makes lies; lessons ask for it.</summary>
    public bool guideCompose { get; set; }

    /// <summary>What a tap on a piece does.</summary>
    public void HandleInputClick(Tile tapped)
    {
        if (currentLimit == 0) return;
        UIManager.ShakePhone();
        if (IsCoveredTile(tapped.x, tapped.y)) return;
        if (IsSpecialCandy(tapped)) TapSpecial(tapped);
        else TapGroup(tapped);
    }

    private void TapGroup(Tile tapped)
    {
        var group = new Match();
        GetMatches(tapped, group);
        if (group.tiles.Count == 0)
        {
            tapped.TryShowClickAnima();
            SoundManager.instance.PlaySound("no-match");
            return;
        }
        PerformMove();
        Tell(watcher => watcher.OnGroupTapped(tapped, group));
        // Kept now, as the explosion below takes the tapped candy off the board while its cell is
        // still needed for the special piece.
        var cell = tapped.pos;
        var special = MakeSpecial(group, (Candy)tapped);
        // The new special piece is not in tiles yet, so this can't hit it. Entering it earlier
        // would also find the cell taken.
        ExplodeCells(group.tiles.ConvertAll(static tile => tile.pos), ExplosionType.Match,
            floorEffect: group.tiles.Exists(HasFloor));
        if (special.Alive()) EnterCachedTile(special, cell);
        AdvanceGuide();
        ForEachTile<Tile>(static (_, tile) => tile.AfterClick(Tile.PlayerClickType.Match));
        ApplyGravity();
    }

    /// <summary>
    /// The piece that a large group leaves behind. It waits beside the board until the group has gone.
    /// </summary>
    private Tile? MakeSpecial(Match group, Candy tapped)
    {
        // NextStripe runs only in the striped case, so guideCompose waits through groups of other
        // sizes.
        var pool = Candy.LookOf(group.tiles.Count) switch
        {
            CandyLook.ColorBomb => ColorBombPool,
            CandyLook.Wrapped => tilePool.wrappedCandyPool,
            CandyLook.Striped => tilePool.GetStripedCandyPool(NextStripe()),
            _ => null,
        };
        if (!pool.Alive()) return null;
        var special = pool.Take<Tile>();
        if (special is CandyColorBomb bomb) bomb.SetColor(tapped.color);
        SoundManager.instance.PlaySound("daojuhecheng");
        OnCreateCachedTile(special, tapped.x, tapped.y);
        AddFlagCount(Flag.MatchTileCreatingBooster);
        TileSpawnAnimation(special, group, () => MinusFlagCount(Flag.MatchTileCreatingBooster));
        return special;
    }

    /// <summary>
    /// A lesson's wish is used up by one piece and draws no random number; otherwise 0 gives a
    /// vertical piece and 1 a lying one.
    /// </summary>
    private StripeDirection NextStripe()
    {
        var lies = guideCompose || Node.App.Rules.Range(0, 2) == 1;
        guideCompose = false;
        return lies ? StripeDirection.Horizontal : StripeDirection.Vertical;
    }

    private void EnterCachedTile(Tile special, Cell cell)
    {
        var index = IndexOf(cell.x, cell.y);
        cachedTiles[index] = null;
        // If the explosion has left something in the cell, that piece stays and the new one goes
        // back to its pool.
        if (tiles[index].Alive())
        {
            Log.Error($"HandleMatches Error {cell.x}_{cell.y}");
            ReturnObject(special);
            return;
        }
        tiles[index] = special;
        Protect(special, true);
    }

    private void TapSpecial(Tile tapped)
    {
        var group = new Match();
        GetBoosterMatches(tapped, group);
        // Partners that are still far up in their fall are none yet.
        if (!group.tiles.Exists(partner => partner != tapped && IsSeenBeside(partner, tapped))) group.tiles.Clear();
        PerformMove();
        ForEachTile<Tile>(static (_, tile) => tile.AfterClick(Tile.PlayerClickType.Click));
        // An empty group means no partner, or none seen close enough, and the tapped piece goes
        // off alone.
        if (group.tiles.Count > 0) MergeSpecials(group, tapped);
        else FireAlone(tapped);
        AdvanceGuide();
    }

    private void FireAlone(Tile special)
    {
        // The piece may still carry the protection that EnterCachedTile gave it, so this is lifted
        // before it fires.
        Protect(special, false);
        RecordBoosterUse(special);
        switch (special)
        {
            case WrappedCandy:
                HandleWrappedCandyExplosion(special.pos, HasFloor(special));
                BuzzRootObject(Tremor.Blast);
                break;
            case StripedCandy striped:
                striped.ExplodeLine();
                BuzzRootObject(striped.direction == StripeDirection.Vertical ? Tremor.Column : Tremor.Row);
                break;
            case CandyColorBomb:
                if (HasPlayer) ExplodeColorBomb(special);
                break;
            default:
                new FlyCandyCombo { tileA = special }.Resolve(this, special);
                break;
        }
    }
}
