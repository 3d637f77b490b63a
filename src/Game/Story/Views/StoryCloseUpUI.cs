/*
 * Puts one foreground on the screen as a figure made from a template, a role's actor or a plain
 * picture, and animates its coming and going. Show releases what stood there, picks the first of
 * the three that applies, sets the resting state, and lets Enter override it when animated. Hide
 * reads the foreground kept by Show to choose the exit and ends in Clear, which destroys the node,
 * so nothing can be shown here afterwards. StoryCloseUps owns these views and calls Show again,
 * without animation, for a character already on the screen.
 */
namespace LumoGame;

/// <summary>One thing or face that is shown large.</summary>
public sealed class StoryCloseUpUI : StoryUI
{
    /// <summary>The picture in which dressed people stand.</summary>
    private const float PictureWidth = 750;

    public Image image = null!;

    /// <summary>Holds a dressed person, or a plain figure.</summary>
    public Node undertake = null!;

    private StoryForeground storyForeground = new();
    private StoryActor? actor;
    private Node? figure;
    private Sequence? sequence;

    private CanvasGroup Group => Node.GetOrAdd<CanvasGroup>();

    /// <summary>How much larger than in a talk a dressed person is.</summary>
    public static float ZoomOf(StoryForeground foreground) =>
        foreground.closeUpWidth == 0 ? 1 : MathF.Abs(foreground.closeUpWidth) / PictureWidth;

    public void Show(StoryForeground foreground, StoryRole? role, bool animation)
    {
        storyForeground = foreground;
        // Must come before the branches below, which overwrite the actor and figure fields that
        // Release works on.
        Release();
        // The sign of closeUpWidth means mirroring and its size the scale: -375 flips the person,
        // and ZoomOf gives 375 / 750 = .5.
        var mirror = foreground.closeUpWidth < 0;
        image.Node.Active = false;
        if (foreground is { useCharacterPrefab: true, character.characterPrefab: { } template })
            StoryCharacterUI.SetStatusSkin(figure = Node.App.Templates.Make(template, undertake), foreground,
                foreground.closeUpScale);
        else if (role is not null)
            (actor = role.Actor).Play(role with { Flip = mirror }, undertake, ZoomOf(foreground));
        else if (foreground.closeUp is { } picture)
        {
            image.Node.Active = true;
            image.Sprite = picture;
            image.FlipX = mirror;
            // A width of 0 keeps the picture's own size. Otherwise the proportions are kept: 200
            // by 400 at a width of 100 becomes 100 by 200.
            image.Node.Size = foreground.closeUpWidth == 0
                ? picture.Size
                : picture.Size * MathF.Abs(foreground.closeUpWidth) / picture.Size.X;
        }
        // A running entry would go on moving and fading the node after the resting values below
        // are set.
        sequence?.Kill();
        Node.AnchoredPosition = foreground.closeUpOffset;
        Node.Scale = 1;
        Group.Alpha = 1;
        if (animation) Enter(foreground);
    }

    /// <summary>Leaves as it has entered, and is destroyed.</summary>
    public void Hide()
    {
        const float Seconds = StoryCharacter.CLOSEUP_HIDE_TIME;
        sequence?.Kill();
        // MoveIn goes back to its start offset, while FadeIn and ScaleIn both fade out. Without an
        // exit animation the view is destroyed at once.
        if (!storyForeground.closeUpExitAnim) Clear();
        else if (storyForeground.closeUpEnterType == StoryForeground.CloseUpEnterType.MoveIn)
            Node.MoveTo(storyForeground.closeUpStartOffset, Seconds, Space.Anchored)
                .Ease(Ease.InOutCubic).OnComplete(Clear);
        else Group.FadeTo(0, Seconds).OnComplete(Clear);
    }

    private void Enter(StoryForeground foreground)
    {
        var seconds = foreground.hasCustomEnterTime
            ? foreground.customCloseUpEnterTime
            : StoryCharacter.CLOSEUP_SHOW_TIME;
        sequence = Motion.Sequence().OwnedBy(this).Wait(foreground.closeUpEnterDelay);
        if (foreground.closeUpEnterType == StoryForeground.CloseUpEnterType.FadeIn)
        {
            // Set before the sequence runs, so the view stays invisible during closeUpEnterDelay
            // too.
            Group.Alpha = 0;
            sequence.Append(Group.FadeTo(1, seconds));
            return;
        }
        // ScaleIn and MoveIn both travel from closeUpStartOffset; MoveIn starts at scale 1, so its
        // scale tween changes nothing.
        var grows = foreground.closeUpEnterType == StoryForeground.CloseUpEnterType.ScaleIn;
        (Node.AnchoredPosition, Node.Scale) = (foreground.closeUpStartOffset, grows ? foreground.closeUpStartScale : 1);
        // When growing, the path is linear like the scale, so both advance in step.
        var ease = grows ? Ease.Linear : Ease.InOutCubic;
        sequence.Append(Node.MoveTo(foreground.closeUpOffset, seconds, Space.Anchored).Ease(ease))
            .Join(Node.ScaleTo(1, seconds).Ease(Ease.Linear));
    }

    private void Clear()
    {
        // Runs while undertake still exists, because Release compares the actor's parent with it.
        Release();
        Node.Destroy();
    }

    // The next talk may have taken the person already.
    private void Release()
    {
        if (actor.Alive() && actor.Node.Parent == undertake) actor.Leave();
        if (figure.Alive()) figure.Destroy();
    }
}
