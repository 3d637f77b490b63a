/*
 * Grows one cloud into a neighbouring cell, at most once per call of ExpandCloud. That method
 * gathers the possible sources, shuffles them and stops at the first for which TryGrowCloud finds
 * a target. GrowCloud then starts the source's animation, and only its callback changes the board.
 * Flag.ExpandCloud stays set from the start of the animation until the new cloud is in place, and
 * CanExpendCloud is spent at the start.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private static readonly CloudCreaterDirectionType[] CloudDirections =
        [CloudCreaterDirectionType.Left, CloudCreaterDirectionType.Right, CloudCreaterDirectionType.Up,
            CloudCreaterDirectionType.Down];

    /// <summary>A move has been made in which no cloud was hit.</summary>
    public bool CanExpendCloud { get; set; }

    /// <summary>Lets one cloud or cloud maker, drawn by lot, grow into a cell beside it.</summary>
    private void ExpandCloud()
    {
        if (!CanExpendCloud || !IsStill) return;
        var sources = tiles.FindAll(static tile => tile is Cloud { FormBox: false } or CloudCreater);
        App.Current.Rules.Shuffle(sources);
        foreach (var source in sources)
            if (TryGrowCloud(source!)) break;
        // Runs even if nothing grew, so clouds from a box are left out of one expansion only. When
        // the guard above returns early, the marks stay for the next call.
        ForEachTile<Cloud>(static (_, cloud) => cloud.FormBox = false);
    }

    /// <summary>Enters a new cloud into a cell. One from a box does not grow in the move that opened the box.</summary>
    public Cloud CreateCloud(int x, int y, bool frombox = false)
    {
        var cloud = tilePool.cloudPool.Take<Cloud>();
        OnCreateTile(cloud, x, y);
        // Written on each call, because a pooled cloud may still carry the mark of its last use.
        cloud.FormBox = frombox;
        CheckCloudGoal();
        return cloud;
    }

    private bool TryGrowCloud(Tile source)
    {
        foreach (var direction in GrowthDirections(source))
        {
            var (x, y) = direction switch
            {
                CloudCreaterDirectionType.Left => (source.x - 1, source.y),
                CloudCreaterDirectionType.Right => (source.x + 1, source.y),
                CloudCreaterDirectionType.Up => (source.x, source.y - 1),
                _ => (source.x, source.y + 1),
            };
            // An empty cell passes, as does one with a piece that is neither collectable nor
            // block. Rows count downwards: from (3, 4), Up tries (3, 3).
            if (!IsOnBoard(x, y) || GetTile(x, y) is Collectable or Block || IsCoveredTile(x, y)) continue;
            GrowCloud(source, direction, x, y);
            return true;
        }
        return false;
    }

    private IReadOnlyList<CloudCreaterDirectionType> GrowthDirections(Tile source)
    {
        // A cloud tries left, right, up, down in that fixed order; only a maker's directions come
        // from its level cell and are shuffled.
        if (source is Cloud) return CloudDirections;
        var allowed = ThreeMatchUtils.GetCloudCreaterCanSpawnDirection(GetCandyLevelTile(source.x, source.y));
        App.Current.Rules.Shuffle(allowed);
        return allowed;
    }

    private void GrowCloud(Tile source, CloudCreaterDirectionType direction, int x, int y)
    {
        var owner = attempt;
        SetFlag(Flag.ExpandCloud, true);
        CanExpendCloud = false;
        if (source is Cloud cloud) cloud.PlayAnimation(direction, Arrive);
        else ((CloudCreater)source).PlayAnimation(direction, Arrive);

        void Arrive()
        {
            // The attempt may have ended during the animation; its late callback must not touch
            // the board. The piece to replace is looked up only now, and leaves before the cloud
            // enters its cell.
            if (!owner.Alive()) return;
            ReturnObject(GetTile(x, y));
            CreateCloud(x, y);
            SetFlag(Flag.ExpandCloud, false);
            SoundManager.instance.PlaySound("CloudExpand");
            UpdateCandySprite();
        }
    }
}
