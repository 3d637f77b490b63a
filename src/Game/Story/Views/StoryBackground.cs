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
    private Sequence? move;

    public void Show(StoryScene scene, StoryUndertake undertake)
    {
        this.scene = scene;
        move?.Kill();
        EmptyBackground.DestroyChildren();
        undertake.ShowUndertakeBg(scene);
        undertakeBg2DMask.Active = scene.IsRoom;
        var template = scene.IsRoom ? null
            : scene.needUndertakeBackground ? scene.undertakeBgPrefab
            : scene.backgroundPrefab;
        (background.Sprite, background.Color) = (scene.background, scene.backgroundColor);
        background.Enabled = scene is { needUndertakeBackground: false, background: not null } && template is null;
        if (template is not null) Furnish(Node.App.Templates.Make(template, EmptyBackground), undertake);
        SetBgStartPosition();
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
        var scale = 1 / talk.backgroundScale;
        var seconds = talk.hasCustomBackgroundMoveDuration ? talk.backgroundMoveDuration : UsualMoveSeconds;
        var place = PlaceAt(scale, talk.backgroundPivot, side * talk.backgroundOffsetRatio);
        move?.Kill();
        move = Motion.Sequence().OwnedBy(this).Wait(talk.backgroundMoveDelay)
            .Append(background.Node.MoveTo(place, seconds, Space.Anchored).Ease(Ease.Linear))
            .Join(background.Node.ScaleTo(scale, seconds).Ease(Ease.Linear));
    }

    protected override void OnRectChanged()
    {
        move?.Kill();
        SetBgStartPosition();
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

    private void SetBgStartPosition()
    {
        var natural = scene.background is { } picture
            ? picture.Size
            : new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight);
        var cover = MathF.Max(Node.Width / natural.X, Node.Height / natural.Y);
        (background.Node.Size, EmptyBackground.Scale) = (natural * cover, cover);
        var side = scene.backgroundPosition switch
        {
            StoryScene.BackgroundPosition.Left => 1,
            StoryScene.BackgroundPosition.Right => -1,
            _ => 0,
        };
        var scale = MathF.Max(1, 1 / scene.backgroundScale);
        (background.Node.AnchoredPosition, background.Node.Scale) =
            (PlaceAt(scale, scene.backgroundPivot, side * scene.backgroundOffsetRatio), scale);
    }

    /// <summary>
    /// The lean is the share of the overhang by which the picture moves right. No edge of it comes into view.
    /// </summary>
    private Vector2 PlaceAt(float scale, Vector2 pivot, float lean)
    {
        var size = background.Node.Size;
        var place = (1 - scale) * (new Vector2(.5f) - pivot) * size + new Vector2((size.X - Node.Width) / 2 * lean, 0);
        var room = Vector2.Max(Vector2.Zero, (size * scale - Node.Size) / 2);
        return Vector2.Clamp(place, -room, room);
    }
}
