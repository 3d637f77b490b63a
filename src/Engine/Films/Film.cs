using SkiaSharp;

namespace Engine;

/// <summary>
/// Makes its template a film: the figures and clips in it show one common moment. The node's size is the frame.
/// The film NAME is the template "films/NAME"; a <see cref="FilmPlayer"/> plays it.
/// </summary>
public sealed class Film : Component
{
    internal const string Folder = "films/";

    private Figure[]? figures;
    private Animator[]? animators;

    /// <summary>
    /// Its length; without one, that of the last animation of its first figure, or of its first clip.
    /// </summary>
    public float Seconds { get; set; }

    /// <summary>Unless it is told, it loops if that animation does.</summary>
    public bool? Loop { get; set; }

    /// <summary>The events of that animation name sound effects.</summary>
    public bool HasSound { get; set; }

    public float Length =>
        Seconds > 0 ? Seconds : Lead?.Duration
            ?? (Animators is [{ First: { } clip } first, ..] ? first.LengthOf(clip) : 0);

    public bool Loops => Loop ?? Lead?.Loops ?? false;

    internal IReadOnlyList<Marker> Events => Lead?.Events ?? [];

    internal IEnumerable<string> Sounds => HasSound ? Events.Select(one => SoundOf(one.Name)) : [];

    private Figure[] Figures => figures ??= [.. Node.FindAll<Figure>(withHidden: true)];

    private Animator[] Animators => animators ??= [.. Node.FindAll<Animator>(withHidden: true)];

    private FigureAnimation? Lead =>
        Figures is [{ Data: { } data, Plays: [.., var last] }, ..] ? data.FindAnimation(last) : null;

    /// <summary>The film itself, to ask for its length and size; none when it is missing or damaged.</summary>
    public static Film? Find(string name) =>
        App.Current.Templates.IsSound(Folder + name)
            && App.Current.Templates.Get(Folder + name)!.Get<Film>() is { Length: > 0 } film
            ? film
            : null;

    /// <summary>One moment of a film as a picture; none when there is no such film.</summary>
    public static Sprite? Still(string name, float seconds = 0) => Find(name) is not { } film ? null :
        Sprite.Painted($"film {name} {seconds}", film.Node.Size, canvas => Paint(name, seconds, canvas));

    internal static string SoundOf(string mark) => "effects/" + mark;

    internal void Rehearse()
    {
        foreach (var figure in Figures) figure.Rehearse(Length);
    }

    /// <summary>The seconds count on through all rounds, so that loops of other lengths never jump.</summary>
    internal void Show(float seconds)
    {
        foreach (var figure in Figures) figure.Hold(seconds);
        foreach (var animator in Animators) animator.Hold(seconds);
    }

    private static void Paint(string name, float seconds, SKCanvas canvas)
    {
        var stage = new Node("still", active: false);
        var frame = App.Current.Templates.Make(Folder + name, stage);
        frame.Get<Film>()!.Show(seconds);
        var toCanvas = frame.ToLocalMatrix * new Matrix3x2(1, 0, 0, -1, -frame.Rect.X, frame.Rect.Max.Y);
        var quads = new QuadList();
        foreach (var graphic in frame.FindAll<Graphic>(withHidden: true).Where(graphic => graphic.Node.Active))
        {
            quads.Clear();
            graphic.Paint(quads);
            foreach (var quad in quads.Quads) Paint(quad, graphic.Node.ToWorldMatrix * toCanvas, canvas);
        }
        stage.Destroy();
    }

    private static void Paint(Quad quad, Matrix3x2 toCanvas, SKCanvas canvas)
    {
        var sprite = quad.Sprite ?? Sprite.Blank;
        Vector2 Source(Corner corner) => new Vector2(corner.Picture.X, 1 - corner.Picture.Y) * sprite.Size;
        var (min, max) = (Vector2.Min(Source(quad.A), Source(quad.C)), Vector2.Max(Source(quad.A), Source(quad.C)));
        if (!Matrix3x2.Invert(Spanning(Source(quad.A), Source(quad.D), Source(quad.B)), out var fromSprite)) return;
        var m = fromSprite * Spanning(quad.A.Position, quad.D.Position, quad.B.Position) * toCanvas;
        using var tint = SKColorFilter.CreateBlendMode(new SKColor(quad.A.Color.ToArgb()), SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = tint };
        var before = canvas.Save();
        canvas.Concat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        canvas.ClipRect(new SKRect(min.X, min.Y, max.X, max.Y));
        if (quad.A.Color != Color.White) canvas.SaveLayer(paint);
        sprite.PaintOn(canvas);
        canvas.RestoreToCount(before);
    }

    private static Matrix3x2 Spanning(Vector2 origin, Vector2 right, Vector2 up) =>
        new(right.X - origin.X, right.Y - origin.Y, up.X - origin.X, up.Y - origin.Y, origin.X, origin.Y);
}
