namespace MatchGame.Scenes;

/// <summary>How a piece gets into the next cell of its fall.</summary>
public enum MoveDirection { Down, Teleport }

/// <summary>
/// What is seen of one piece's fall. Gravity has put the piece into its last cell long before; the path follows a leg
/// a cell, ever faster. A piece keeps its path for life, so falling allocates nothing.
/// </summary>
/// <param name="falls">The paths of the whole board, this one among them.</param>
public sealed class TilePath(Tile piece, List<TilePath> falls, Action<Tile> completeCallback)
{
    /// <summary>In world units a second: the speed of the first leg, and what each further one adds.</summary>
    public const float fallingSpeed = 12, fallingAcceleratedSpeed = 4;

    /// <summary>Seconds of a first leg; pieces that follow one another start so far apart.</summary>
    public const float StepTime = MatchGameScene.tileH / fallingSpeed;

    private const float teleportTimeMultiple = .8f;

    /// <summary>The share of a teleport after which the piece has left the entrance.</summary>
    private const float LeavingShare = .9f;

    private const int Waiting = -1;

    private readonly record struct Leg(Vector2 To, MoveDirection Direction);

    private readonly List<Leg> legs = [];
    private int currentIndex;

    /// <summary>By how many legs it has gained speed.</summary>
    private int pace;

    private float currentTime, currentDuration;
    private Vector2 from;
    private bool halted;

    /// <summary>The twin that slides out of a teleport's entrance.</summary>
    private Tile? leaving;

    public Tile tile { get; private set; } = piece;

    public bool isFinish { get; private set; } = true;

    /// <summary>A generator has made the piece: it is unseen until its turn, then slides into its first cell.</summary>
    public bool isNewTile { get; private set; }

    /// <summary>When the piece last bounced.</summary>
    public double LandedAt { get; set; } = double.NegativeInfinity;

    private bool Slides => legs[currentIndex].Direction == MoveDirection.Teleport || isNewTile && currentIndex == 0;

    /// <summary>Begins a fall, without legs yet.</summary>
    public void Reset(float delay, bool isNew)
    {
        legs.Clear();
        currentIndex = Waiting;
        currentTime = 0;
        currentDuration = delay;
        isFinish = false;
        isNewTile = isNew;
        halted = false;
        from = tile.Node.WorldPosition;
        pace = 0;
        Show();
    }

    public void Add(Vector2 to, MoveDirection direction) => legs.Add(new Leg(to, direction));

    public void UpdateTime(float deltaTime)
    {
        if (isFinish || halted) return;
        currentTime += deltaTime;
        while (currentTime >= currentDuration)
        {
            currentTime -= currentDuration;
            if (currentIndex != Waiting && !EndLeg()) return;
            BeginLeg();
        }
        Show();
    }

    /// <summary>Lets a halted piece fall on.</summary>
    public void Resume()
    {
        if (!halted) return;
        halted = false;
        BeginLeg();
    }

    /// <summary>Ends the fall where the piece is, without a landing.</summary>
    public void Finish()
    {
        if (isFinish) return;
        isFinish = true;
        if (isNewTile && currentIndex == Waiting) tile.Node.Scale = 1;
        EndSlide();
    }

    /// <summary>Another piece takes this one's place in the middle of the fall.</summary>
    public void HandOver(Tile heir)
    {
        tile.EndSlide();
        heir.Node.WorldPosition = tile.Node.WorldPosition;
        tile = heir;
        if (!halted) Show();
    }

    /// <summary>How many cells the piece has still to reach.</summary>
    public int GetNowIndex() => isFinish ? 0 : legs.Count - Math.Max(0, halted ? currentIndex + 1 : currentIndex);

    private void BeginLeg()
    {
        if (++currentIndex == 0 && isNewTile) tile.Node.Scale = 1;
        from = tile.Node.WorldPosition;
        pace = currentIndex == 0 ? 0 : PaceInto(legs[currentIndex].To);
        currentDuration = MatchGameScene.tileH / (fallingSpeed + fallingAcceleratedSpeed * pace);
        if (legs[currentIndex].Direction != MoveDirection.Teleport) return;
        currentDuration *= teleportTimeMultiple;
        leaving = MakeTwin();
    }

    /// <summary>Faster than the last leg, unless it would run into a slower piece that is still in that cell.</summary>
    private int PaceInto(Vector2 cell)
    {
        var most = pace + 1;
        foreach (var ahead in falls)
        {
            if (ahead == this || ahead.isFinish) continue;
            if (ahead.from == cell) most = Math.Min(most, ahead.pace);
            else if (ahead.currentIndex != Waiting && ahead.legs[ahead.currentIndex].To == cell)
                most = Math.Min(most, ahead.pace + 1);
        }
        return most;
    }

    /// <summary>Tells whether the fall goes on.</summary>
    private bool EndLeg()
    {
        EndSlide();
        tile.Node.WorldPosition = legs[currentIndex].To;
        if (currentIndex == legs.Count - 1)
        {
            isFinish = true;
            completeCallback(tile);
            return false;
        }
        if (!tile.needStop) return true;
        halted = true;
        tile.isStopMove = true;
        currentTime = 0;
        return false;
    }

    private void Show()
    {
        if (currentIndex == Waiting)
        {
            // Hidden by its size: showing its node again would set the piece up anew.
            if (isNewTile) tile.Node.Scale = 0;
            return;
        }
        var (share, to) = (currentTime / currentDuration, legs[currentIndex].To);
        tile.Node.WorldPosition = Slides ? to : Vector2.Lerp(from, to, share);
        if (Slides) tile.Slide(1 - share);
        if (leaving.Alive()) leaving.Slide(-Math.Min(1, share / LeavingShare));
    }

    private Tile MakeTwin()
    {
        var twin = tile.Get<PooledObject>()!.pool.Take<Tile>();
        twin.pos = tile.pos;
        twin.Node.WorldPosition = from;
        twin.UpdateLayerOrder();
        if (twin.mainSprite.Alive()) twin.mainSprite.Sprite = tile.mainSprite!.Sprite;
        return twin;
    }

    private void EndSlide()
    {
        tile.EndSlide();
        if (leaving.Alive()) PooledObject.Return(leaving.Node);
        leaving = null;
    }
}
