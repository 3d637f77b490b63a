namespace Engine;

/// <summary>
/// Shows what a camera sees on its node's rectangle, on clear ground. The rectangle gives the view its shape.
/// While the camera is off, the last picture stays.
/// </summary>
public sealed class CameraImage : Graphic
{
    private Sprite? picture;
    private Box place, part;

    public CameraImage() => TakesTaps = false;

    public Camera? Camera
    {
        get;
        set
        {
            field = value;
            if (value.Alive()) value.OffScreen = true;
            OrderChanged();
        }
    }

    /// <summary>What the camera sees, the undermost first.</summary>
    internal List<DrawEntry> Entries { get; } = [];

    internal View Sight => field ??= new(null, aside: true);

    internal int PicturesTaken { get; set; }

    /// <summary>The next drawing takes a new picture.</summary>
    internal bool Live => Camera.Alive() && (Camera.ActiveAndEnabled || Camera.PicturesAsked != PicturesTaken);

    /// <summary>From the camera's world into the node's space.</summary>
    internal Matrix3x2 Projection => !Camera.Alive() ? Matrix3x2.Identity :
        Matrix3x2.CreateTranslation(-Camera.Node.WorldPosition)
        * Matrix3x2.CreateRotation(-float.DegreesToRadians(Camera.Node.WorldAngle))
        * Matrix3x2.CreateScale(Node.Height / (2 * Camera.HalfHeight))
        * Matrix3x2.CreateTranslation(Node.Rect.Center);

    protected internal override bool OnPixels => true;

    /// <summary>Shows a part of a picture; both boxes are shares, of the rectangle and of the picture.</summary>
    internal void Show(Sprite? sprite, Box where = default, Box what = default)
    {
        picture = sprite;
        place = where;
        part = what;
        Version++;
    }

    protected internal override void Paint(QuadList quads)
    {
        var rect = Node.Rect;
        if (picture is not null) quads.Add(picture, new Box(rect.Lerp(place.Min), rect.Size * place.Size), part, Color);
    }
}
