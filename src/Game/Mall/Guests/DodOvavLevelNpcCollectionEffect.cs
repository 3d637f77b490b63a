namespace LumoGame;

/// <summary>
/// A collected stamp: its guest looks up where the candy was, then the stamp flies to the card. It removes itself.
/// </summary>
public sealed class DodOvavLevelNpcCollectionEffect : Component
{
    private const float RiseTime = 1, RiseHeight = 26, FadeTime = .35f, FlightDelay = .8f;

    public CanvasGroup presentation = null!;
    public Image character = null!;
    public Node stamp = null!, trail = null!;

    private Sequence? timeline;
    private Vector2 start;
    private Action<DodOvavLevelNpcCollectionEffect> finished = null!;

    public DodOvavLevelNpcCard Card { get; private set; } = null!;

    private static FlightLook Look => FlightLook.Named("stamp");

    /// <summary>The call comes once, with the stamp's arrival or with <see cref="Complete"/>.</summary>
    public void Play(DodOvavLevelNpcCard card, Action<DodOvavLevelNpcCollectionEffect> onFinished)
    {
        Card = card;
        finished = onFinished;
        character.Sprite = card.portrait.Sprite;
        var shown = presentation.Node;
        timeline = Motion.Sequence().OwnedBy(this)
            .Append(shown.MoveYTo(RiseHeight, RiseTime, Space.Local).Ease(Ease.OutSine))
            .Insert(RiseTime - FadeTime, presentation.FadeTo(0, FadeTime))
            .CallAt(FlightDelay, TakeOff)
            .Insert(FlightDelay, Motion.Float(0, 1, Look.seconds, FlyTo).Ease(Look.ease))
            .OnComplete(Arrive);
    }

    public void Complete()
    {
        if (timeline is not { Alive: true } running) return;
        running.Kill();
        Arrive();
    }

    private void TakeOff()
    {
        stamp.SetParent(Node, keepWorld: true);
        start = stamp.LocalPosition;
        trail.Active = true;
    }

    /// <summary>The card may still be on the move.</summary>
    private void FlyTo(float share) =>
        stamp.LocalPosition = Look.Way(start, Node.ToLocal(Card.Target.WorldPosition))(share);

    private void Arrive()
    {
        finished(this);
        Node.Destroy();
    }
}
