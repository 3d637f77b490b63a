namespace MatchGame.UI;

public partial class GoalUiElement
{
    /// <summary>Its size in the goal panel.</summary>
    public const float RestScale = .8f;

    private const double LeastBurstGap = .1;

    private static readonly (float Scale, float Seconds)[] BounceSteps =
        [(1, .06f), (RestScale, .06f), (.7f, .05f), (RestScale, .05f), (.85f, .04f), (RestScale, .04f), (.77f, .03f),
            (RestScale, .03f)];

    /// <summary>Up and back. Pieces that arrive in every frame would hold it at its start for good.</summary>
    private static readonly float FirstBeat = BounceSteps[0].Seconds + BounceSteps[1].Seconds;

    private static readonly float BounceTime = BounceSteps.Sum(static step => step.Seconds);

    private static readonly PerGame<double> nextBurst = new();

    public Particles particle = null!;

    private Tween? scaleSequence;
    private ObjectPool? reachGoalPool;

    public void ReadyForReachGoal(Tile? tile)
    {
        if (tile is DroppableBlock { type: DroppableBlockType.Coin }) reachGoalPool = tile.scene.fxPool.coinReachGoal;
    }

    /// <summary>
    /// Plays the prepared burst at a place of the interface, unless another one has just been played.
    /// </summary>
    public void ReachGoal(Vector2 position)
    {
        var now = Node.App.Clock.RealNow;
        if (!reachGoalPool.Alive() || now < nextBurst.Value) return;
        reachGoalPool.Play(MatchGameScene.Instance.InterfaceToBoard(position));
        reachGoalPool = null;
        nextBurst.Value = now + LeastBurstGap;
    }

    public void PlayParticle() => particle.Play();

    public void Bounce()
    {
        if (scaleSequence is { Alive: true } running && running.Position < FirstBeat) return;
        scaleSequence?.Kill();
        var start = Node.Scale;
        scaleSequence = Motion.Float(0, BounceTime, BounceTime, time => Node.Scale = BounceAt(time, start))
            .Ease(Ease.Linear).OwnedBy(this);
    }

    // One tween for all steps: every piece that arrives starts it anew.
    private static float BounceAt(float time, float from)
    {
        foreach (var (scale, seconds) in BounceSteps)
        {
            if (time < seconds)
                return float.Lerp(from, scale, (scale == RestScale ? Ease.InCirc : Ease.OutCirc).At(time / seconds));
            time -= seconds;
            from = scale;
        }
        return from;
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
