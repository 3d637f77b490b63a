using SkiaSharp;

namespace LumoGame;

/// <summary>A place of the story as a flat picture: a scene, or a room with all its things in one style.</summary>
public sealed class StoryPlace
{
    private readonly Sprite[] layers;

    private StoryPlace(Sprite[] layers, float width)
    {
        this.layers = layers;
        Width = width;
    }

    public float Width { get; }

    public bool IsRoom => layers.Length > 1;

    public static StoryPlace? Find(string name, char style = 'a')
    {
        if (Drawing(name) is { } scene) return new StoryPlace([scene], scene.Size.X);
        return App.Current.Templates.Get($"Rooms/{name}") is { } room
            ? new StoryPlace([.. PartsOf(room, name, style)], Screen.ReferenceWidth)
            : null;
    }

    /// <summary>Draws it from the canvas's corner on; any thread may do so.</summary>
    public void PaintOn(SKCanvas canvas)
    {
        foreach (var layer in layers)
        {
            using var state = new SKAutoCanvasRestore(canvas);
            canvas.Translate(layer.Origin.X, layer.Origin.Y);
            layer.PaintOn(canvas);
        }
    }

    private static IEnumerable<Sprite> PartsOf(Node room, string name, char style) =>
        room.FindAll<RoomPart>(withHidden: true)
            .Select(part => Drawing($"{name}/{part.Name}-{style}")).OfType<Sprite>();

    private static Sprite? Drawing(string name) => App.Current.Sprites.Find($"art/story/{name}");
}
