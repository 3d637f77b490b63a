/*
 * Keeps a small pool of cloud images that move between an idle and a drifting list. Open fills the
 * pool and arms the first cloud, and Tick does the rest: it moves the drifting clouds left, takes
 * back those past the left edge and starts another when the countdown ends. A new cloud gets its
 * picture, place and speed once, at its start; later changes to the lower limit affect only clouds
 * still to come.
 */
namespace LumoGame;

/// <summary>
/// Clouds that drift from right to left behind the building. Its node is the sky: it stands on its lower edge.
/// </summary>
public sealed class DodOvavCloudController : Component
{
    private const int Pool = 5, FirstClouds = 1, HeightDraws = 8;
    private const float Margin = 40, SpacingX = 80, SpacingY = 70, Retry = .5f, LeastChange = .5f;

    public Sprite[] Clouds = [];

    /// <summary>Units and seconds.</summary>
    public Vector2 Speed = new(48, 72), NextIn = new(5, 10);

    private readonly List<Cloud> idle = [], drifting = [];
    private bool isOpen, awaitsFirst;
    private float nextIn;
    /// <summary>
    /// Null means no limit below, and no cloud since opening. The last height outlives its cloud,
    /// so the next one still keeps away from it.
    /// </summary>
    private float? lowest, lastY;

    private sealed record Cloud(Image Picture)
    {
        public float Speed;

        public Vector2 Place { get => Picture.Node.AnchoredPosition; set => Picture.Node.AnchoredPosition = value; }

        public float Right => Place.X + Picture.Node.Width / 2;
    }

    /// <summary>In the sky's own space.</summary>
    public IEnumerable<Vector2> Places => drifting.Select(static cloud => cloud.Place);

    private RandomSource Luck => Node.App.Looks;

    private Box Sky => Node.Rect;

    public void Open()
    {
        if (isOpen || Clouds.Length == 0) return;
        Build();
        isOpen = true;
        // The first cloud waits for a tick in which the sky has a size, since its place is drawn
        // from that.
        awaitsFirst = true;
        nextIn = 0;
        lastY = null;
    }

    public void Close()
    {
        isOpen = false;
        while (drifting.Count > 0) Release(drifting[^1]);
    }

    /// <param name="deltaTime">Seconds of real time.</param>
    public void Tick(float deltaTime)
    {
        if (!isOpen || deltaTime <= 0 || Sky.Width <= 0 || Sky.Height <= 0) return;
        if (awaitsFirst)
        {
            awaitsFirst = false;
            for (var i = 0; i < FirstClouds; i++) TrySpawn(outside: false);
            nextIn = Luck.Range(NextIn.X, NextIn.Y);
        }
        // Backwards, because releasing a cloud removes it from this list.
        for (var i = drifting.Count - 1; i >= 0; i--)
        {
            var cloud = drifting[i];
            cloud.Place -= new Vector2(cloud.Speed * deltaTime, 0);
            if (cloud.Right < Sky.X - Margin) Release(cloud);
        }
        if ((nextIn -= deltaTime) > 0) return;
        // With all clouds drifting nothing can start, so it asks again after the short wait.
        nextIn = TrySpawn(outside: true) ? Luck.Range(NextIn.X, NextIn.Y) : Retry;
    }

    public void SetWorldTopY(float y)
    {
        var height = Math.Max(0, LocalY(y));
        if (MathF.Abs(height - Node.Height) > LeastChange) Node.Height = height;
    }

    /// <summary>Clouds keep above that height, as long as there is sky above it.</summary>
    public void SetMinimumWorldY(float y) => lowest = LocalY(y) is var height && height < Node.Height ? height : null;

    public void ClearMinimumWorldY() => lowest = null;

    private float LocalY(float worldY) => Node.ToLocal(Node.WorldPosition with { Y = worldY }).Y;

    private void Build()
    {
        // Both lists count, so opening again adds no nodes.
        while (idle.Count + drifting.Count < Pool)
        {
            var node = new Node($"Cloud_{idle.Count + 1}", Node, active: false);
            node.SetAnchors(new Vector2(.5f, 0), new Vector2(.5f, 0));
            var picture = node.Add<Image>();
            picture.TakesTaps = false;
            idle.Add(new Cloud(picture));
        }
    }

    private bool TrySpawn(bool outside)
    {
        if (idle.Count == 0) return false;
        var cloud = idle[^1];
        idle.Remove(cloud);
        cloud.Picture.Sprite = Clouds[Luck.Range(0, Clouds.Length)];
        cloud.Picture.SetNativeSize();
        // Measured after the picture is set, as the place depends on its size.
        var half = cloud.Picture.Node.Size / 2;
        cloud.Place = new Vector2(outside ? NextX(half.X) : AnyX(half.X), AnyY(half.Y));
        cloud.Speed = Luck.Range(Speed.X, Speed.Y);
        cloud.Picture.Node.Active = true;
        // Joins only now, so its place was measured against the other clouds and not itself.
        drifting.Add(cloud);
        return true;
    }

    private void Release(Cloud cloud)
    {
        cloud.Picture.Node.Active = false;
        drifting.Remove(cloud);
        idle.Add(cloud);
    }

    /// <summary>To the right of the sky and of every cloud.</summary>
    private float NextX(float half) =>
        drifting.Aggregate(Sky.Max.X + Margin, (x, other) => Math.Max(x, other.Right + SpacingX + half));

    private float AnyX(float half) => Sky.Width > 2 * half ? Luck.Range(Sky.X + half, Sky.Max.X - half) : Sky.Center.X;

    /// <summary>Of some heights the first that is far enough from the other clouds, or else the farthest.</summary>
    private float AnyY(float half)
    {
        var (low, high) = (Sky.Y + half, Sky.Max.Y - half);
        if (low >= high) return Sky.Center.Y;
        // The limit is for the cloud's lower edge: with a sky from 0 to 300, a half height of 30
        // and a limit of 100, middles lie from 130 to 270. A limit that leaves no room is ignored.
        if (lowest + half is { } least && least <= high) low = Math.Max(low, least);
        // Below any real distance, so the first draw is taken even at the very height of another
        // cloud.
        var (best, distance) = (0f, -1f);
        for (var draw = 0; draw <= HeightDraws && distance < SpacingY; draw++)
        {
            var y = Luck.Range(low, high);
            // Without other clouds or a last height the distance is infinite, and the first draw
            // ends the search.
            var nearest = drifting.Select(static other => other.Place.Y).Append(lastY ?? float.PositiveInfinity)
                .Min(other => MathF.Abs(other - y));
            if (nearest > distance)
            {
                best = y;
                distance = nearest;
            }
        }
        lastY = best;
        return best;
    }
}
