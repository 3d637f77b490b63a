/*
 * Makes special pieces in two ways. CreateSpecial takes one from the pool of its type and enters
 * it on the board at once; the public Create methods and ForceSetBooster build on it.
 * OnCreateCachedTile only places a piece over a cell and keeps it in cachedTiles, so the cell's
 * present piece stays in tiles until the tap code lets the new one in.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private ObjectPool ColorBombPool => perks.SuperBombs
        ? tilePool.superColorBombCandyPool
        : tilePool.colorBombCandyPool;

    public Tile CreateHorizontalStripedTile(int x, int y) => CreateSpecial(BoosterType.BoardHorizontalBomb, x, y);

    public Tile CreateVerticalStripedTile(int x, int y) => CreateSpecial(BoosterType.BoardVerticalBomb, x, y);

    public Tile CreateWrappedTile(int x, int y) => CreateSpecial(BoosterType.BoardRoundBomb, x, y);

    public Tile CreateFlyTile(int x, int y) => CreateSpecial(BoosterType.BoardFlyBomb, x, y);

    /// <summary>A bomb that no group has made, and so of any colour.</summary>
    public CandyColorBomb CreateColorBomb(int x, int y)
    {
        var bomb = (CandyColorBomb)CreateSpecial(BoosterType.BoardColorBomb, x, y);
        bomb.generateByBooster = true;
        bomb.SetColor(GetRandomCandyColor());
        return bomb;
    }

    /// <summary>
    /// A type without a pool here throws before any piece is taken, so nothing has to be given
    /// back.
    /// </summary>
    private Tile CreateSpecial(BoosterType type, int x, int y)
    {
        var piece = (type switch
        {
            BoosterType.BoardHorizontalBomb => tilePool.horizontalStripedCandyPool,
            BoosterType.BoardVerticalBomb => tilePool.verticalStripedCandyPool,
            BoosterType.BoardRoundBomb => tilePool.wrappedCandyPool,
            BoosterType.BoardColorBomb => ColorBombPool,
            BoosterType.BoardFlyBomb => tilePool.flyCandyPool,
            _ => throw new ArgumentException($"{type} is no piece of the board."),
        }).Take<Tile>();
        OnCreateTile(piece, x, y);
        return piece;
    }

    /// <summary>Puts a piece on a cell without entering it there.</summary>
    public void OnCreateCachedTile(Tile? piece, int x, int y)
    {
        // A dead piece or a cell off the board is passed over without a word; the piece then isn't
        // in cachedTiles.
        if (!piece.Alive() || !IsOnBoard(x, y)) return;
        piece.pos = new Cell(x, y);
        piece.Node.WorldPosition = GetPosition(x, y);
        cachedTiles[IndexOf(x, y)] = piece;
        piece.UpdateLayerOrder();
    }

    /// <summary>Turns a candy into a special piece, as a reward.</summary>
    public void ForceSetBooster(Candy target, BoosterType boosterType, string source)
    {
        // Read before the candy goes back to its pool, because the special piece must stand in the
        // same cell.
        var (x, y) = target.pos;
        SoundManager.instance.PlaySound("shengchengdaoju");
        if (target.CanHorizontalOrVerticalMatch()) target.OnDestroyCandy();
        ReturnObject(target);
        TargetCurtainActionWithoutAnim(target);
        fxPool.FailBoosterParticlePool.Play(target.Node.WorldPosition);
        // Colour bombs take their own way, since CreateSpecial alone would neither give them a
        // colour nor set generateByBooster.
        var special = boosterType == BoosterType.BoardColorBomb
            ? CreateColorBomb(x, y)
            : CreateSpecial(boosterType, x, y);
        special.generateByReward = true;
        TellBoosterGain(boosterType, source);
        UpdateCandySprite();
    }

    /// <summary>A piece that a tap has just made is spared by the explosions of that tap.</summary>
    private static void Protect(Tile special, bool on) => ((ISpecialPiece)special).newCandyProtected = on;
}
