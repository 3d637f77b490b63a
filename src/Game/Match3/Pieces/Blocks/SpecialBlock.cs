namespace MatchGame.Common;

/// <summary>A block that stays in its cell.</summary>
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

    public override void UpdateGameState(MatchGameState state) =>
        PieceRow<SpecialBlockType>.Of(type).Count(state.AddSpecialBlock);
}

/// <summary>
/// A block that hits do not break. It takes one until the board has fallen, but any number of fly pieces.
/// </summary>
public abstract class LastingBlock : SpecialBlock
{
    public virtual void ShowThrow() => Trigger("Throw");

    protected sealed override bool ExtraDestroyLimit(BlockHit hit) => !Breaking;

    protected sealed override void DestroyBlockInternal(BlockHit hit)
    {
        Breaking = hit.explosionType != ExplosionType.Fly;
        TakeHit(hit);
    }

    protected abstract void TakeHit(BlockHit hit);
}

/// <summary>A wall, or the unseen filling of a hole.</summary>
public sealed class Unbreakable : SpecialBlock;
