/*
 * Plays the talks of each chapter on a stage and reports where the front person gets in the way of
 * the rear one. Errors goes over the chapter files and Check over the talks of one part. For a
 * talk with two people or more, Faults moves the front figure through its gesture and asks Touches
 * and Covers at each moment. These steps share the same figures, so a skin that was tried on must
 * come off again before the next moment.
 */
using SkiaSharp;

namespace Tools;

/// <summary>
/// Where two people stand beside the box, the one in front leaves the other's face free and has no hand on them: with
/// every hair and hat that the player can choose, and throughout their gestures.
/// </summary>
internal sealed class FacesCheck : CheckSection
{
    private const int GestureTrack = 2;

    /// <summary>In units of the figures: from the middle of a face to its cheeks, and down to the waist.</summary>
    private const float FaceRadius = 46, WaistDepth = 150;

    private static readonly float[] Moments = [0, .5f, 1, 1.5f];
    private static readonly string[] Hands = ["hand-left", "hand-right"];

    public override IEnumerable<string> Errors()
    {
        using var preview = new Preview();
        var (files, errors) = (preview.App.Files, new List<string>());
        foreach (var file in files.List("story/chapters", "*.json").Order())
            if (new ChapterReader(file, static _ => true).Read(files.ReadText(file)) is { } part)
                errors.AddRange(Check(part).Select(fault => $"{file}, {fault}"));
        return errors;
    }

    public static List<string> Check(StoryPart part)
    {
        var (stage, errors) = (new Node("stage", active: false), new List<string>());
        var people = new Node("people", stage).Add<StoryUndertake>();
        people.Wings = new Node("wings", stage);
        people.Init(part.undertakeCharacterList, []);
        foreach (var talk in part.scenes.SelectMany(static scene => scene.talks))
        {
            people.HideAll();
            var roles = people.UpdateUndertake(talk.foreground);
            if (roles.Count < 2) continue;
            foreach (var role in roles) role.Actor.Play(role, stage);
            // The highest sibling index counts as the front. The same fault can turn up at several
            // moments, so Distinct keeps one line of it for each talk.
            var byDepth = roles.Select(static role => role.Actor).OrderBy(static actor => actor.Node.SiblingIndex);
            errors.AddRange(Faults(byDepth.Last(), byDepth.First()).Distinct()
                .Select(fault => $"talk {talk.name}: {fault}"));
        }
        stage.Destroy();
        return errors;
    }

    private static IEnumerable<string> Faults(StoryActor front, StoryActor back)
    {
        var (name, other) = (front.Character.characterName, back.Character.characterName);
        var (figure, worn) = (front.Figure, front.Figure.Skin!);
        foreach (var moment in Moments)
        {
            figure.Seek(moment, GestureTrack);
            if (Touches(figure, back.Figure)) yield return $"{name} has a hand on {other}.";
            if (Covers(figure, back.Figure)) yield return $"{name} covers {other}'s face.";
            foreach (var choice in ChoicesFor(front))
            {
                // A new skin takes in the worn one and then the choice, so the worn skin itself
                // gains nothing and can be put back afterwards.
                figure.Skin = new FigureSkin(choice);
                figure.Skin.Add(worn);
                figure.Skin.Add(figure.Data!.FindSkin(choice)!);
                if (Covers(figure, back.Figure)) yield return $"{name} covers {other}'s face with {choice}.";
            }
            figure.Skin = worn;
        }
    }

    /// <summary>All hair and hats that the tables offer to this person.</summary>
    private static IEnumerable<string> ChoicesFor(StoryActor actor)
    {
        // The last part of the prefab's path is the person. For person a, the path a/hat/b:c gives
        // hat/b; paths of another length, owner or kind drop out.
        var person = Path.GetFileName(actor.Character.undertakePrefab);
        return from row in GameEntry.DataTable.Rows<DRSkins>()
               let path = row.SkinPath.Split('/')
               where path is [var owner, "hair" or "hat", _] && owner == person
               select $"{path[1]}/{path[2].Split(':')[0]}";
    }

    /// <summary>
    /// Paints what the front figure shows around the other's face and looks for a pixel of alpha
    /// 128 or more inside the circle. At a zoom of 0.5 the radius is 23 and the bitmap 46 pixels
    /// square, with the face at (23, 23); the corners don't count.
    /// </summary>
    private static bool Covers(Figure front, Figure back)
    {
        var radius = FaceRadius * back.Zoom;
        var face = new Box(front.Node.ToLocal(FaceOf(back)) - new Vector2(radius), new Vector2(2 * radius));
        using var seen = new SKBitmap((int)face.Width, (int)face.Height);
        using (var canvas = new SKCanvas(seen)) front.Still($"over a face {Guid.NewGuid()}", face).PaintOn(canvas);
        for (var y = 0; y < seen.Height; y++)
            for (var x = 0; x < seen.Width; x++)
                if (seen.GetPixel(x, y).Alpha > byte.MaxValue / 2
                    && Vector2.Distance(new Vector2(x, y), new Vector2(radius)) < radius) return true;
        return false;
    }

    /// <summary>
    /// At a zoom of 1 the box reaches 46 to either side of the face, 46 above it and 150 below, as
    /// y rises upwards. A hand without an anchor touches nothing.
    /// </summary>
    private static bool Touches(Figure front, Figure back)
    {
        var (radius, depth) = (FaceRadius * back.Zoom, WaistDepth * back.Zoom);
        var body = new Box(FaceOf(back) - new Vector2(radius, depth), new Vector2(2 * radius, depth + radius));
        return Hands.Any(hand => front.AnchorPlace(hand) is { } place && body.Contains(place));
    }

    private static Vector2 FaceOf(Figure figure) => (figure.AnchorPlace("face") ?? figure.AnchorPlace("nose"))!.Value;
}
