namespace MatchGame.Scenes;

/// <summary>
/// One try at a level. It owns that try's routines, timers, tweens and flying copies, so that none reaches the next.
/// </summary>
public sealed class Attempt : Component
{
    private const int WeightPerFrame = 10;

    private readonly List<Node> kept = [];

    /// <summary>What is spread over frames; the board counts as busy while some of it waits.</summary>
    public FrameActionHelper Work { get; } = new(WeightPerFrame);

    public Sequence Sequence() => Motion.Sequence().OwnedBy(this);

    /// <summary>Destroys a node that stands elsewhere when this try ends.</summary>
    public Node Keep(Node node)
    {
        kept.RemoveAll(static known => !known.Alive());
        kept.Add(node);
        return node;
    }

    protected override void OnDestroyed() => kept.ForEach(static node => node.Destroy());
}

public sealed partial class MatchGameScene
{
    /// <summary>Destroyed between two tries; what is started on it then never runs.</summary>
    public Attempt attempt { get; private set; } = null!;

    /// <summary>What the features change about this try.</summary>
    public LevelPerks perks { get; private set; } = new();

    private void BeginAttempt()
    {
        EndAttempt();
        perks = LevelEvents.Instance.AskPerks();
        attempt = new Node(nameof(Attempt), Node).Add<Attempt>();
    }

    /// <summary>Does a piece of work in one of the next frames, as many a frame as their weights allow.</summary>
    public void ActionAsync(int weight, Action action) => attempt.Work.AddAction(weight, action);

    public void EndAttempt()
    {
        if (!attempt.Alive()) return;
        attempt.Node.Destroy();
        EndWhatBelongsToTry();
    }
}
