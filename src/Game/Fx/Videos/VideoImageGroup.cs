/*
 * Holds up to two items of the same film and lends them out. Get marks an item as owned, and
 * Release takes the mark off, brings the node home and rewinds the film. First gives an item
 * without lending it, which serves to load the film ahead.
 */
namespace LumoGame;

/// <summary>The players of one film.</summary>
internal sealed class VideoImageGroup(VideoImagePlayerAsset asset, Node parent)
{
    private const int MaxItemsPerGroup = 2;

    private readonly List<VideoImageItem> items = [];

    /// <summary>A screen that is destroyed takes the item that hangs on it along.</summary>
    public IEnumerable<VideoImageItem> Items => items.Where(static item => item.Alive());

    public bool IsUsing() => Items.Any(static item => item.HasOwner);

    public VideoImageItem First() => Items.FirstOrDefault() is { } first ? first : NewOne();

    public VideoImageItem? Get()
    {
        // Items destroyed with their screen are removed first, or they would count towards the
        // limit.
        items.RemoveAll(static item => !item.Alive());
        var free = items.Find(static item => !item.HasOwner);
        // With both items lent, none is made and the result is null.
        if (!free.Alive() && items.Count < MaxItemsPerGroup) free = NewOne();
        if (free.Alive()) free.HasOwner = true;
        return free;
    }

    public bool Release(VideoImageItem item)
    {
        // An item of another group, or one already given back, changes nothing.
        if (!Items.Contains(item) || !item.HasOwner) return false;
        item.HasOwner = false;
        // Off the screen again, it no longer goes when that is destroyed.
        item.Node.SetParent(parent, keepWorld: false);
        item.RePrepare();
        return true;
    }

    public void Unload()
    {
        foreach (var item in Items) item.Node.Destroy();
        items.Clear();
    }

    private VideoImageItem NewOne()
    {
        var item = new Node(nameof(VideoImageItem), parent).Add<VideoImageItem>();
        item.Load(asset);
        items.Add(item);
        return item;
    }
}
