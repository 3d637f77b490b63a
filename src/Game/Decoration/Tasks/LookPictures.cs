using SkiaSharp;

namespace LumoGame;

/// <summary>
/// The small pictures of tasks and looks, by the names in the tables: a drawing ("studio/lamp-a"), a sample of a wall or floor
/// ("ui_Wall/studio/wall-a"), somebody's face ("oda/happy") or what somebody may wear ("maren/top/blouse:white").
/// </summary>
public static class LookPictures
{
    private const string Body = "body", UsualLook = "usual", Hanger = "hanger", Tones = "tones";
    private const float Rounding = .16f;

    private static readonly Vector2 SampleSize = new(170, 150), WallSample = new(100, 350), FloorSample = new(100, 630);

    // Around the face's anchor, y up.
    private static readonly Box Head = new(-100, -100, 200, 215), Face = new(-62, -72, 124, 124);
    private static readonly Box Lips = new(-34, -70, 68, 60), Eyes = new(-52, -40, 104, 84), Ear = new(36, -52, 42, 52);

    private static readonly PerGame<Dictionary<string, Sprite?>> known = new(() => []);
    private static readonly PerGame<StoryCast> cast = new(() => new StoryCast(static fault => Log.Error(fault)));

    public static Sprite? Find(string name)
    {
        if (!known.Value.TryGetValue(name, out var picture)) known.Value[name] = picture = Make(name);
        return picture;
    }

    /// <summary>A person's face, or the window of a room.</summary>
    public static Sprite? Avatar(int characterId) => ProxyManager.userProxy.GetCharacterById(characterId) is { } row
        ? Find(row.IsHuman == 1 ? $"{row.CharacDirSysIcon}/happy" : $"{row.CharacDirSysIcon}/window-a")
        : null;

    private static Sprite? Make(string name) => name.Split('/', 2) switch
    {
        ["ui_Wall", var part] when Drawing(part) is { } wall => Cut(wall, WallSample, SampleSize),
        ["ui_Floor", var part] when Drawing(part) is { } floor => Cut(floor, FloorSample, SampleSize),
        [var who, var what] when StoryCast.RowOf($"Figures/{who}") is not null => OnFigure(name, cast.Value.Person(who), what),
        [_, _] => Drawing(name),
        _ => null,
    };

    private static Sprite? Drawing(string name) => App.Current.Sprites.Find($"art/story/{name}") ?? App.Current.Sprites.Find($"art/{name}");

    /// <summary>A piece of a picture with round corners, counted from its upper left.</summary>
    private static Sprite Cut(Sprite whole, Vector2 corner, Vector2 size) => Sprite.Painted($"cut {whole.Name}", size, canvas =>
    {
        using var outline = new SKRoundRect(SKRect.Create(size.X, size.Y), size.Y * Rounding);
        canvas.ClipRoundRect(outline, antialias: true);
        canvas.Translate(-corner.X, -corner.Y);
        whole.PaintOn(canvas);
    });

    private static Sprite? OnFigure(string name, PersonEntry person, string what)
    {
        if (person.Figure is null || App.Current.Figures.Find(person.Figure) is not { } data) return null;
        var figure = new Node(name, active: false).Add<Figure>();
        figure.Data = data;
        foreach (var (group, row) in person.Tones) figure.SetColor(group, row);
        var usual = person.Looks.GetValueOrDefault(UsualLook, []);
        var (kind, isMood) = (what.Split('/')[0], !what.Contains('/'));
        var part = isMood ? Head : PartShowing(what);
        if (isMood) figure.Face = what;
        if (kind == Tones && what[(Tones.Length + 1)..].Split(':') is [var toned, var tone]) figure.SetColor(toned, tone);

        // Clothes hang by themselves; make-up is shown on a face that nothing covers.
        if (isMood || kind == Tones) Dress(figure, [Body, .. usual]);
        else if (part is null || kind == "earrings") Dress(figure, [what]);
        else Dress(figure, [Body, .. usual.Where(item => !item.StartsWith(kind + "/") && !item.StartsWith("glasses/")), what]);
        if (part is null && figure.HasAnimation(Hanger)) figure.Play(Hanger);
        if (kind == "eye-shadow" && figure.Play("wink_eyeshadow")) figure.Seek(.9f);

        var face = figure.AnchorPlace("face") ?? default;
        var shown = part is { } box ? new Box(face.X + box.X, face.Y + box.Y, box.Width, box.Height) : figure.Bounds;
        var still = figure.Still($"look {name}", shown);
        figure.Node.Destroy();
        return part is null || isMood || kind == "earrings" ? still : Cut(still, default, still.Size);
    }

    /// <summary>None for what is shown whole and alone.</summary>
    private static Box? PartShowing(string item) => item.Split('/', ':') switch
    {
        ["hair", ..] or [Tones, "hair", ..] => Head,
        ["lips", ..] or [Tones, "lips", ..] => Lips,
        ["eye-shadow" or "lashes" or "brows", ..] => Eyes,
        ["blush" or "care" or Tones, ..] => Face,
        ["earrings", ..] => Ear,
        _ => null,
    };

    private static void Dress(Figure figure, string[] items)
    {
        figure.Wears = [.. items.Select(static item => item.Split(':')[0])];
        foreach (var item in items)
            if (item.Split(':') is [var skin, var dye]) figure.SetColor(skin.StartsWith("lips/") ? "lips" : skin, dye);
    }
}
