using System.Text.Json;
using SkiaSharp;

namespace LumoGame;

/// <summary>One look of the whole town: each house has a drawing for it, and all else is recoloured.</summary>
public sealed class TownLetBuildingTheme
{
    private const string Art = "art/town/", TonesFile = Art + "map/looks.json", Night = "night";
    private const float CloseUpBlur = .9f;

    private static readonly string[] GroundLayers =
        ["sky", "hills", "ground", "river", "bridge", "roads", "bridge-back"];
    private static readonly Box PreviewPart = new(10, 1062, 232, 240);
    private static readonly PerGame<Dictionary<int, TownLetBuildingTheme>> known = new(() => []);

    private readonly int id;
    private readonly string name, tones;

    private TownLetBuildingTheme(int id)
    {
        // A look is named by the ending of its houses' pictures: "cafe-spring".
        this.id = id;
        name = HousePicture(0, id)?.Split('-') is [_, var ending] ? ending : "";
        var looks = JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(
            App.Current.Files.ReadText(TonesFile))!;
        tones = looks.TryGetValue(name, out var look)
            ? $":{string.Join(',', look.Keys)}>{string.Join(',', look.Values)}"
            : "";
    }

    public bool LampsAreLit => name == Night;

    /// <summary>The light that falls on what has no drawing for this look: cars and people.</summary>
    public Color Light => LampsAreLit ? 0xA8A0E8.ToColor() : Color.White;

    /// <summary>All that lies under the traffic as one picture, so that scrolling fills each pixel once.</summary>
    public Sprite BGSprite => field ??= Paint("ground", new Box(Vector2.Zero, TownPlan.Current.Size), Ground());

    /// <summary>The ground, the things on it and the houses; each is looked up as it is asked for.</summary>
    public IEnumerable<Sprite> MapSprites =>
        TownPlan.Current.Things.Select(static thing => thing.Name).Distinct()
            .Select(thing => Scenery("things/" + thing))
            .Concat(Enumerable.Range(0, TownPlan.Current.Houses.Count).Select(House).OfType<Sprite>())
            .Prepend(BGSprite);

    public Sprite PreViewSprite => field ??= Paint("preview", PreviewPart, [.. Ground(), .. Standing(PreviewPart)]);

    public static TownLetBuildingTheme Of(int skinId) =>
        known.Value.GetValueOrDefault(skinId) ?? (known.Value[skinId] = new TownLetBuildingTheme(skinId));

    /// <summary>A picture of the map or of a thing on it, in this look's tones.</summary>
    public Sprite Scenery(string picture) => App.Current.Sprites.Get(Art + picture + tones);

    /// <summary>None where the house has no such look.</summary>
    public Sprite? House(int buildingId) =>
        HousePicture(buildingId, id) is { } picture ? App.Current.Sprites.Get($"{Art}buildings/{picture}") : null;

    /// <summary>A part of the town, a little out of focus.</summary>
    public Sprite CloseUp(Box part) => Paint($"close-up {part}", part, [.. Ground(), .. Standing(part)], CloseUpBlur);

    private static string? HousePicture(int buildingId, int skinId) =>
        GameEntry.DataTable.Row<DRTownLocation>(buildingId) is { } row
            ? row.SkinPicture.ElementAtOrDefault(Array.IndexOf(row.SkinGroup, skinId))
            : null;

    private Piece[] Ground() =>
        [.. GroundLayers.Select(layer => Scenery("map/" + layer))
            .Select(static layer => new Piece(layer, layer.Origin))];

    private IEnumerable<Piece> Standing(Box part)
    {
        var (plan, railing) = (TownPlan.Current, Scenery("map/bridge-front"));
        var things =
            plan.Things.Select(thing => (Sprite: (Sprite?)Scenery("things/" + thing.Name), thing.At, thing.Pivot));
        var houses = plan.Houses.Select((house, index) => (Sprite: House(index), house.At, house.Pivot));
        return things.Concat(houses).Where(static each => each.Sprite is not null).OrderBy(static each => each.At.Y)
            .Select(static each => new Piece(each.Sprite!, each.At - each.Pivot))
            .Prepend(new Piece(railing, railing.Origin))
            .Where(piece => part.Overlaps(new Box(piece.Corner, piece.Sprite.Size)));
    }

    private Sprite Paint(string what, Box part, Piece[] pieces, float blur = 0) =>
        Sprite.Composed($"town {what} {name}", part.Size, canvas =>
        {
            using var state = new SKAutoCanvasRestore(canvas);
            using var filter = blur > 0 ? SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp) : null;
            using var soft = new SKPaint { ImageFilter = filter };
            canvas.Clear(SKColors.SlateBlue);
            canvas.SaveLayer(soft);
            foreach (var (sprite, corner) in pieces)
            {
                using var place = new SKAutoCanvasRestore(canvas);
                canvas.Translate(corner.X - part.X, corner.Y - part.Y);
                sprite.PaintOn(canvas);
            }
        });

    private sealed record Piece(Sprite Sprite, Vector2 Corner);
}
