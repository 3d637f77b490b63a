namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private readonly Match shownGroup = new();
    private readonly HashSet<Tile> shownPieces = [];

    /// <summary>A move has been made since the changeable candies last changed.</summary>
    public bool CanChangeChangeableCandy { get; set; }

    /// <summary>
    /// Lets candies show the special piece that their group would make, and special pieces whether they touch another.
    /// </summary>
    public void UpdateCandySprite()
    {
        shownPieces.Clear();
        foreach (var tile in tiles)
        {
            if (!tile.Alive() || shownPieces.Contains(tile)) continue;
            UpdateCandySprite(tile);
            foreach (var member in shownGroup.tiles) shownPieces.Add(member);
        }
    }

    /// <summary>The same for one piece and its group. Candies that fall keep their look until they land.</summary>
    public void UpdateCandySprite(Tile tile)
    {
        var group = shownGroup.tiles;
        group.Clear();
        if (IsSpecialCandy(tile)) DoSpecialMatch(tile);
        else if (tile is Candy own)
        {
            GetMatches(tile, shownGroup);
            if (group.Count == 0) own.UpdateSpriteByMatch(0);
            foreach (var member in group)
                if (member is Candy candy && !IsFalling(candy)) candy.UpdateSpriteByMatch(group.Count);
        }
    }

    /// <summary>The groups beside a cell may have changed with it.</summary>
    public void ChangeSprite(int x, int y)
    {
        foreach (var side in Sides)
            if (GetCandy(x + side.x, y + side.y) is { } candy) UpdateCandySprite(candy);
    }

    private void ChangeChangeableCandy()
    {
        if (!CanChangeChangeableCandy) return;
        CanChangeChangeableCandy = false;
        for (var index = 0; index < tiles.Count; index++)
            if (tiles[index] is ChangeableCandy candy) ChangeColor(candy);
    }

    private void ChangeColor(ChangeableCandy old)
    {
        var color = GetRandomColor(old.x, old.y, old.color, runtime: true);
        if (color == old.color) Log.Warning($"======= ChangeChangeableCandy {old.x},{old.y}  {color}");
        var candy = tilePool.GetChangeableCandyPool(color).Take<Candy>();
        OnCreateTile(candy, old.x, old.y);
        candy.FadeIn();
        candy.InitHolidayGift(old.holidyGift);
        ReturnObject(old);
        fxPool.changeableParticles.Play(GetPosition(old.x, old.y));
    }
}
