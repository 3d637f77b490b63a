/*
 * Plays board effects from one queue per kind, kept in order of last use. The constructor makes
 * one node of every kind ahead, so Play finds no queue empty. A played node goes straight to the
 * end of its queue, and its animator switches it off when done, which marks it as free.
 */
namespace Merge;

public enum MergeEffectType { ItemLanding, ObstacleBreak, ItemMerge, BubbleBreak }

/// <summary>
/// Short effects on the ground and over the board. Of each kind a few are made, and in a rush the oldest begins again.
/// </summary>
internal sealed class MergeEffectPool
{
    private const int Most = 6;

    private readonly Dictionary<MergeEffectType, Queue<Node>> made = [];
    private readonly Node ground, above;
    private readonly Sprite? scrap;

    /// <param name="scrap">What flies off a box.</param>
    public MergeEffectPool(Node ground, Node above, Sprite? scrap)
    {
        this.ground = ground;
        this.above = above;
        this.scrap = scrap;
        foreach (var type in Enum.GetValues<MergeEffectType>())
        {
            var first = Make(type);
            first.App.Sprites.Prepare(first);
            made[type] = new Queue<Node>([first]);
        }
    }

    public void Play(MergeEffectType type, Vector2 place)
    {
        var kind = made[type];
        // Only the front, played longest ago, is looked at: idle, it is used again; busy, another
        // is made until there are 6, and from then on the front is cut short.
        var effect = kind.Peek().Active && kind.Count < Most ? Make(type) : kind.Dequeue();
        kind.Enqueue(effect);
        effect.Active = false;
        effect.LocalPosition = place;
        effect.Active = true;
    }

    public void Stop()
    {
        foreach (var kind in made.Values)
            foreach (var effect in kind) effect.Active = false;
    }

    public void Shutdown()
    {
        // The queues still hold the destroyed nodes, so Play must not follow; MergeBoardView.Clear
        // drops the pool right after.
        ground.DestroyChildren();
        above.DestroyChildren();
    }

    private Node Make(MergeEffectType type)
    {
        var effect =
            above.App.Templates.Make($"merge/effects/{type}", type == MergeEffectType.ItemLanding ? ground : above);
        if (effect.Child("Scraps") is { } scraps && scrap is not null) scraps.Get<Particles>()!.Sprites = [scrap];
        effect.Get<Animator>()!.Completed += _ => effect.Active = false;
        return effect;
    }
}
