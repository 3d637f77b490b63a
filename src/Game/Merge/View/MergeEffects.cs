namespace Merge;

public enum MergeEffectType { ItemLanding, ObstacleBreak, ItemMerge, BubbleBreak }

/// <summary>Short effects over the board. Of each kind a few are made, and under a burst the oldest begins again.</summary>
internal sealed class MergeEffects(Node parent, Sprite? scrap)
{
    private const int Most = 6;

    private readonly Dictionary<MergeEffectType, Queue<Node>> made = [];

    public void Play(MergeEffectType type, Vector2 place)
    {
        if (!made.TryGetValue(type, out var kind)) made[type] = kind = new Queue<Node>();
        var effect = kind.Count < Most && !(kind.TryPeek(out var oldest) && !oldest.Active) ? Make(type) : kind.Dequeue();
        kind.Enqueue(effect);
        effect.Active = false;
        effect.LocalPosition = place;
        effect.Active = true;
    }

    public void Clear()
    {
        parent.DestroyChildren();
        made.Clear();
    }

    private Node Make(MergeEffectType type)
    {
        var effect = parent.App.Templates.Make($"merge/effects/{type}", parent);
        if (effect.Find<Particles>(withHidden: true) is { Sprites: [] } scraps && scrap is not null) scraps.Sprites = [scrap];
        effect.Get<Animator>()!.Completed += _ => effect.Active = false;
        return effect;
    }
}
