namespace MatchGame.Common;

/// <summary>Which of a cell's eight neighbours lie under the same ground.</summary>
public readonly record struct AroundFloorState(bool left, bool top, bool right, bool bottom, bool leftTop,
    bool rightTop, bool leftBottom, bool rightBottom)
{
    /// <summary>Asks for each neighbour by its distance in columns and rows; rows run downward.</summary>
    public static AroundFloorState Of(Func<int, int, bool> has) =>
        new(has(-1, 0), has(0, -1), has(1, 0), has(0, 1), has(-1, -1), has(1, -1), has(-1, 1), has(1, 1));
}

/// <summary>The pictures of a ground, named after the part of its outline that they show.</summary>
public enum EdgePart
{
    leftTop, top, rightTop, left, middle, right, leftBottom, bottom, rightBottom, innerLeftTop, innerRightTop,
    innerLeftBottom, innerRightBottom,
}

/// <summary>
/// One cell of a ground that joins its neighbours. Each picture lies on the crossing of four cells, and only one of
/// them draws it.
/// </summary>
public sealed class Edges : Graphic
{
    /// <summary>"pieces/Lawn" stands for "pieces/Lawn-top" and its twelve fellows.</summary>
    public string set = "";

    private Sprite[]? pictures;

    public Edges() => TakesTaps = false;

    /// <summary>Without it nothing is drawn.</summary>
    public AroundFloorState? Around
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed();
        }
    }

    private Sprite[] Pictures =>
        pictures ??= [.. Enum.GetNames<EdgePart>().Select(part => Node.App.Sprites.Get($"art/{set}-{part}"))];

    protected override bool OnPixels => true;

    /// <summary>What a cell draws on each of its corners.</summary>
    public static (EdgePart? UpperLeft, EdgePart? UpperRight, EdgePart? LowerLeft,
        EdgePart? LowerRight) PartsOf(AroundFloorState around) => (
        around is { left: false, top: false } ? EdgePart.leftTop : null,
        around switch
        {
            { top: false, right: false } => EdgePart.rightTop,
            { top: false, rightTop: false } => EdgePart.top,
            _ => null,
        },
        around switch
        {
            { left: false, bottom: false } => EdgePart.leftBottom,
            { left: false } => around.leftBottom ? EdgePart.innerLeftTop : EdgePart.left,
            { bottom: true, leftBottom: false } => EdgePart.innerLeftBottom,
            _ => null,
        },
        around switch
        {
            { right: true, bottom: true } => around.rightBottom ? EdgePart.middle : EdgePart.innerRightBottom,
            { right: true } => around.rightBottom ? null : EdgePart.bottom,
            { bottom: true } => around.rightBottom ? EdgePart.innerRightTop : EdgePart.right,
            _ => EdgePart.rightBottom,
        });

    protected override void PaintAhead(QuadList quads)
    {
        foreach (var picture in Pictures) quads.Add(picture, Node.Rect, Color);
    }

    protected override void Paint(QuadList quads)
    {
        if (Around is not { } around) return;
        var (parts, cell) = (PartsOf(around), Node.Size);
        Add(parts.UpperLeft, -1, 0);
        Add(parts.UpperRight, 0, 0);
        Add(parts.LowerLeft, -1, -1);
        Add(parts.LowerRight, 0, -1);

        void Add(EdgePart? part, int x, int y)
        {
            if (part is { } shown) quads.Add(Pictures[(int)shown], new Box(new Vector2(x, y) * cell, cell), Color);
        }
    }
}
