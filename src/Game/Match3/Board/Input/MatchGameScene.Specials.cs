namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private ObjectPool ColorBombPool => SuperLightBallManager.Instance.HasSuperLightBall() ? tilePool.superColorBombCandyPool : tilePool.colorBombCandyPool;

    public Tile CreateHorizontalStripedTile(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false) =>
        CreateSpecial(BoosterType.BoardHorizontalBomb, x, y, isCachedTile, isPlayerMatch);

    public Tile CreateVerticalStripedTile(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false) =>
        CreateSpecial(BoosterType.BoardVerticalBomb, x, y, isCachedTile, isPlayerMatch);

    public Tile CreateWrappedTile(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false) =>
        CreateSpecial(BoosterType.BoardRoundBomb, x, y, isCachedTile, isPlayerMatch);

    public Tile CreateFlyTile(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false) =>
        CreateSpecial(BoosterType.BoardFlyBomb, x, y, isCachedTile, isPlayerMatch);

    public CandyColorBomb CreateColorBomb(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false, bool isRandomColor = false)
    {
        var bomb = (CandyColorBomb)CreateSpecial(BoosterType.BoardColorBomb, x, y, isCachedTile, isPlayerMatch);
        (bomb.isExploded, bomb.generateByBooster) = (false, !isCachedTile);
        if (isRandomColor) bomb.SetColor(GetRandomCandyColor());
        return bomb;
    }

    /// <summary>A cached piece is placed by its caller; any other enters the board at once.</summary>
    private Tile CreateSpecial(BoosterType type, int x, int y, bool isCachedTile, bool isPlayerMatch)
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
        piece.generateByReward = false;
        if (!isCachedTile) OnCreateTile(piece, x, y);
        else if (!isPlayerMatch) TellBoosterGain(type, "system_merge");
        return piece;
    }

    /// <summary>Puts a piece on a cell without entering it there.</summary>
    public void OnCreateCachedTile(Tile? piece, int x, int y)
    {
        if (!piece.Alive() || !IsOnBoard(x, y)) return;
        (piece.pos, piece.Node.WorldPosition) = (new Cell(x, y), GetPosition(x, y));
        cachedTiles[IndexOf(x, y)] = piece;
        piece.UpdateLayerOrder();
    }

    /// <summary>Turns a candy into a special piece, as a reward.</summary>
    public void ForceSetBooster(Candy target, BoosterType boosterType, string source)
    {
        var (x, y) = target.pos;
        SoundManager.instance.PlaySound("shengchengdaoju");
        if (target.CanHorizontalOrVerticalMatch()) target.OnDestroyCandy();
        ReturnObject(target);
        TargetCurtainActionWithoutAnim(target);
        fxPool.FailBoosterParticlePool.Play(target.Node.WorldPosition);
        var special = boosterType == BoosterType.BoardColorBomb ? CreateColorBomb(x, y, isRandomColor: true) : CreateSpecial(boosterType, x, y, false, false);
        special.generateByReward = true;
        TellBoosterGain(boosterType, source);
        UpdateCandySprite();
    }

    /// <summary>A piece that a tap has just made is spared by the explosions of that tap.</summary>
    private static void Protect(Tile special, bool on) => ((ISpecialPiece)special).newCandyProtected = on;
}
