/*
 * Judges one drawing of the app for texts and controls that are partly covered. The constructor
 * reads the draw list once into a list of what is visible, and the place in that list then tells
 * what lies above what. Faults measures texts letter by letter against the things drawn later, and
 * probes controls by asking the pointer who would take a press. The pointer is asked only when
 * Faults runs, so the app must still stand as it was drawn.
 */
namespace Tools;

/// <summary>
/// Whether the texts of the last drawing can be read and its buttons pressed, by the order in which things were drawn.
/// What lies half over a text is a fault. What hides all of it does so on purpose, as does another form, and what can
/// be scrolled into sight is not hidden.
/// </summary>
internal sealed class SightCheck
{
    /// <summary>
    /// Shares from 0 to 1: Opaque and Veil are held against an opacity, Some and Whole against the
    /// part of a text's letters, LettersMeet against the area of the smaller letter.
    /// </summary>
    private const float Opaque = .5f, Veil = .25f, Some = .15f, Whole = .9f, LettersMeet = .3f;
    /// <summary>
    /// Grid is the number of probes along each side of a control, 49 in all. Up to Few hidden
    /// letters are forgiven, however short the text.
    /// </summary>
    private const int Grid = 7, Few = 2;
    private const string Finger = "art/interface/finger";

    /// <summary>What comes over others by a tap or for a moment only.</summary>
    private static readonly Type[] passing =
        [typeof(TipBubble), typeof(GainFlight), typeof(SuperLightBallProgress), typeof(MatchGuideTips)];

    private readonly App app;
    private readonly Box window;
    /// <summary>
    /// Kept in drawing order: a higher index lies above a lower one, and OfText relies on that.
    /// </summary>
    private readonly List<Seen> seen = [];

    private readonly record struct Seen(Graphic Graphic, DrawnGraphic Drawn, Scope? Scope, float Alpha)
    {
        public Node Node => Graphic.Node;
    }

    public SightCheck(App app)
    {
        this.app = app;
        window = new Box(Vector2.Zero, app.Screen.Pixels);
        foreach (var entry in app.DrawList.Entries)
        {
            var found = new Seen(entry.Graphic, entry.Drawn, entry.Scope, Scope.Alpha(entry.Scope) * entry.Drawn.Fade);
            if (found.Alpha <= 0 || found.Drawn.Quads.Length == 0) continue;
            // Behind a veil nothing is meant to be read.
            if (Corners(window).All(corner => Opacity(found, corner) > Veil)) seen.Clear();
            // A veil is added after the list was emptied, so its own texts and controls are still
            // judged.
            seen.Add(found);
        }
    }

    public IEnumerable<string> Faults() =>
    [
        .. seen.Index().SelectMany(found => found.Item.Graphic is Label label ? OfText(label, found.Index) : []),
        .. seen.Select(found => found.Node.Get<Control>()).OfType<Control>().Distinct()
            .Select(OfControl).OfType<string>(),
    ];

    private IEnumerable<string> OfText(Label label, int place)
    {
        var letters = Letters(seen[place]);
        if (letters.Count == 0) yield break;
        var cell = CellOf(label.Node);
        // A text wholly outside is no fault; only one that the edge cuts in two is, unless a list
        // can roll it into sight.
        var outside = letters.Count(letter => !IsInWindow(letter));
        if (outside > 0 && outside < letters.Count && !cell.Alive())
            yield return Tell(label, "ends at the window's edge");

        // Only what comes later in the list can cover the text. For a text in a list, only things
        // in the same cell count.
        var above = seen[(place + 1)..].FindAll(other => other.Drawn.Bounds.Overlaps(seen[place].Drawn.Bounds)
            && other.Graphic is not (Particles or Band or Image { Sprite.Name: Finger })
            && !other.Node.IsUnder(label.Node) && IsOfOneForm(other.Node, label.Node)
            && (!cell.Alive() || other.Node.IsUnder(cell)) && !IsPassing(other.Node));
        var covers = above.FindAll(other => other.Graphic is not Label);
        // One cover alone must hide the letter; the opacities of several are not added up.
        var free = letters.FindAll(letter => !covers.Exists(other => Hides(other, letter)));
        var hidden = letters.Count - free.Count;
        // Of 20 letters, 19 hidden pass as hidden on purpose, 4 are a fault and 2 are forgiven.
        if (hidden > letters.Count * Whole) yield break;
        if (hidden > Few && hidden > letters.Count * Some)
            yield return Tell(label, "lies half under "
                + covers.Find(other => letters.Exists(letter => Hides(other, letter))).Node.Name);
        // Only letters that no cover hides are compared, and at least two must be met. A label
        // with the same text is passed over.
        foreach (var other in above)
            if (other.Graphic is Label text && text.Text != label.Text && Meet(free, Letters(other)) > 1)
                yield return Tell(label, $"is crossed by \"{text.Text}\"");
    }

    /// <summary>The part of a list in which a node lies. Lists may roll under other things.</summary>
    private static Node? CellOf(Node node)
    {
        var list = node.FindUp<ScrollView>();
        // Climbs until the parent is the list's content. A node beside the content gets null and
        // is treated as if it were in no list.
        for (var at = node; list.Alive() && at.Alive(); at = at.Parent)
            if (at.Parent == list.Content) return at;
        return null;
    }

    /// <summary>Two of five points are enough to make a letter unreadable.</summary>
    private bool Hides(Seen other, Box letter) => new Vector2[]
        { new(.5f, .5f), new(.2f, .5f), new(.8f, .5f), new(.5f, .2f), new(.5f, .8f) }
        .Count(share => Opacity(other, letter.Lerp(share)) > Opaque) > 1;

    /// <summary>Pieces of one puzzle may reach into each other.</summary>
    private string? OfControl(Control control)
    {
        var node = control.Node;
        if (!control.Reacts || node.FindUp<ScrollView>().Alive()) return null;
        var (own, rivals) = (0, new List<Node>());
        for (var i = 0; i < Grid * Grid; i++)
        {
            // The middle of each of 7 by 7 fields, so the shares run from .5/7 to 6.5/7 along both
            // sides.
            var point = node.ToScreen(node.Rect.Lerp(new Vector2(i % Grid + .5f, i / Grid + .5f) / Grid));
            var taker = window.Contains(point) ? Pointer.Taker<IPointerPress>(app.Pointer.TopAt(point)) : null;
            // A press that nobody takes, or that falls through to an ancestor, counts neither for
            // the control nor against it.
            if (!taker.Alive() || node.IsUnder(taker) && taker != node) continue;
            if (taker.IsUnder(node)) own++;
            else if (taker.Parent != node.Parent && IsOfOneForm(taker, node) && !IsPassing(taker)) rivals.Add(taker);
        }
        // 49 / 4 is 12 in whole numbers, so rivals must take 13 points. Without a point of its own
        // the control is wholly covered, which is no fault here.
        return own > 0 && rivals.Count > Grid * Grid / 4 ? $"{node.Name} lies half under {rivals[0].Name}" : null;
    }

    private bool IsInWindow(Box letter) =>
        window.Grow(1) is var room && room.Contains(letter.Min) && room.Contains(letter.Max);

    private static bool IsOfOneForm(Node one, Node other) => one.FindUp<GuiForm>() == other.FindUp<GuiForm>();

    private static bool IsPassing(Node node)
    {
        // Climbs to the root, since the passing component may sit on any ancestor of the thing
        // that was drawn.
        for (var at = node; at.Alive(); at = at.Parent)
            if (at.Components.Any(component => passing.Any(type => type.IsInstanceOfType(component)))) return true;
        return false;
    }

    private static string Tell(Label label, string fault) =>
        $"{label.Node.Name}: \"{label.Text.ReplaceLineEndings(" ")}\" {fault}";

    /// <summary>
    /// Counts letters, not pairs. A letter of 10 by 20 and one of 20 by 30 meet when they share
    /// more than 60, which is .3 of the smaller area.
    /// </summary>
    private static int Meet(List<Box> letters, List<Box> others) => letters.Count(letter => others.Exists(other =>
        letter.Overlap(other) is { Size: var both }
            && both.X * both.Y > LettersMeet * MathF.Min(letter.Width * letter.Height, other.Width * other.Height)));

    /// <summary>The ink of each letter that no mask cuts off.</summary>
    private List<Box> Letters(in Seen text)
    {
        var letters = new List<Box>();
        foreach (ref readonly var quad in text.Drawn.Quads)
        {
            var letter = Box.Around(quad.Place);
            // Quads count y from the other edge than the window does, so the far edge becomes the
            // near one: in a window 1000 high, y from 100 to 140 gives a Min.Y of 860.
            letter = letter with { Min = letter.Min with { Y = window.Height - letter.Max.Y } };
            if (letter.Width >= 1 && letter.Height >= 1 && IsIn(text.Scope, text.Node, letter.Center))
                letters.Add(letter);
        }
        return letters;
    }

    private static bool IsIn(Scope? scope, Node node, Vector2 pixel)
    {
        var world = node.ToWorld(node.FromScreen(pixel));
        // Each mask on the way outward must let the pixel through: a plain one hides what is
        // outside its rectangle, an inverted one what is inside.
        for (; scope is not null; scope = scope.Outer)
            if (scope.Mask is { } mask && mask.Node.Rect.Contains(mask.Node.ToLocal(world)) == scope.IsInverted)
                return false;
        return true;
    }

    /// <summary>
    /// Multiplies what each quad lets through: two quads of .5 leave .25, so the opacity is .75,
    /// times the Alpha of the whole. Glowing quads hide nothing.
    /// </summary>
    private float Opacity(in Seen found, Vector2 pixel)
    {
        var (clear, down) = (1f, pixel with { Y = window.Height - pixel.Y });
        foreach (ref readonly var quad in found.Drawn.Quads)
            if (!quad.Glows) clear *= 1 - OpacityAt(quad, down);
        return clear < 1 && IsIn(found.Scope, found.Node, pixel) ? (1 - clear) * found.Alpha : 0;
    }

    private static float OpacityAt(in DrawnQuad quad, Vector2 point)
    {
        var (across, up, way) = (quad.Place[3] - quad.Place[0], quad.Place[1] - quad.Place[0], point - quad.Place[0]);
        // Solves point = corner 0 + x * across + y * up by cross products. With across (10, 0), up
        // (0, 20) and way (5, 5) the area is 200, x is .5 and y is .25.
        var area = across.X * up.Y - across.Y * up.X;
        var (x, y) = ((way.X * up.Y - way.Y * up.X) / area, (across.X * way.Y - across.Y * way.X) / area);
        // Written as a negation so that the NaN of a quad without area also ends here.
        if (!(x is >= 0 and <= 1 && y is >= 0 and <= 1)) return 0;
        var alpha = (quad.Color[0] >> 24) / 255f;
        if (quad.Flat || quad.Picture.Opaque || quad.Picture.Image is not { } image) return alpha;
        // The same x and y lead to the pixel of the picture. The clamp keeps the far edge, where a
        // share is 1, from reading one pixel past the end.
        var source = Vector2.Clamp(quad.Source[0] + x * (quad.Source[3] - quad.Source[0])
            + y * (quad.Source[1] - quad.Source[0]), Vector2.Zero, new Vector2(image.Width - 1, image.Height - 1));
        using var pixels = image.PeekPixels();
        return alpha * pixels.GetPixelColor((int)source.X, (int)source.Y).Alpha / 255f;
    }

    private static Vector2[] Corners(Box box) =>
        [box.Lerp(new(.02f, .02f)), box.Lerp(new(.98f, .02f)), box.Lerp(new(.02f, .98f)), box.Lerp(new(.98f, .98f))];
}
