namespace Merge;

/// <summary>One thing as it is seen in its cell, in the air or over the whole screen.</summary>
public sealed class MergeItemView : Component
{
    /// <summary>The side of the square in which a thing is drawn; its scale is counted from there.</summary>
    public const float Side = 48;

    /// <summary>How much of its cell a thing fills.</summary>
    public const float PlainShare = .93f;

    private const float BubbledShare = .8f;

    /// <summary>Bubbles float out of step, in so many phases.</summary>
    private const int FloatPhases = 8;

    private const float GlideDuration = .09f;

    private const float TappedScale = 1.05f, TapDuration = .08f;

    private const float LeanDuration = .35f, LeanPause = .25f, LeaningScale = 1.14f;

    public Image Icon = null!, Bubble = null!;
    public Node Badge = null!, Glow = null!, Body = null!, Shade = null!;
    public Animator Invitation = null!, Afloat = null!;

    /// <summary>None while it waits to be used again.</summary>
    public MergeItemViewData? Data { get; private set; }

    public int ViewId => Data?.ViewId ?? 0;

    /// <summary>The cell in which it rests, or to which it is on its way.</summary>
    public MergeCellCoordinate? Cell { get; internal set; }

    /// <summary>A copy over the screen shows it instead.</summary>
    public bool IsHidden { get; set => Change(ref field, value); }

    /// <summary>It lies in a closed box.</summary>
    public bool IsCovered { get; set => Change(ref field, value); }

    /// <summary>It is on its way over the others, and neither glows nor floats.</summary>
    public bool IsMoving { get; set => Change(ref field, value); }

    /// <summary>What goes on for ever rests while nobody sees the board.</summary>
    public bool IsPresented { get; set => Change(ref field, value); } = true;

    public bool Invites => Invitation.Current == "Rise";

    public void Show(MergeItemViewData data, Sprite? picture)
    {
        Data = data;
        Icon.Sprite = picture;
        Icon.Node.Size = new Vector2(Side * (data.IsBubble ? BubbledShare : PlainShare));
        Bubble.Node.Active = data.IsBubble;
        Badge.Active = data.IsMaxLevel;
        Refresh();
    }

    public void Clear()
    {
        Data = null;
        Cell = null;
        Icon.Sprite = null;
        IsHidden = IsCovered = IsMoving = false;
        Refresh();
    }

    /// <summary>It swells a little, and shrinks back.</summary>
    public void Tap()
    {
        Calm();
        Motion.Sequence()
            .Append(Body.ScaleTo(TappedScale, TapDuration).Ease(Ease.OutSine))
            .Append(Body.ScaleTo(1, TapDuration).Ease(Ease.InOutSine))
            .RealTime().On(Body).OwnedBy(Body);
    }

    /// <summary>It grows to meet its like, which is held over it, or shrinks back.</summary>
    public void Invite(bool invites) => Invitation.Play(invites ? "Rise" : "Sink");

    /// <summary>
    /// Stands at its place at once, but is seen to slide there from another point of its parent's space.
    /// </summary>
    public void GlideFrom(Vector2 place)
    {
        Body.KillTweens();
        Body.AnchoredPosition = (place - Node.LocalPosition) / Node.LocalScale;
        Body.MoveTo(Vector2.Zero, GlideDuration, Space.Anchored).RealTime();
    }

    /// <summary>Leans that way again and again, until it is calmed.</summary>
    public void Beckon(Vector2 way)
    {
        Calm();
        Motion.Sequence()
            .Append(Body.MoveTo(way / Node.Scale, LeanDuration, Space.Anchored).Ease(Ease.InOutSine))
            .Join(Body.ScaleTo(LeaningScale, LeanDuration).Ease(Ease.InOutSine))
            .Append(Body.MoveTo(Vector2.Zero, LeanDuration, Space.Anchored).Ease(Ease.InOutSine))
            .Join(Body.ScaleTo(1, LeanDuration).Ease(Ease.InOutSine))
            .Wait(LeanPause).Loop().RealTime().On(Body).OwnedBy(Body);
    }

    /// <summary>Ends whatever it is doing at its place.</summary>
    public void Calm()
    {
        Invitation.Stop();
        Body.KillTweens();
        (Body.AnchoredPosition, Body.Scale) = (Vector2.Zero, 1);
    }

    /// <summary>In the world: the middle of the upper edge of the bubble, or else of the picture.</summary>
    public Vector2 Top
    {
        get
        {
            var seen = Bubble.Node.Active ? Bubble.Node : Icon.Node;
            return seen.ToWorld(new Vector2(0, seen.Rect.Max.Y));
        }
    }

    private void Change(ref bool flag, bool value)
    {
        if (flag == value) return;
        flag = value;
        Refresh();
    }

    private void Refresh()
    {
        var seen = Data is not null && !IsHidden && !IsCovered;
        var idle = seen && IsPresented && !IsMoving;
        if (!seen) Calm();
        Body.Active = seen;
        Shade.Active = IsMoving;
        Glow.Active = idle && Data is { IsMaxLevel: true, IsBubble: false };
        if (!idle || Data is not { IsBubble: true }) Afloat.Stop();
        else if (!Afloat.IsPlaying) Afloat.Play("Float", ViewId % FloatPhases / (float)FloatPhases);
    }
}
