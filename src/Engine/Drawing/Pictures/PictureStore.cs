namespace Engine;

/// <summary>
/// The painted pictures of every sprite, one for each size that is needed. In a window they are painted beside the
/// game, so that none makes a frame late; without one, a drawing waits for all of them.
/// </summary>
internal sealed partial class PictureStore(App app)
{
    /// <summary>How much a painting may be smaller or larger than it is shown before a better one is made.</summary>
    private const float TooSmall = .97f, TooLarge = 2.3f;

    /// <summary>What moves makes do with any painting, unless that is blown up more than this.</summary>
    public const float Blurred = 4;

    private readonly record struct Key(Sprite Sprite, Look Look);

    private sealed class Sizes
    {
        public readonly List<Picture> Pictures = [];

        /// <summary>The scales that painters work on: for a drawing that lacks it, and ahead of any.</summary>
        public readonly List<float> Ordered = [], Ahead = [];
    }

    private readonly record struct Order(Key Key, float Scale);

    private readonly Dictionary<Key, Sizes> known = [];
    private readonly HashSet<Sprite> damaged = [];
    private readonly List<Order> orders = [];
    private readonly PicturePainter painter = new(app.Cache);

    /// <summary>Ends when all that was ordered ahead so far is painted.</summary>
    private Task backlog = Task.CompletedTask;

    /// <summary>Paints beside the game; else whoever draws waits.</summary>
    public bool Live { get; set; }

    /// <summary>How many drawings were not in the cache.</summary>
    public int Painted => painter.Painted;

    /// <summary>
    /// The best painting for that many pixels a unit, or none yet. A better one is ordered if that is worth it,
    /// then <paramref name="final"/> is false.
    /// </summary>
    public Picture? Find(Sprite sprite, Look look, float scale, bool still, out bool final)
    {
        var key = new Key(sprite, look);
        var sizes = SizesOf(key);
        scale = Math.Min(scale, PicturePainter.MostScale(sprite));
        var best = Best(sizes, scale);
        final = best is not null && (still ? Fits(best, scale, sprite) : best.Scale * Blurred > scale);
        // What grows would order another size in every frame.
        if (final || !still && sizes.Ordered.Count > 0 && sizes.Ordered.Max() * Blurred > scale) return best;
        scale = Round(scale);
        if (scale <= 0) return best;
        if (!sprite.PaintsBeside)
        {
            Keep(new Order(key, scale), best = painter.Paint(sprite, look, scale));
            final = true;
        }
        else if (!sizes.Ordered.Contains(scale))
        {
            sizes.Ordered.Add(scale);
            orders.Add(new Order(key, scale));
        }
        return best;
    }

    private static Picture? Best(Sizes sizes, float scale)
    {
        Picture? best = null;
        var least = float.MaxValue;
        foreach (var picture in sizes.Pictures)
        {
            var ratio = picture.Scale / scale;
            // Blown up looks worse than shrunk.
            var badness = ratio < TooSmall ? 4 / ratio : ratio;
            if (badness >= least) continue;
            best = picture;
            least = badness;
        }
        return best;
    }

    private void Keep(Order order, Picture picture)
    {
        if (picture.Fault is { } fault && damaged.Add(order.Key.Sprite)) app.Log.Write(LogLevel.Error, fault);
        var sizes = known[order.Key];
        sizes.Ordered.Remove(order.Scale);
        sizes.Ahead.Remove(order.Scale);
        sizes.Pictures.Add(picture);
        picture.Touch(Drawing);
    }

    /// <summary>Grows whenever pictures were thrown away.</summary>
    public int Forgotten { get; private set; }

    /// <summary>Throws pictures away; they are painted or unpacked again when something shows them.</summary>
    public void Forget(Predicate<Picture> match)
    {
        var count = 0;
        foreach (var (key, sizes) in known)
        {
            count += sizes.Pictures.RemoveAll(match);
            if (sizes.Pictures.Count + sizes.Ordered.Count + sizes.Ahead.Count == 0) known.Remove(key);
        }
        if (count > 0) Forgotten++;
    }

    /// <summary>The number of the drawing that is under way.</summary>
    public int Drawing { get; set; }

    /// <summary>The pictures that the graphics card has not taken: painted ahead, or lying under others.</summary>
    public IEnumerable<Picture> Waiting =>
        known.Values.SelectMany(sizes => sizes.Pictures).Where(picture => picture.Image is not null);

    /// <summary>
    /// Keeps the waiting pictures within so many bytes, but none goes that was seen since that drawing.
    /// </summary>
    public void Trim(long mostBytes, int since)
    {
        var old = Budget.Beyond(mostBytes, since, Waiting, picture => (picture.Bytes, picture.Seen));
        if (old.Count == 0) return;
        Forget(old.Contains);
        foreach (var picture in old) picture.Release();
    }

    /// <summary>Starts what was ordered and takes in what is finished. True when new pictures have come.</summary>
    public bool Deliver(TimeSpan patience)
    {
        if (orders.Count > 0)
        {
            var batch = Start(orders, urgent, hurry: patience < TimeSpan.Zero || patience > OneFrame);
            orders.Clear();
            batch.Wait(patience);
        }
        var came = false;
        while (finished.TryDequeue(out var next))
        {
            Keep(next.Order, next.Picture);
            came = true;
        }
        return came;
    }

    /// <summary>Paints pictures before they are shown. Without a window there is nothing to hurry for.</summary>
    public Task Prepare(IEnumerable<(Sprite Sprite, Look Look, float Scale)> wanted)
    {
        if (!Live) return Task.CompletedTask;
        var ahead = new List<Order>();
        foreach (var (sprite, look, exact) in wanted)
        {
            var (key, scale) = (new Key(sprite, look), Round(exact));
            var sizes = SizesOf(key);
            if (!sprite.PaintsBeside || scale <= 0 || sizes.Ordered.Contains(scale) || sizes.Ahead.Contains(scale))
                continue;
            if (Best(sizes, scale) is { } best && Fits(best, scale, sprite)) continue;
            sizes.Ahead.Add(scale);
            ahead.Add(new Order(key, scale));
        }
        var batch = Start(ahead, later, hurry: false);
        if (ahead.Count > 0) backlog = backlog.IsCompleted ? batch : Task.WhenAll(backlog, batch);
        return batch;
    }

    /// <summary>Sets all processors to what was ordered ahead; the task ends when that is painted.</summary>
    public Task Hurry()
    {
        Employ(Math.Min(later.Count, Environment.ProcessorCount));
        return backlog;
    }

    /// <summary>A painting for other uses than showing it.</summary>
    public Picture PaintNow(Sprite sprite, float scale) => sprite.Ready ?? painter.Paint(sprite, Look.Plain, scale);

    private Sizes SizesOf(Key key) => known.TryGetValue(key, out var sizes) ? sizes : known[key] = new Sizes();

    /// <summary>Letters suffer most from another size, and cost least.</summary>
    private static bool Fits(Picture picture, float scale, Sprite sprite) =>
        picture.Scale > scale * TooSmall && picture.Scale < scale * (sprite.Glyph is null ? TooLarge : 1 / TooSmall);

    private static float Round(float scale) => MathF.Round(scale * 1024) / 1024;
}
