namespace MatchGame.Common;

/// <summary>A block that falls like a candy.</summary>
public class MovableBlock : Block
{
    public MovableBlockType type;

    /// <summary>Another name that goals have for it.</summary>
    public MovableBlockType? countsAs;

    /// <summary>It counts when it has reached its goal, and not when it is hit.</summary>
    public bool countsOnArrival;

    /// <summary>Generators make no more of it than its goal asks for.</summary>
    public bool rationed;

    /// <summary>A light behind it, seen only while nothing covers its cell.</summary>
    public Node? effect;

    private Glow glow;

    /// <summary>What it is just now; a box that opens and closes stays one piece.</summary>
    public virtual MovableBlockType runtimeType => type;

    protected override void OnCreated()
    {
        base.OnCreated();
        glow = new Glow(effect);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (effect.Alive()) StringEventManager.Instance.AddEventListener(EventDefine.CurtainShowEvent, ShowEffect);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (effect.Alive()) StringEventManager.Instance.RemoveEventListener(EventDefine.CurtainShowEvent, ShowEffect);
    }

    private void ShowEffect(object? sender, object? args) => effect!.Active = !scene.IsTileAllCover(x, y);

    public override void UpdateLayerOrder()
    {
        base.UpdateLayerOrder();
        glow.PutBehind(GetSortOrder());
        if (effect.Alive() && scene is { level: not null }) ShowEffect(this, null);
    }

    public override void UpdateGameState(MatchGameState state)
    {
        if (countsOnArrival)
        {
            state.AddMovableBlockTemp(type);
            scene.CheckGoalCompletedTemp();
            return;
        }
        PieceRow<MovableBlockType>.Of(type).Count(state.AddMovableBlock);
        if (countsAs is { } other) state.AddMovableBlock(other);
    }

    public override bool CountsOnArrival => countsOnArrival;

    public override void CountArrival(MatchGameState state)
    {
        if (countsOnArrival) state.AddMovableBlock(type);
    }
}
