namespace MatchGame.Common;

/// <summary>What lies over the piece of a cell: vine, monster, lotion or adobe.</summary>
public class Cover : Tile
{
    private const int AbovePiece = 3;

    public CoverType currentCoverType;

    /// <summary>Of an adobe: the foot, middle and top of a tower, and one that stands alone.</summary>
    public Sprite[] changeSprites = [];

    protected int Order => GetSortOrder() + AbovePiece;

    public override void UpdateLayerOrder() => mainSprite!.Order = Order;

    public void JudgeAdobe() =>
        mainSprite!.Sprite = changeSprites[(Beside(scene.adobes, 0, -1), Beside(scene.adobes, 0, 1)) switch
        {
            (true, false) => 0,
            (true, true) => 1,
            (false, true) => 2,
            _ => 3,
        }];

    public virtual void JudgeLotion() { }

    protected bool Beside(List<Tile?> covers, int dx, int dy) =>
        covers.ElementAtOrDefault(scene.GetTileIndex(x + dx, y + dy)).Alive();
}

/// <summary>
/// A puddle that joins its neighbours. Its colour lies under the candies, which stay bright; over them are its gloss
/// and the drips that hold them.
/// </summary>
public sealed class Lotion : Cover
{
    public Edges bed = null!, gloss = null!;
    public Image drips = null!;

    public override void Init()
    {
        base.Init();
        bed.Around = gloss.Around = null;
        UpdateLayerOrder();
    }

    public override void UpdateLayerOrder() => drips.Order = gloss.Order = Order;

    public override void JudgeLotion()
    {
        SetAroundFloorState(AroundFloorState.Of((dx, dy) => Beside(scene.lotions, dx, dy)));
        UpdateLayerOrder();
    }

    public void SetAroundFloorState(AroundFloorState state) => bed.Around = gloss.Around = state;
}

/// <summary>Shrinks the piece of a cover's cell so that it is seen whole through the cover's opening.</summary>
public sealed class CoverWindow : Component
{
    private const float Reach = MatchGameScene.tileH / 2;

    public float share = 1;
    public Vector2 shift;

    private Node? held;

    protected override void OnLateUpdate()
    {
        var cover = Get<Cover>()!;
        var inside = cover.scene is { level: not null } scene
            && scene.GetTile(cover.x, cover.y) is { mainSprite: not null, isMerge: false } piece
            && Vector2.Distance(piece.Node.WorldPosition, Node.WorldPosition) < Reach ? piece.mainSprite.Node : null;
        if (inside != held) Hold(inside);
        if (held.Alive()) held.Look = Matrix3x2.CreateScale(share) * Matrix3x2.CreateTranslation(shift);
    }

    protected override void OnDisabled() => Hold(null);

    private void Hold(Node? picture)
    {
        if (held.Alive()) held.Look = Matrix3x2.Identity;
        held = picture;
    }
}
