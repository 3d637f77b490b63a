namespace Engine;

public sealed partial class Node
{
    /// <summary>A bare twin under a parent; nothing wakes yet.</summary>
    private Node(Node source, Node? parent)
    {
        App = source.App;
        Name = source.Name;
        Tag = source.Tag;
        layer = source.layer;
        active = source.active;
        anchorMin = source.anchorMin;
        anchorMax = source.anchorMax;
        pivot = source.pivot;
        sizeDelta = source.sizeDelta;
        (anchoredPosition, localScale, localAngle) = (source.anchoredPosition, source.localScale, source.localAngle);
        this.parent = parent;
        yaw = source.yaw;
        if (parent is not null) parent.children.Add(this);
    }

    /// <summary>
    /// Copies the node, all under it and the settings of their components. References inside the copied tree point
    /// into the copy; everything else starts as new. The copy wakes when it stands complete.
    /// </summary>
    public Node Copy(Node? parent = null, bool keepWorld = false) => Copy(parent, keepWorld, static _ => true);

    /// <summary>
    /// A copy that only looks like the node: it has the pictures at the same place in the world, and neither behaviour
    /// nor taps.
    /// </summary>
    public Node ClonePicture(Node? parent = null)
    {
        Graphic[] originals = [.. FindAll<Graphic>(withHidden: true)];
        var picture = Copy(parent, keepWorld: true,
            static component =>
                component is Graphic or IQuadEffect or Canvas or CanvasGroup or Mask or OneSided or Blur);
        var size = Size;
        picture.SetAnchors(Middle, Middle);
        picture.Size = size;
        picture.WorldPosition = WorldPosition;
        foreach (var (graphic, original) in picture.FindAll<Graphic>(withHidden: true).Zip(originals))
        {
            graphic.TakesTaps = false;
            graphic.Imitate(original);
        }
        return picture;
    }

    private Node Copy(Node? newParent, bool keepWorld, Predicate<Component> wanted)
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Name} is destroyed and can't be copied.");
        var work = new CopyWork();
        var copy = Twin(null, work, wanted);
        copy.Name += "(Clone)";
        if (keepWorld)
            (copy.anchoredPosition, copy.localAngle, copy.localScale) = (WorldPosition, WorldAngle, WorldScale);
        copy.active = false;
        copy.SetParent(newParent, keepWorld);
        work.Fill();
        copy.Active = active;
        return copy;
    }

    private Node Twin(Node? under, CopyWork work, Predicate<Component> wanted)
    {
        var twin = new Node(this, under);
        work.Pair(this, twin);
        foreach (var component in components)
            if (wanted(component)) work.Add(component, twin);
        foreach (var child in children) child.Twin(twin, work, wanted);
        return twin;
    }
}
