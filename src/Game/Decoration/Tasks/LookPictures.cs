using SkiaSharp;

namespace LumoGame;

/// <summary>
/// The small pictures of tasks and looks, by the names in the tables: a drawing ("studio/lamp-a"), a sample of a wall
/// or floor ("ui_Wall/studio/wall-a"), somebody's face ("oda/happy") or what somebody may wear
/// ("maren/top/blouse:white").
/// </summary>
public static class LookPictures
{
    private const string Body = "body", Hanger = "hanger", ShowLids = "wink_eyeshadow", Tones = "tones";
    private const float Rounding = .16f, LidsShownAt = .9f;

    private static readonly Vector2 SampleSize = new(170, 150), WallSample = new(100, 350), FloorSample = new(230, 50);
    private static readonly Vector2 BagSize = new(86, 100);

    // Around the face's anchor, y up.
    private static readonly Box Head = new(-100, -100, 200, 215), Face = new(-62, -72, 124, 124);
    private static readonly Box Lips = new(-32, -62, 64, 56), Eyes = new(-52, -40, 104, 84), Ear = new(14, -56, 72, 64);
    private static readonly Box Shoulders = new(-190, -150, 380, 275);

    private static readonly PerGame<Dictionary<string, Sprite?>> known = new(() => []);

    public static Sprite? Find(string name)
    {
        if (!known.Value.TryGetValue(name, out var picture)) known.Value[name] = picture = Make(name);
        return picture;
    }

    /// <summary>A person's face, or the window of a room.</summary>
    public static Sprite? Avatar(int characterId) => ProxyManager.userProxy.GetCharacterById(characterId) is { } row
        ? Find(row.IsHuman == 1 ? $"{row.CharacDirSysIcon}/happy" : $"{row.CharacDirSysIcon}/window-a")
        : null;

    /// <summary>Head and shoulders, smiling; none for a room.</summary>
    public static Sprite? Bust(int characterId) =>
        ProxyManager.userProxy.GetCharacterById(characterId) is { IsHuman: 1 } row
            ? OnFigure(row.CharacDirSysIcon, "happy", Shoulders)
            : null;

    private static Sprite? Make(string name) => name.Split('/', 2) switch
    {
        ["ui_Wall" or "ui_Floor", var part] => Find(part),
        [var who, var what] when Cast.People.GetValueOrDefault(who) is { Figure: not null } => OnFigure(who, what),
        [_, var part] when Drawing(name) is { } whole => part.Split('-')[0] switch
        {
            "wall" => Cut(whole, WallSample, SampleSize),
            "floor" => Cut(whole, FloorSample, SampleSize),
            _ => whole,
        },
        _ => null,
    };

    private static Sprite? Drawing(string name) =>
        App.Current.Sprites.Find($"art/story/{name}") ?? App.Current.Sprites.Find($"art/{name}");

    /// <summary>A piece of a picture with round corners, counted from its upper left.</summary>
    private static Sprite Cut(Sprite whole, Vector2 corner, Vector2 size) =>
        Sprite.Painted($"cut {whole.Name}", size, canvas =>
        {
            using var outline = new SKRoundRect(SKRect.Create(size.X, size.Y), size.Y * Rounding);
            canvas.ClipRoundRect(outline, antialias: true);
            canvas.Translate(-corner.X, -corner.Y);
            whole.PaintOn(canvas);
        });

    private static Sprite OnFigure(string who, string what, Box? portrait = null)
    {
        var figure = new Node(who, active: false).Add<Figure>();
        var wardrobe = new Wardrobe(figure, who);
        var (kind, isMood) = (what.Split('/')[0], !what.Contains('/'));
        var part = isMood ? portrait ?? Head : PartShowing(what);
        var alone = part is null;
        // Clothes hang by themselves; make-up is shown on a face that no glasses cover.
        if (alone) wardrobe.Dress([what]);
        else wardrobe.Dress([Body, .. wardrobe.Usual.Where(item => isMood || item.Split('/')[0] != "glasses"), what]);
        if (isMood) figure.Face = what;
        if (alone && figure.HasAnimation(Hanger)) figure.Play(Hanger);
        if (kind == "eye-shadow" && figure.Play(ShowLids)) figure.Seek(LidsShownAt);

        var face = figure.AnchorPlace("face") ?? default;
        var shown = part is { } box ? new Box(face.X + box.X, face.Y + box.Y, box.Width, box.Height)
            : kind == "bag" ? WithoutStrap(figure.Bounds)
            : figure.Bounds;
        var still = figure.Still($"look {who} {what} {portrait}", shown);
        figure.Node.Destroy();
        return alone || isMood ? still : Cut(still, default, still.Size);
    }

    // A bag hangs at the lower right of its strap, which would leave little room for it.
    private static Box WithoutStrap(Box bag)
    {
        var (width, height) = (Math.Min(bag.Width, BagSize.X), Math.Min(bag.Height, BagSize.Y));
        return new Box(bag.Max.X - width, bag.Y, width, height);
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
}
