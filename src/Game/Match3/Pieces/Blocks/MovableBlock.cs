namespace MatchGame.Common;

/// <summary>A block that falls like a candy. Without a class of its own it breaks at the first hit, with the sound of its type's name.</summary>
public class MovableBlock : Block
{
    public MovableBlockType type;

    /// <summary>A light behind it, seen only while nothing covers its cell.</summary>
    public Node? effect;

    public AnimatorObj? animatorObj;
    public Sprite[] changeSprites = [];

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
    }

    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at) => pool.GetMovableBlockExplosion(type).TryPlay(at);

    public override void UpdateGameState(MatchGameState state)
    {
        // A loose pearl really counts when it arrives at its goal.
        if (type == MovableBlockType.MovableSnow2)
        {
            state.AddMovableBlockTemp(type);
            CheckGoalCompletedTemp();
            return;
        }
        state.AddMovableBlock(type);
        if (type == MovableBlockType.Pearl3) state.AddMovableBlock(MovableBlockType.Pearl4);
    }

    /// <summary>Tells the board when the loose pearls in flight complete the level.</summary>
    private void CheckGoalCompletedTemp()
    {
        var state = scene.gameState;
        if (scene.level.goals.All(Met)) scene.AddFlagCount(Flag.CompletedGoals);

        bool Met(CandyGoal goal) =>
            goal is CollectMovableBlockGoal { blockType: MovableBlockType.MovableSnow2 } pearls ? pearls.IsCompleteTemp(state) : goal.IsComplete(state);
    }

    /// <summary>Counts it and puts the piece of its next layer in its place, which the same explosion leaves alone.</summary>
    protected MovableBlock ReplaceWithStage(MovableBlockType stage)
    {
        UpdateGameState(scene.gameState);
        var next = scene.tilePool.GetMovableBlockPool(stage)!.Take<MovableBlock>();
        scene.OnCreateTile(next, x, y);
        scene.HandOverPath(this, next);
        next.explosionIdList.AddRange(explosionIdList);
        scene.TargetAction(this);
        return next;
    }

    protected override void DestroyBlockInternal(BlockHit hit)
    {
        Break(scene.GetPosition(x, y));
        SoundManager.instance.PlaySound(type.ToString());
    }
}
