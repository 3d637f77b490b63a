namespace MatchGame.Common;

[Flags]
public enum CloudCreaterDirectionType { None = 0, Up = 1, Down = 2, Left = 4, Right = 8 }

/// <summary>A block from which a cloud can grow into the next cell.</summary>
public abstract class CloudSource : SpecialBlock
{
    /// <summary>Puffs that fly to the right of their parent.</summary>
    public Particles ParticleSystems = null!;

    public abstract void PlayAnimation(CloudCreaterDirectionType direction, Action? completion);

    protected void Puff(CloudCreaterDirectionType direction)
    {
        ParticleSystems.Node.Parent!.LocalAngle = direction switch
        {
            CloudCreaterDirectionType.Up => 90,
            CloudCreaterDirectionType.Left => 180,
            CloudCreaterDirectionType.Down => 270,
            _ => 0,
        };
        ParticleSystems.Play();
    }
}

/// <summary>Grows after every move in which no cloud was hit.</summary>
public sealed class Cloud : CloudSource
{
    /// <summary>A lotion box has just left it; it sits out one growth.</summary>
    public bool FormBox { get; set; }

    /// <summary>A cloud, or something that will leave one.</summary>
    public static bool IsCloudy(Tile? piece) => piece is Cloud or Block { brings: nameof(SpecialBlockType.Cloud) };

    public override void PlayAnimation(CloudCreaterDirectionType direction, Action? completion)
    {
        Puff(direction);
        TryShowClickAnima();
        if (completion is not null) scene.attempt.After(ParticleSystems.Duration, completion);
    }

    protected override void DestroyBlockInternal(BlockHit hit)
    {
        base.DestroyBlockInternal(hit);
        scene.CanExpendCloud = false;
        SoundManager.instance.PlaySound("Cloud");
    }
}

/// <summary>Blows clouds out of its spouts; no hit removes it.</summary>
public sealed class CloudCreater : CloudSource
{
    public ParticleAnimationHandle ParticleAnimation = null!;

    /// <summary>Runs when the motion has come to its puff.</summary>
    public Action? AnimationCompletionAction { get; set; }

    /// <summary>
    /// Its spouts stand in the order of the directions; it shows those that its cell allows, or all when that names
    /// none.
    /// </summary>
    public override void UpdateLayerOrder()
    {
        base.UpdateLayerOrder();
        var open = scene is { level: not null } && scene.GetCandyLevelTile(x, y) is SpecialBlockTile cell
            ? cell.CloudCreaterDirection
            : 0;
        var spouts = mainSprite!.Node.FindAll<Inlay>(withHidden: true);
        for (var i = 0; i < spouts.Count; i++) spouts[i].Enabled = open == 0 || (open >> i & 1) != 0;
    }

    public override void PlayAnimation(CloudCreaterDirectionType direction, Action? completion)
    {
        AnimationCompletionAction = () =>
        {
            Puff(direction);
            ParticleAnimation.ParticlePlayCompletion = completion;
        };
        Trigger("Play");
    }

    // Any other motion would cut the puff short, and the board waits for its cloud.
    public override void TryShowClickAnima()
    {
        if (AnimationCompletionAction is null) base.TryShowClickAnima();
    }

    protected override bool AnswersHits => false;

    protected override bool ExtraDestroyLimit(BlockHit hit) => false;
}
