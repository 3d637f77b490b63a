namespace MatchGame.Common;

/// <summary>A block that stays in its cell. Without a class of its own it breaks at the first hit.</summary>
public class SpecialBlock : Block
{
    public SpecialBlockType type;

    /// <summary>It is playing its breaking motion; classes that have one refuse hits meanwhile.</summary>
    public bool Breaking { get; set; }

    public override void Init()
    {
        base.Init();
        Breaking = false;
    }

    public override void OnGravityEnd()
    {
        base.OnGravityEnd();
        Breaking = false;
    }

    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at) => pool.GetSpecialBlockExplosion(type).TryPlay(at);

    public override void UpdateGameState(MatchGameState state)
    {
        state.AddSpecialBlock(type);
        if (type == SpecialBlockType.Snow3) state.AddSpecialBlock(SpecialBlockType.Snow2);
        if (type is SpecialBlockType.Snow3 or SpecialBlockType.Snow2) state.AddSpecialBlock(SpecialBlockType.Snow);
    }

    protected override void DestroyBlockInternal(BlockHit hit) => Break(Node.WorldPosition);
}

/// <summary>A wall, or the unseen filling of a hole.</summary>
public sealed class Unbreakable : SpecialBlock;
