namespace MatchGame.UI;

public sealed partial class GoalUiElement
{
    /// <summary>Its size in the goal panel.</summary>
    public const float RestScale = .8f;

    private const double LeastBurstGap = .1;

    private static readonly (float Scale, float Seconds)[] BounceSteps =
        [(1, .06f), (RestScale, .06f), (.7f, .05f), (RestScale, .05f), (.85f, .04f), (RestScale, .04f), (.77f, .03f), (RestScale, .03f)];

    private static readonly PerGame<double> nextBurst = new();

    public Particles particle = null!;

    private Sequence? scaleSequence;
    private ObjectPool? reachGoalPool;

    public void ReadyForReachGoal(Tile tile)
    {
        if (tile is DroppableBlock { type: DroppableBlockType.Coin }) reachGoalPool = tile.scene.fxPool.coinReachGoal;
    }

    /// <summary>Plays the prepared burst at a place of the interface, unless another one has just been played.</summary>
    public void ReachGoal(Vector2 position)
    {
        var now = Node.App.Clock.RealNow;
        if (!reachGoalPool.Alive() || now < nextBurst.Value) return;
        reachGoalPool.Play(MatchGameScene.Instance.InterfaceToBoard(position));
        (reachGoalPool, nextBurst.Value) = (null, now + LeastBurstGap);
    }

    public void PlayParticle() => particle.Play();

    public void Bounce()
    {
        scaleSequence?.Kill();
        scaleSequence = Motion.Sequence().OwnedBy(this);
        foreach (var (scale, seconds) in BounceSteps) scaleSequence.Append(Node.ScaleTo(scale, seconds).Ease(scale == RestScale ? Ease.InCirc : Ease.OutCirc));
    }

    private void Celebrate()
    {
        tickImage.Node.PopIn();
        Swell(image.Node);
        PlayParticle();
    }

    private static void Swell(Node node)
    {
        node.KillTweens(complete: true);
        node.PunchScale(new Vector2(.3f), .35f, vibrato: 4);
    }
}
