/*
 * Plays board effects from one queue per kind, filled only as effects are asked for; an effect
 * that its animator has switched off counts as free.
 */
namespace Merge;

public enum MergeEffectType { ItemLanding, ObstacleBreak, ItemMerge, BubbleBreak }

/// <summary>Short effects on the ground and over the board. Of each kind a few are made, and in a rush the oldest begins again.</summary>
internal sealed class MergeEffects(Node ground, Node above, Sprite? scrap)
{
    private const int Most = 6;

    private readonly Dictionary<MergeEffectType, Queue<Node>> made = [];

    public void Play(MergeEffectType type, Vector2 place)
    {
        if (!made.TryGetValue(type, out var kind)) made[type] = kind = new Queue<Node>();
        // An empty queue or a busy front leads to a new node while there are fewer than 6.
        // Otherwise the front is taken, even if it is still playing.
        var effect = kind.Count < Most && !(kind.TryPeek(out var oldest) && !oldest.Active) ? Make(type) : kind.Dequeue();
        kind.Enqueue(effect);
        effect.Active = false;
        effect.LocalPosition = place;
        effect.Active = true;
    }

    public void Clear()
    {
        ground.DestroyChildren();
        above.DestroyChildren();
        // The queues must forget the destroyed nodes; after that, Play can start afresh with new
        // ones.
        made.Clear();
    }

    private Node Make(MergeEffectType type)
    {
        var effect = above.App.Templates.Make($"merge/effects/{type}", type == MergeEffectType.ItemLanding ? ground : above);
        if (effect.Child("Scraps") is { } scraps && scrap is not null) scraps.Get<Particles>()!.Sprites = [scrap];
        effect.Get<Animator>()!.Completed += _ => effect.Active = false;
        return effect;
    }
}
