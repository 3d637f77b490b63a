namespace MatchGame.Common;

/// <summary>Falls to the bottom of the board, where it is collected; explosions leave it alone.</summary>
public class Collectable : Tile
{
    public CollectableType type;

    public override void CountArrival(MatchGameState state) => state.AddCollectable(type);

    public override bool CountsOnArrival => true;
}

public sealed class Plushtoy : Collectable
{
    public Sprite[] sprites = [];

    public void ShowImage(int index) => mainSprite!.Sprite = sprites[index];
}

/// <summary>Money that stands among the candies, and is won by an explosion in its cell or beside it.</summary>
public class DroppableBlock : Tile
{
    public DroppableBlockType type;

    public override void UpdateGameState(MatchGameState state) => state.AddDroppableBlock(type);
}

public sealed class Coin : DroppableBlock;
