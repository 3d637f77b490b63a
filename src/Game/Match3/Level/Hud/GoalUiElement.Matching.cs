namespace MatchGame.UI;

public partial class GoalUiElement
{
    /// <summary>Whether a colour, or a type of ground, cover, block or find, counts for this goal.</summary>
    public bool IsTargetGoal(Enum kind) => currentCandyGoal?.Subject is { } wanted
        && (wanted.Equals(kind) || (wanted, kind) is (ElementType.Ice, ElementType.Ice2 or ElementType.Ice3));

    /// <summary>Whether this piece flies here when it leaves the board.</summary>
    public bool IsTargetGoal(Tile? tile) => (currentCandyGoal, tile) switch
    {
        (CollectCandyGoal goal, Candy candy) => candy.CanHorizontalOrVerticalMatch() && candy.color == goal.candyType,
        (CollectSpecialBlockGoal goal, SpecialBlock block) => block.type == goal.specialBlockType
            || (goal.specialBlockType, block.type)
                is (SpecialBlockType.Snow, SpecialBlockType.Snow2 or SpecialBlockType.Snow3),
        (CollectMovableBlockGoal goal, MovableBlock block) =>
            block.type is not (MovableBlockType.Vase or MovableBlockType.Missile or MovableBlockType.MagicHat)
            && (block.type == goal.blockType || block.type == goal.LastStage),
        (CollectObstacleGoal goal, JewelBoxOpenBlock) => goal.obstacleType == ObstacleType.Jewel,
        (CollectCollectableGoal goal, Collectable find) => find.type == goal.collectableType,
        (DestroyAllCloudGoal, Cloud) => true,
        (CollectCoinGoal or CollectExtraCoinGoal, DroppableBlock { type: DroppableBlockType.Coin }) => true,
        _ => false,
    };
}
