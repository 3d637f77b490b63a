namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const float BuzzTime = .2f, HardBuzz = .25f, SoftBuzz = .1f, BuzzRandomness = 30;
    private const int BuzzVibrato = 20;

    /// <summary>The next striped piece that a group makes lies; lessons ask for it.</summary>
    public bool guideCompose { get; set; }

    /// <summary>What a tap on a piece does.</summary>
    public void HandleInputClick(Tile tapped)
    {
        if (currentLimit == 0) return;
        UIManager.ShakePhone();
        operaType = OperationType.Click;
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
            operaType = OperationType.None;
            return;
        }
        PerformMove();
        ShowCollectIcon(tapped, group);
        var cell = tapped.pos;
        var special = MakeSpecial(group, (Candy)tapped);
        ExplodeTiles(new ExplosionData
        {
            id = NewExplosionId(),
            tilesPos = group.tiles.ConvertAll(static tile => tile.pos),
            floorAffect = group.tiles.Exists(HasFloor),
        });
        if (special.Alive()) EnterCachedTile(special, cell);
        AdvanceGuide();
        ForEachTile<Tile>(static (_, tile) => tile.AfterClick(Tile.PlayerClickType.Match));
        ApplyGravity();
    }

    /// <summary>The piece that a large group leaves behind. It waits beside the board until the group has gone.</summary>
    private Tile? MakeSpecial(Match group, Candy tapped)
    {
        var (x, y) = tapped.pos;
        var special = group.tiles.Count switch
        {
            >= composeColorCandyCount => CreateColorBomb(x, y, isCachedTile: true, isPlayerMatch: true),
            >= composeWrappedCandyCount => CreateWrappedTile(x, y, isCachedTile: true, isPlayerMatch: true),
            >= composeStripedCandyCount when NextStripeLies() => CreateHorizontalStripedTile(x, y, isCachedTile: true, isPlayerMatch: true),
            >= composeStripedCandyCount => CreateVerticalStripedTile(x, y, isCachedTile: true, isPlayerMatch: true),
            _ => null,
        };
        if (!special.Alive()) return null;
        if (special is CandyColorBomb bomb) bomb.SetColor(tapped.color);
        SoundManager.instance.PlaySound("daojuhecheng");
        group.willCreateBomb = true;
        OnCreateCachedTile(special, x, y);
        AddFlagCount(Flag.MatchTileCreatingBooster);
        TileSpawnAnimation(special, group, () => MinusFlagCount(Flag.MatchTileCreatingBooster));
        return special;
    }

    private bool NextStripeLies()
    {
        var lies = guideCompose || Node.App.Rules.Range(0, 2) == 1;
        guideCompose = false;
        return lies;
    }

    private void EnterCachedTile(Tile special, Cell cell)
    {
        var index = IndexOf(cell.x, cell.y);
        cachedTiles[index] = null;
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
        if (group.tiles.Count > 0) MergeSpecials(group, tapped);
        else FireAlone(tapped);
        AdvanceGuide();
    }

    private void FireAlone(Tile special)
    {
        var (x, y) = special.pos;
        Protect(special, false);
        RecordBoosterUse(special);
        switch (special)
        {
            case WrappedCandy:
                BombBoosterExtension.Explode(x, y, this, HasFloor(special));
                Buzz(HardBuzz, HardBuzz);
                break;
            case StripedCandy { direction: StripeDirection.Vertical }:
                StripedCandyExtension.ExplodeColumn(x, y, this, explodeMultiTimes: false, forceFloorEffect: false, collectable: true);
                Buzz(0, HardBuzz);
                break;
            case StripedCandy:
                StripedCandyExtension.ExplodeRow(x, y, this, explodeMultiTimes: false, forceFloorEffect: false, collectable: true);
                Buzz(HardBuzz, 0);
                break;
            case CandyColorBomb:
                if (!TestMode) ExplodeColorBomb(special);
                break;
            default:
                new FlyCandyCombo { tileA = special }.Resolve(this, special);
                Buzz(SoftBuzz, SoftBuzz);
                break;
        }
    }

    private void Buzz(float xStrength, float yStrength) => BuzzRootObject(BuzzTime, xStrength, yStrength, BuzzVibrato, BuzzRandomness);
}
