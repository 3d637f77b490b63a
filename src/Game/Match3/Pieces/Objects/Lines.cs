namespace MatchGame.Common;

/// <summary>The loose end of a line.</summary>
public enum IcePillarDestroyDirectionType { FromTop, FromBottom, FromLeft, FromRight }

/// <summary>
/// An object along a row or a column. Each hit frees the cell at its loose end; the last two go together.
/// </summary>
public abstract class LineBlock : MultiTile
{
    private const float SlideTime = .3f;

    private static readonly Vector2[] Outwards = [Vector2.UnitY, -Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];

    /// <summary>The ruler slides in under the head, and is cut off there by the window.</summary>
    public Node window = null!, ruler = null!;

    /// <summary>By direction: the picture of a cell, and that of the loose end.</summary>
    public Sprite[] runs = [], ends = [];

    private IcePillarDestroyDirectionType direction;

    public sealed override Vector2? CenterPointPos => null;

    protected sealed override Vector2 HitPosition => Node.WorldPosition + Step * parts.Count;

    /// <summary>From one cell to the next, towards the loose end.</summary>
    private Vector2 Step => Outwards[(int)direction] * MatchGameScene.tileW;

    private bool IsLooseAtFirst =>
        direction is IcePillarDestroyDirectionType.FromTop or IcePillarDestroyDirectionType.FromLeft;

    protected sealed override void PostProcess()
    {
        var data = (LineData)BigObjData;
        direction = (IcePillarDestroyDirectionType)data.Direction;
        Layers = Math.Max(1, parts.Count - 1);
        Node.WorldPosition = parts[IsLooseAtFirst ? ^1 : 0].Node.WorldPosition;
        sprite.Node.WorldPosition = parts.Find(part => part.GetIndex(scene.level.width) == data.IconIndex) is { } icon
            ? icon.Node.WorldPosition
            : Node.WorldPosition;
        LayOutRuler();
    }

    private void LayOutRuler()
    {
        var span = Step * parts.Count;
        (window.LocalPosition, window.Size) =
            (span / 2, Vector2.Max(Vector2.Abs(span), new Vector2(MatchGameScene.tileW)));
        ruler.KillTweens();
        ruler.LocalPosition = -window.LocalPosition;
        while (ruler.ChildCount < parts.Count) ruler[0].Copy(ruler);
        for (var i = 0; i < ruler.ChildCount; i++)
        {
            var link = ruler[i];
            link.LocalPosition = Step * i;
            link.Active = i < parts.Count;
            link.Get<Image>()!.Sprite = (i == parts.Count - 1 ? ends : runs)[(int)direction];
        }
    }

    protected sealed override void UpdateUI() { }

    protected sealed override void LoseLayer(BlockHit hit)
    {
        var end = parts[IsLooseAtFirst ? 0 : ^1];
        scene.RemoveTile(end);
        parts.Remove(end);
        scene.TellCellHit(end.pos);
        ruler.KillTweens();
        ruler.MoveTo(-window.LocalPosition - Step * HitsTaken, SlideTime, Space.Local);
    }
}

/// <summary>Takes one hit of every explosion.</summary>
public sealed class GarlandBigBlock : LineBlock
{
    public override bool Admits(BlockHit hit) => !CheckExplosionIdExist(hit.id);
}

public sealed class IcePillarBigBlock : LineBlock;
