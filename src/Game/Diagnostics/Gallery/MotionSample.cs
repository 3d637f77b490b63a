/*
 * Builds the tween chosen by shows and repeats it with a rest in between. Begin wraps what Make
 * returns in a looping sequence owned by this component. Places are worked out from where the node
 * stands when Make runs, so the sample can lie anywhere on a page.
 */
namespace LumoGame;

/// <summary>Plays one kind of tween again and again, for the gallery.</summary>
public sealed class MotionSample : LoopingMotion
{
    public enum Kind { Jump, Path, Bezier, Shake, Punch, Sequence, Colour, Fill, Size, Count, Type }

    private const float Seconds = 1.4f, Rest = .5f, Reach = 30;

    public Kind shows;

    /// <summary>
    /// A round lasts 1.4 seconds and then .5 of rest.
    /// </summary>
    protected override Tween Begin() => Motion.Sequence().Append(Make()).Wait(Rest).Loop().OwnedBy(this);

    /// <summary>
    /// Colour and Fill need an Image on the node, Count and Type a Label. The sequence splits its
    /// time: .7 seconds to move and turn together, then .7 to grow.
    /// </summary>
    private Tween Make() => shows switch
    {
        Kind.Jump => Node.JumpTo(Across, Reach, 2, Seconds, Space.Anchored).Ease(Ease.Linear),
        Kind.Path => Node.Follow([Here + new Vector2(Reach), Across, Here + new Vector2(Reach, -Reach / 2), Here],
            Seconds, space: Space.Anchored),
        Kind.Bezier => Node.FollowBezier([Across, Here + new Vector2(0, 2 * Reach), Across - new Vector2(0, Reach)],
            Seconds, Space.Anchored),
        Kind.Shake => Node.Shake(Seconds, new Vector2(8), space: Space.Anchored),
        Kind.Punch => Node.PunchScale(new Vector2(.4f), Seconds, vibrato: 5),
        Kind.Sequence => Motion.Sequence().Append(Node.MoveTo(Across, Seconds / 2, Space.Anchored))
            .Join(Node.TurnBy(-360, Seconds / 2))
            .Append(Node.ScaleTo(1.4f, Seconds / 2).Ease(Ease.OutElastic)),
        Kind.Colour => Get<Image>()!.ColorTo(Color.Parse("#F2458F"), Seconds),
        Kind.Fill => Get<Image>()!.FillTo(1, Seconds).From(0),
        Kind.Size => Node.SizeTo(Node.Size + new Vector2(Reach), Seconds).Ease(Ease.OutBack),
        Kind.Count => Get<Label>()!.DOIntText(0, 2450, Seconds),
        _ => Get<Label>()!.TypeOut(Seconds),
    };

    private Vector2 Here => Node.AnchoredPosition;

    /// <summary>
    /// 60 to the right of Here, twice the reach.
    /// </summary>
    private Vector2 Across => Here + new Vector2(2 * Reach, 0);
}
