namespace MatchGame.Common;

public abstract partial class Tile
{
    private Mask? spriteMask;

    /// <summary>Where the picture rested before a slide shifted it.</summary>
    private Vector2? tempLocalPos;

    /// <summary>Asks it to halt at the end of the present step of its fall, until the scene resumes it.</summary>
    public bool needStop { get; set; }

    /// <summary>Its fall has been halted during this move.</summary>
    public bool isStopMove { get; set; }

    /// <summary>
    /// Shows it so many cells above its place, cut to its cell: so it passes a teleport or leaves a generator.
    /// </summary>
    public void Slide(float cells)
    {
        if (!mainTrans.Alive()) return;
        if (tempLocalPos is null) SetMasked(true);
        tempLocalPos ??= mainTrans.LocalPosition;
        mainTrans.LocalPosition = tempLocalPos.Value + new Vector2(0, cells * MatchGameScene.tileH);
    }

    /// <summary>Whether the point lies on what is seen of it.</summary>
    public bool IsSeenAt(Vector2 point) =>
        IsAround(Node, point) && (tempLocalPos is null || IsAround(mainTrans!, point));

    public void EndSlide()
    {
        if (tempLocalPos is not { } rest) return;
        mainTrans!.LocalPosition = rest;
        tempLocalPos = null;
        SetMasked(false);
    }

    private static bool IsAround(Node middle, Vector2 point) => Vector2.Abs(point - middle.WorldPosition)
        is { X: <= MatchGameScene.tileW / 2, Y: <= MatchGameScene.tileH / 2 };

    private void SetMasked(bool masked)
    {
        if (!spriteMask.Alive())
        {
            Node.Size = new Vector2(MatchGameScene.tileW, MatchGameScene.tileH);
            spriteMask = Node.GetOrAdd<Mask>();
        }
        spriteMask.Enabled = masked;
        if (fxTrans.Alive()) fxTrans.Active = !masked;
    }
}
