namespace MatchGame.Common;

/// <summary>A block that sends one prize to its goal for each hit.</summary>
public abstract class Dispenser : LastingBlock
{
    public Takeoff takeoff = null!;

    public ObstacleType Prize => Enum.Parse<ObstacleType>(brings!);

    public override void UpdateGameState(MatchGameState state) => state.AddObstacleTemp(Prize);

    public override void CountArrival(MatchGameState state) => state.AddObstacle(Prize);

    public override bool CountsOnArrival => true;

    /// <summary>It has prizes to give, and those on their way don't meet the goal yet.</summary>
    protected sealed override bool AnswersHits =>
        scene.OpenGoal(Prize) is { } goal && !goal.IsCompleteTemp(scene.gameState);

    protected sealed override void TakeHit(BlockHit hit)
    {
        if (scene.OpenGoal(Prize) is not { } goal) return;
        UpdateGameState(scene.gameState);
        scene.CheckGoalCompletedTemp();
        scene.SendPrize(this);
        ShowThrow();
        ShowExplosionFx(scene.fxPool);
        if (hitSound is not null) SoundManager.instance.PlaySound(hitSound);
        if (goal.IsCompleteTemp(scene.gameState)) OnLastPrize();
    }

    protected virtual void OnLastPrize() { }

    /// <summary>All of its kind leave the board together.</summary>
    protected void DestroyAllSameObj(ObjectPool effect, string sound)
    {
        SoundManager.instance.PlaySound(sound);
        foreach (var block in scene.tiles.OfType<Dispenser>().Where(other => other.type == type).ToList())
        {
            effect.Play(block.Node.WorldPosition);
            scene.RemoveTile(block);
        }
        scene.ApplyGravity();
    }
}

/// <summary>Takes a photo at each hit, and stays to the end of the level.</summary>
public sealed class CameraBlock : Dispenser;

/// <summary>Gives bones until the goal has enough.</summary>
public sealed class BoneCansBlock : Dispenser
{
    protected override void OnLastPrize() => DestroyAllSameObj(scene.fxPool.BoneCansOpenPool, "BoneCansBroken");
}

/// <summary>Lets puppies out until the goal has enough; one always looks over its rim.</summary>
public sealed class ToteBagBlock : Dispenser
{
    private const float FirstIdle = 3, IdleGap = 6, JumpChance = .4f;

    /// <summary>Moves the puppy alone.</summary>
    public Animator m_Animation = null!;

    /// <summary>The puppy and the bag's front, which lie over the main picture.</summary>
    public Image[] parts = [];

    private OwnedTimer? m_GuideTimer;

    public override void Init()
    {
        base.Init();
        IdleAfter(FirstIdle);
    }

    public override void OnDeSpawn() => m_GuideTimer?.Cancel();

    public override void UpdateLayerOrder()
    {
        base.UpdateLayerOrder();
        foreach (var part in parts) part.Order = GetSortOrder();
    }

    public override void ShowThrow()
    {
        base.ShowThrow();
        m_Animation.Play("Next");
    }

    // A second hit of the same blast would cut its jump short.
    protected override bool ShakesAt(BlockHit hit) => !Breaking;

    protected override void OnLastPrize() => DestroyAllSameObj(scene.fxPool.ToteBagFxPoolNew, "xiaogou3");

    private void IdleAfter(float seconds)
    {
        m_GuideTimer?.Cancel();
        m_GuideTimer = After(seconds, SelectIdelAnimation);
    }

    private void SelectIdelAnimation()
    {
        if (!ActiveAndEnabled) return;
        m_Animation.Play(Node.App.Looks.Range(0f, 1f) < JumpChance ? "Jump" : "idle");
        IdleAfter(IdleGap);
    }
}
