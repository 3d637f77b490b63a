/*
 * Plays one feeling at a time as an emoji, using two sequences on separate nodes. The life
 * sequence raises, scales and fades the bubble in, lets it stay and then sends it away; the hover
 * sequence bobs the second node in between, so the two movements never write to the same position.
 * Play first stops what is running, then resets both nodes and builds both sequences. The natural
 * end goes through Complete, which hides the node and reports back, while Stop ends everything
 * without a report.
 */
namespace LumoGame;

public enum DodOvavNpcEmojiType
{
    Heart, Broken, Happy, Love, Nice, Sad,
}

/// <summary>What somebody feels, in a bubble that pops up, hovers and floats away. Its tip is on the node.</summary>
public sealed class DodOvavNpcEmojiView : Component
{
    /// <summary>
    /// GrowShare splits the appearing: .18 of the .25 seconds grow the bubble to 1.2, and the other
    /// .07 settle it at 1.
    /// </summary>
    private const float AppearTime = .25f, AppearHeight = 10, GrowShare = .72f, HoverHeight = 5, HoverTime = .4f,
        LeaveTime = .3f;

    public Node Rising = null!, Hovering = null!;
    public Image Emoji = null!;

    /// <summary>Seconds that it stays, and the height that it leaves by.</summary>
    public Vector2 Stay = new(1.5f, 2), LeaveHeight = new(20, 30);

    private Sequence? life, hover;
    private Action<DodOvavNpcEmojiView>? completed;
    /// <summary>
    /// The bubble's own fade, kept apart from OwnerAlpha so that either can change while the other
    /// stays. Both setters write the product: .5 here and .5 for the owner show .25.
    /// </summary>
    private float alpha;

    public bool IsPlaying => life is not null;

    /// <summary>How well its owner is seen.</summary>
    public float OwnerAlpha
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Emoji.Alpha = alpha * field;
        }
    } = 1;

    /// <param name="onCompleted">Not when it is stopped before.</param>
    /// <returns>False for a feeling without a picture.</returns>
    public bool Play(DodOvavNpcEmojiType emojiType, Action<DodOvavNpcEmojiView>? onCompleted)
    {
        // The picture is looked up before Stop, so a refused feeling leaves a running bubble and
        // its callback untouched.
        if (MallArt.Feeling(emojiType) is not { } sprite) return false;
        Stop();
        Emoji.Sprite = sprite;
        completed = onCompleted;
        // Has to follow Stop, which switches the node off.
        Node.Active = true;
        Rising.AnchoredPosition = Vector2.Zero;
        Rising.Scale = 0;
        Hovering.AnchoredPosition = Vector2.Zero;
        Fade(0);
        var luck = Node.App.Looks;
        // With the default Stay the leaving starts 1.75 to 2.25 seconds after Play and takes .3
        // more.
        var leaveAt = AppearTime + luck.Range(Stay.X, Stay.Y);
        life = Motion.Sequence().OwnedBy(this).RealTime();
        // OutBack runs past its target before it settles; Fade clamps that surplus, while height
        // and scale show it as a bounce.
        life.Insert(0, Motion.Float(0, 1, AppearTime, Fade).Ease(Ease.OutBack))
            .Insert(0, Rising.MoveYTo(AppearHeight, AppearTime, Space.Anchored).Ease(Ease.OutBack))
            .Insert(0, Rising.ScaleTo(1.2f, AppearTime * GrowShare).Ease(Ease.OutBack))
            .Insert(AppearTime * GrowShare, Rising.ScaleTo(1, AppearTime * (1 - GrowShare)).Ease(Ease.OutSine))
            .CallAt(leaveAt, StopHover)
            .Insert(leaveAt, Rising.MoveYTo(AppearHeight + luck.Range(LeaveHeight.X, LeaveHeight.Y), LeaveTime,
                Space.Anchored).Ease(Ease.InCubic))
            .Insert(leaveAt, Motion.Float(1, 0, LeaveTime, Fade).Ease(Ease.InCubic))
            .Insert(leaveAt, Rising.ScaleTo(.8f, LeaveTime).Ease(Ease.InCubic))
            .OnComplete(Complete);
        hover = Motion.Sequence().OwnedBy(this).RealTime().Delay(AppearTime);
        // Up 5, down to −5, back to 0: .4 + .8 + .4 seconds a round. It loops without end, so only
        // StopHover finishes it.
        hover.Append(Hovering.MoveYTo(HoverHeight, HoverTime, Space.Anchored).Ease(Ease.InOutSine))
            .Append(Hovering.MoveYTo(-HoverHeight, 2 * HoverTime, Space.Anchored).Ease(Ease.InOutSine))
            .Append(Hovering.MoveYTo(0, HoverTime, Space.Anchored).Ease(Ease.InOutSine)).Loop(-1);
        return true;
    }

    public void Stop()
    {
        life?.Kill();
        StopHover();
        life = null;
        completed = null;
        Node.Active = false;
    }

    private void StopHover()
    {
        hover?.Kill();
        hover = null;
    }

    private void Fade(float share)
    {
        alpha = Math.Clamp(share, 0, 1);
        Emoji.Alpha = alpha * OwnerAlpha;
    }

    private void Complete()
    {
        // Stop clears the callback, so it is taken out first. It is called last so that it may
        // start this view again without being stopped straight after.
        var told = completed;
        Stop();
        told?.Invoke(this);
    }
}
