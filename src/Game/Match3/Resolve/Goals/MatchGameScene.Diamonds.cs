namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>The cells that have paid out in the bonus phase.</summary>
    private readonly HashSet<Cell> extraCoinTileList = [];

    /// <summary>The diamonds that a special piece is worth in the bonus phase.</summary>
    public static int GetExtraCoinCountForBooster(Tile tile) =>
        tile switch { CandyColorBomb => 8, WrappedCandy => 6, StripedCandy => 5, _ => 0 };

    public void AddExtraDiamond(int count)
    {
        gameState.AddExtraDiamondCount(count);
        UpdateGoals();
    }

    /// <summary>
    /// Flies diamonds from a piece to the goal panel. Those that arrive after this try count for nothing.
    /// </summary>
    public void ShowExtraDiamondAnimation(Tile tile, Action? completion, Action<int> arrival)
    {
        var (overlay, owner) = (TrailPlayUI.Instance, attempt);
        var from = Mark("TempFromObject", tile.Node);
        var to = Mark("TempToObject", gameUi.goalUi.Elements[0].Node);
        overlay.ShowExtraDiamondAni(from, to, consume: true, Done, sound: true, Arrive);

        Node Mark(string name, Node at) => new(name, overlay.Node) { WorldPosition = overlay.PlaceOf(at) };

        void Arrive(int index)
        {
            if (owner.Alive()) arrival(index);
        }

        void Done()
        {
            if (owner.Alive()) completion?.Invoke();
            from.Destroy();
            to.Destroy();
        }
    }

    private void AwardExtraDiamonds(Cell cell, Tile? tile)
    {
        if (!extraCoinTileList.Add(cell) || tile is not ISpecialPiece) return;
        ShowExtraDiamondAnimation(tile, null, index =>
        {
            if (index != 0) return;
            AddExtraDiamond(GetExtraCoinCountForBooster(tile));
            if (gameUi.goalUi.GetGoalUiElement<CollectExtraDiamondGoal>() is { } element) element.Bounce();
        });
    }
}
