/*
 * Paints the picture for a chapter's card and keeps it per game under the row's id, so that later
 * calls get the same sprite. Paint lays the place down first and the person over it, both clipped
 * to one rounded outline; either may be missing. PaintAhead fills the same store before a card
 * asks.
 */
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
        cover.Sprite = Of(row);
        cover.Grey = locked;
        cover.Node.App.Sprites.Prepare(cover.Node);
        cover.Node.Destroy();
    }

    private static Sprite Paint(DRCharacterDirSys row)
    {
        // Ids 3, 4 and 5 give the styles c, a and b.
        var place = StoryPlace.Find(row.ChapterIcon, Styles[row.Id % Styles.Length]);
        var person = row.ChapterTitleEP > 0 ? LookPictures.Bust(row.CharacterID) : null;
        return Sprite.Composed($"cover {row.Id}", Size, canvas =>
        {
            using var outline = new SKRoundRect(SKRect.Create(Size.X, Size.Y), Rounding);
            canvas.ClipRoundRect(outline, antialias: true);
            if (place is not null) Draw(canvas, place);
            if (person is not null) Draw(canvas, person);
        });
    }

    private static void Draw(SKCanvas canvas, StoryPlace place)
    {
        using var state = new SKAutoCanvasRestore(canvas);
        canvas.Scale(Size.X / place.Width);
        // Comes after the scaling, so the shift counts in the place's own units; what lies above
        // that top is cut off.
        canvas.Translate(0, -(place.IsRoom ? RoomTop : SceneTop));
        place.PaintOn(canvas);
    }

    private static void Draw(SKCanvas canvas, Sprite person)
    {
        using var state = new SKAutoCanvasRestore(canvas);
        canvas.Scale(Size.Y / person.Size.Y);
        // Divides the wanted middle, 314 * .66 = 207, by the scale: a person 256 high and 200 wide
        // is moved by 414 - 100 = 314, which halved puts the middle at 207.
        canvas.Translate(Size.X * PersonAt * person.Size.Y / Size.Y - person.Size.X / 2, 0);
        person.PaintOn(canvas);
    }
}
