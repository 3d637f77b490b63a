namespace LumoGame;

/// <summary>A piece with "+1" that rises in the world and fades. No flow shows it at present.</summary>
[StandsReady]
public sealed class CollectPuzzlePiecesEffect : Component
{
    private const float Big = 1.5f, Small = .7f;

    public Graphic m_icon = null!, m_one = null!;
    public float moveTime = 1, fadeTime = .5f, moveY = 1;

    private Sequence? flight;

    public void Fly(Vector2 worldPos, bool isBig)
    {
        flight?.Kill();
        m_icon.Alpha = m_one.Alpha = 1;
        (Node.Scale, Node.WorldPosition) = (isBig ? Big : Small, worldPos);
        flight = Motion.Sequence().OwnedBy(this, endWithHiding: true)
            .Append(Node.MoveYTo(worldPos.Y + moveY, moveTime))
            .Insert(moveTime - fadeTime, m_icon.FadeTo(0, fadeTime))
            .Insert(moveTime - fadeTime, m_one.FadeTo(0, fadeTime));
    }
}
