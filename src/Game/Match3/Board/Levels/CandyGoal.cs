using System.Text.Json.Serialization;

namespace MatchGame.Common;

/// <summary>Something that a level asks for.</summary>
[JsonDerivedType(typeof(CollectCandyGoal), "MatchGame.Common.CollectCandyGoal")]
[JsonDerivedType(typeof(CollectObstacleGoal), "MatchGame.Common.CollectObstacleGoal")]
[JsonDerivedType(typeof(CollectElementGoal), "MatchGame.Common.CollectElementGoal")]
[JsonDerivedType(typeof(CollectCoverGoal), "MatchGame.Common.CollectCoverGoal")]
[JsonDerivedType(typeof(CollectSpecialBlockGoal), "MatchGame.Common.CollectSpecialBlockGoal")]
[JsonDerivedType(typeof(CollectCollectableGoal), "MatchGame.Common.CollectCollectableGoal")]
[JsonDerivedType(typeof(CollectMovableBlockGoal), "MatchGame.Common.CollectMovableBlockGoal")]
[JsonDerivedType(typeof(DestroyAllCloudGoal), "MatchGame.Common.DestroyAllCloudGoal")]
[JsonDerivedType(typeof(CollectCoinGoal), "MatchGame.Common.CollectCoinGoal")]
[JsonDerivedType(typeof(CollectExtraCoinGoal), "MatchGame.Common.CollectExtraCoinGoal")]
[JsonDerivedType(typeof(CollectExtraDiamondGoal), "MatchGame.Common.CollectExtraDiamondGoal")]
public abstract class CandyGoal
{
    /// <summary>The kind of piece that it is about.</summary>
    [JsonIgnore]
    public abstract Enum Subject { get; }

    public abstract bool IsComplete(MatchGameState state);

    /// <summary>What has been collected for it.</summary>
    public virtual int Count(MatchGameState state) => 0;

    /// <summary>What is still missing.</summary>
    public virtual int Left(MatchGameState state) => 0;

    /// <summary>Something on the board may still bring more of the kind and raise it.</summary>
    [JsonIgnore]
    public bool MayGrow { get; set; }

    /// <summary>Whether a goal that counts arrivals is met once everything in flight has arrived.</summary>
    public virtual bool IsCompleteTemp(MatchGameState state) => false;

    /// <summary>What is still missing, as the records of played levels write it.</summary>
    public abstract string GetLeftAmountString(MatchGameState state);

    /// <summary>More of the kind has appeared on the board.</summary>
    public virtual void AddAmount(int addCount) { }

    /// <summary>The name that links the goal to a generator.</summary>
    public virtual string GetTypeString() => "";

    /// <summary>Whether a piece that leaves the board adds to it.</summary>
    public virtual bool Wants(Tile piece) => false;
}

/// <summary>A goal that is met by a number of pieces of one kind.</summary>
public abstract class CountedGoal : CandyGoal
{
    public int amount;

    /// <summary>The counter that decides.</summary>
    public abstract override int Count(MatchGameState state);

    public sealed override int Left(MatchGameState state) => Math.Max(0, amount - Count(state));

    /// <summary>The counter that the records of played levels tell.</summary>
    protected virtual int CountShown(MatchGameState state) => Count(state);

    public sealed override bool IsComplete(MatchGameState state) => Count(state) >= amount;

    public sealed override void AddAmount(int addCount) => amount += addCount;

    public sealed override string ToString() => Text(amount);

    public sealed override string GetLeftAmountString(MatchGameState state) =>
        Text(Math.Max(0, amount - CountShown(state)));

    private protected string Kind => Subject.ToString();

    public override string GetTypeString() => Kind;

    private string Text(int number) => $"\"{Kind}\":{number}";
}

public sealed class CollectCandyGoal : CountedGoal
{
    public CandyColor candyType;

    public override Enum Subject => candyType;

    public override int Count(MatchGameState state) => state.collectedCandies[candyType];

    public override bool Wants(Tile piece) =>
        piece is Candy candy && candy.CanHorizontalOrVerticalMatch() && candy.color == candyType;
}

public sealed class CollectObstacleGoal : CountedGoal
{
    public ObstacleType obstacleType;

    public override Enum Subject => obstacleType;

    public override int Count(MatchGameState state) => state.collectedObstacle[obstacleType];

    public override bool IsCompleteTemp(MatchGameState state) => state.collectedObstacleTemp[obstacleType] >= amount;

    public override bool Wants(Tile piece) => piece is Block { brings: { } prize } && prize == Kind;
}

public sealed class CollectElementGoal : CountedGoal
{
    public ElementType elementType;

    public override Enum Subject => elementType;

    public override int Count(MatchGameState state) => state.collectedElements[elementType];
}

public sealed class CollectCoverGoal : CountedGoal
{
    public CoverType coverType;

    public override Enum Subject => coverType;

    public override int Count(MatchGameState state) => state.collectedCovers[coverType];
}

public sealed class CollectSpecialBlockGoal : CountedGoal
{
    public SpecialBlockType specialBlockType;

    public override Enum Subject => specialBlockType;

    public override int Count(MatchGameState state) =>
        state.collectedSpecialBlocks[PieceRow<SpecialBlockType>.LastOf(specialBlockType)];

    public override bool Wants(Tile piece) =>
        piece is SpecialBlock block && PieceRow<SpecialBlockType>.Of(block.type).CountsFor(specialBlockType);
}

public sealed class CollectCollectableGoal : CountedGoal
{
    public CollectableType collectableType;

    public override Enum Subject => collectableType;

    public override int Count(MatchGameState state) => state.collectedCollectables[collectableType];

    public override bool IsCompleteTemp(MatchGameState state) =>
        state.collectedCollectablesTemp[collectableType] >= amount;

    public override bool Wants(Tile piece) => piece is Collectable find && find.type == collectableType;
}

public sealed class CollectMovableBlockGoal : CountedGoal
{
    public MovableBlockType blockType;

    /// <summary>What generators make of it: its first stage, if the goal has a name of its own.</summary>
    private MovableBlockType Made =>
        PieceRow<MovableBlockType>.Find(blockType) is { } row && row.Type != blockType ? row.Kind : blockType;

    /// <summary>Generators make no more than it asks for.</summary>
    [JsonIgnore]
    public bool IsRationed => PieceRow<MovableBlockType>.Find(Made)?.Template is MovableBlock { rationed: true };

    public override Enum Subject => blockType;

    public override int Count(MatchGameState state) =>
        state.collectedMovableBlocks[PieceRow<MovableBlockType>.LastOf(blockType)];

    protected override int CountShown(MatchGameState state) => state.collectedMovableBlocks[blockType];

    public override bool IsCompleteTemp(MatchGameState state) => state.collectedMovableBlocksTemp[blockType] >= amount;

    public override string GetTypeString() => Made.ToString();

    public override bool Wants(Tile piece) =>
        piece is MovableBlock block && PieceRow<MovableBlockType>.Of(block.type).CountsFor(blockType);
}

public sealed class DestroyAllCloudGoal : CandyGoal
{
    public override Enum Subject => SpecialBlockType.Cloud;

    public override bool IsComplete(MatchGameState state) => state.destroyedAllClouds;

    public override int Left(MatchGameState state) => state.clouds;

    public override string ToString() => "\"cloud\":1";

    public override string GetLeftAmountString(MatchGameState state) => ToString();

    public override bool Wants(Tile piece) => piece is Cloud;
}

/// <summary>Asks for as much as can be had until the moves are used up.</summary>
public abstract class MoneyGoal : CandyGoal
{
    private protected virtual DroppableBlockType Kind => DroppableBlockType.Coin;

    public sealed override Enum Subject => Kind;

    public sealed override int Count(MatchGameState state) => state.collectedDroppableBlocks[Kind];

    public sealed override bool IsComplete(MatchGameState state) => state.consumeAllMoves;

    public sealed override string ToString() => "\"coin\":0";

    public sealed override string GetLeftAmountString(MatchGameState state) => $"\"coin\":{Count(state)}";

    public sealed override bool Wants(Tile piece) => piece is DroppableBlock money && money.type == Kind;
}

public sealed class CollectCoinGoal : MoneyGoal;

public sealed class CollectExtraCoinGoal : MoneyGoal;

public sealed class CollectExtraDiamondGoal : MoneyGoal
{
    private protected override DroppableBlockType Kind => DroppableBlockType.Diamond;
}
