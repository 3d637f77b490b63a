/*
 * Shows a scene's place and moves it as the talks go on. Show picks the picture, template or room
 * and sets the scene's first view; MoveBackground replaces that view for a talk and animates
 * towards it. Both keep the result in the view field, from which Place computes the position, so
 * Fit can restore the current view whenever the rect changes.
 */
namespace LumoGame;

/// <summary>The place of a scene: a picture or film that pans and zooms with the talks, or the player's room.</summary>
public sealed class StoryBackground : Component
{
    private const float UsualMoveSeconds = .2f;

    public Image background = null!;

    /// <summary>Holds the template that stands in place of the picture.</summary>
    public Node EmptyBackground = null!;

    public Node undertakeBg2DMask = null!;

    private StoryScene scene = new();
    private View view = new(1, new Vector2(.5f), 0);
    private Sequence? move;

    /// <summary>The lean is the share of the overhang by which the picture moves right.</summary>
    private readonly record struct View(float Scale, Vector2 Pivot, float Lean);

    public void Show(StoryScene scene, StoryUndertake undertake)
    {
        this.scene = scene;
        move?.Kill();
        EmptyBackground.DestroyChildren();
        undertake.ShowUndertakeBg(scene);
        undertakeBg2DMask.Active = scene.IsRoom;
        // A room is already made and shown by the undertake, so it needs no template here. Any
        // template also keeps the flat picture disabled.
        var template = scene.IsRoom ? null
            : scene.needUndertakeBackground ? scene.undertakeBgPrefab
            : scene.backgroundPrefab;
        background.Sprite = scene.background;
        background.Color = scene.backgroundColor;
        background.Enabled = scene is { needUndertakeBackground: false, background: not null } && template is null;
        if (template is not null) Furnish(Node.App.Templates.Make(template, EmptyBackground), undertake);
        view = StartView();
        Fit();
    }

    public void MoveBackground(StoryTalk talk)
    {
        var side = talk.backgroundPosition switch
        {
            StoryTalk.BackgroundPosition.Follow => -talk.Side,
            StoryTalk.BackgroundPosition.Left => 1,
            StoryTalk.BackgroundPosition.Right => -1,
            _ => 0,
        };
        // Place reads this field, so it must be set before the move is built. The scale is a share
        // of the picture to be seen: .5 shows it twice as large.
        view = new View(1 / talk.backgroundScale, talk.backgroundPivot, side * talk.backgroundOffsetRatio);
        var seconds = talk.hasCustomBackgroundMoveDuration ? talk.backgroundMoveDuration : UsualMoveSeconds;
        move?.Kill();
        move = Motion.Sequence().OwnedBy(this).Wait(talk.backgroundMoveDelay)
            .Append(background.Node.MoveTo(Place(), seconds, Space.Anchored).Ease(Ease.Linear))
            .Join(background.Node.ScaleTo(view.Scale, seconds).Ease(Ease.Linear));
    }

    // A picture on its way to a talk's view is there at once.
    protected override void OnRectChanged()
    {
        // The move aims at a place computed for the old size, so it must not run on after Fit.
        move?.Kill();
        Fit();
    }

    private void Furnish(Node place, StoryUndertake undertake)
    {
        if (place.Get<FilmPlayer>() is { } player)
        {
            player.Tint = scene.backgroundColor;
            player.Play(scene.backgroundFilm ?? player.Film);
        }
        if (place.Get<BookDinnerSkeletonManager>() is not { } table) return;
        table.isStoryMode = true;
        if (undertake.PreviewLook is { } look) table.SetTestSkin(look);
        else table.ResetLastSkin();
    }

    private void Fit()
    {
        var natural = scene.background is { } picture
            ? picture.Size
            : new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight);
        // The larger ratio fills the view both ways. For a view of 1000 by 2000 and a picture of
        // 500 by 800 the ratios are 2 and 2.5, so the picture becomes 1250 by 2000.
        var cover = MathF.Max(Node.Width / natural.X, Node.Height / natural.Y);
        background.Node.Size = natural * cover;
        EmptyBackground.Scale = cover;
        (background.Node.AnchoredPosition, background.Node.Scale) = (Place(), view.Scale);
    }

    private View StartView()
    {
        var side = scene.backgroundPosition switch
        {
            StoryScene.BackgroundPosition.Left => 1,
            StoryScene.BackgroundPosition.Right => -1,
            _ => 0,
        };
        // A scene never starts smaller than the covering size: a scale of 2 would give .5 and is
        // raised to 1.
        return new View(MathF.Max(1, 1 / scene.backgroundScale), scene.backgroundPivot,
            side * scene.backgroundOffsetRatio);
    }

    /// <summary>No edge of the picture comes into view.</summary>
    private Vector2 Place()
    {
        var (size, scale) = (background.Node.Size, view.Scale);
        // With a width of 1250 in a view of 1000 the overhang is 125. At scale 1 the pivot adds
        // nothing, so a lean of 1 moves the picture 125 to the right, until its left edge meets
        // the view's.
        var overhang = new Vector2((size.X - Node.Width) / 2, 0);
        var place = (1 - scale) * (new Vector2(.5f) - view.Pivot) * size + overhang * view.Lean;
        // Half of what the scaled picture has beyond the view, and zero where it is smaller, which
        // centers it. In the same example a lean of 2 asks for 250 and is held at 125.
        var room = Vector2.Max(Vector2.Zero, (size * scale - Node.Size) / 2);
        return Vector2.Clamp(place, -room, room);
    }
}
