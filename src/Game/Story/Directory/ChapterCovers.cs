using SkiaSharp;

namespace LumoGame;

/// <summary>A chapter's cover: a piece of its place, and the person whom it is about.</summary>
public static class ChapterCovers
{
    private const float Rounding = 14, PersonAt = .66f, RoomTop = 215, SceneTop = 270;

    /// <summary>The styles in which rooms are drawn; chapters take them in turn.</summary>
    private const string Styles = "cab";

    private static readonly Vector2 Size = new(314, 128);
    private static readonly PerGame<Dictionary<int, Sprite>> known = new(() => []);

    public static Sprite Of(DRCharacterDirSys row)
    {
        if (!known.Value.TryGetValue(row.Id, out var cover)) known.Value[row.Id] = cover = Paint(row);
        return cover;
    }

    /// <summary>Has a cover painted before it is seen.</summary>
    /// <param name="locked">Such cards are grey.</param>
    public static void PaintAhead(DRCharacterDirSys row, bool locked)
    {
        var cover = new Node("cover", active: false) { Size = Size }.Add<Image>();
        (cover.Sprite, cover.Grey) = (Of(row), locked);
        cover.Node.App.Sprites.Prepare(cover.Node);
        cover.Node.Destroy();
    }

    private static Sprite Paint(DRCharacterDirSys row)
    {
        var scene = Drawing(row.ChapterIcon);
        Sprite[] layers = scene is null ? [.. RoomParts(row.ChapterIcon, Styles[row.Id % Styles.Length])] : [scene];
        var (width, top) = scene is null ? (Screen.ReferenceWidth, RoomTop) : (scene.Size.X, SceneTop);
        var person = row.ChapterTitleEP > 0 ? LookPictures.Bust(row.CharacterID) : null;
        return Sprite.Composed($"cover {row.Id}", Size, canvas =>
        {
            using var outline = new SKRoundRect(SKRect.Create(Size.X, Size.Y), Rounding);
            canvas.ClipRoundRect(outline, antialias: true);
            foreach (var layer in layers) Draw(canvas, layer, layer.Origin - new Vector2(0, top), Size.X / width);
            if (person is null) return;
            var scale = Size.Y / person.Size.Y;
            Draw(canvas, person, new Vector2(Size.X * PersonAt / scale - person.Size.X / 2, 0), scale);
        });
    }

    private static IEnumerable<Sprite> RoomParts(string room, char style) =>
        App.Current.Templates.Get($"Rooms/{room}") is { } template
            ? template.FindAll<RoomPart>(withHidden: true)
                .Select(part => Drawing($"{room}/{part.Name}-{style}")).OfType<Sprite>()
            : [];

    private static Sprite? Drawing(string name) => App.Current.Sprites.Find($"art/story/{name}");

    private static void Draw(SKCanvas canvas, Sprite sprite, Vector2 corner, float scale)
    {
        using var state = new SKAutoCanvasRestore(canvas);
        canvas.Scale(scale);
        canvas.Translate(corner.X, corner.Y);
        sprite.PaintOn(canvas);
    }
}
