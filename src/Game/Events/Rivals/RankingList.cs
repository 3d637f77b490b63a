namespace LumoGame;

/// <summary>
/// A ranking that scrolls. It makes only the rows that fit its window. The player's row is one of its own: it climbs
/// over the others, and waits at the lower edge while its place is further down.
/// </summary>
public sealed class RankingList : Component
{
    private const int PassSound = 3003, ArriveSound = 3019;
    private const float Margin = 4, Lifted = 1.05f, LiftTime = .3f;
    private const float TimeOfPlace = .1f, ShortestClimb = .45f, LongestClimb = 2.4f, ShortestTick = .07f;
    private const float SlideTime = .35f, SlideInterval = .06f, Bounce = 10, BounceTime = .1f, CentreTime = .35f;

    public ScrollView Scroll = null!;
    public Node Viewport = null!, Content = null!, Rows = null!, Cheer = null!, Glitter = null!;

    /// <summary>Hides the rows that pass under the player's while that waits at the edge.</summary>
    public Node Shelf = null!;

    public RankingRow Row = null!, Own = null!;
    public float Pitch = 62;

    /// <summary>The place of its first row.</summary>
    public int FirstPlace = 1;

    private readonly List<(RankingRow Row, int Line, int Place)> pool = [];
    private List<RankingLine> others = [];
    private Func<int, IReadOnlyList<RewardItem>?>? prizeOf;
    private int ownIndex = -1, ownPlace;
    private double nextTick;

    /// <summary>Where the player's row stands, in rows from the top; between two while it climbs.</summary>
    private float ownAt;

    public bool ShowsPlayer => ownIndex >= 0;

    private float Offset
    {
        get => Content.AnchoredPosition.Y;
        set => Content.SetAnchoredPosY(Math.Clamp(value, 0, Math.Max(0, Content.Height - Viewport.Height)));
    }

    private IEnumerable<Node> ShownRows => pool.Select(static slot => slot.Row.Node).Append(Own.Node)
        .Where(static row => row.Active).OrderByDescending(static row => row.AnchoredPosition.Y);

    /// <param name="prizes">What a place wins.</param>
    public void Show(IEnumerable<RankingLine> lines, Func<int, IReadOnlyList<RewardItem>?>? prizes = null)
    {
        others = [.. lines];
        Content.Height = others.Count * Pitch + 2 * Margin;
        prizeOf = prizes;
        ownIndex = others.FindIndex(static line => line.IsPlayer);
        ownAt = ShowsPlayer ? ownIndex : others.Count;
        ownPlace = FirstPlace + ownIndex;
        Own.Node.Active = ShowsPlayer;
        if (ShowsPlayer)
        {
            Own.Show(others[ownIndex], ownPlace, prizeOf?.Invoke(ownPlace));
            others.RemoveAt(ownIndex);
        }
        Unbind();
        Arrange();
    }

    /// <summary>Takes back whatever an animation that was cut short has left, and shows the top.</summary>
    public void Rewind()
    {
        Scroll.StopMotion();
        Offset = 0;
        Own.Node.Scale = 1;
        Cheer.Active = false;
        Glitter.Active = false;
        foreach (var row in pool.Select(static slot => slot.Row).Append(Own)) row.Node.SetAnchoredPosX(0);
        Arrange();
    }

    public void CentrePlayer()
    {
        if (ShowsPlayer) StandAt(ownAt);
    }

    /// <summary>Puts the player back to an earlier place, from which <see cref="Climb"/> starts.</summary>
    public void StandAtPlace(int place) => StandAt(Math.Clamp(place - FirstPlace, ownIndex, others.Count));

    /// <summary>The rows in sight come in from the right, one after the other.</summary>
    public Sequence SlideIn()
    {
        var slide = Motion.Sequence();
        foreach (var (index, row) in ShownRows.Index())
        {
            row.SetAnchoredPosX(Viewport.Width);
            slide.Insert(index * SlideInterval, Motion.Sequence()
                .Append(row.MoveXTo(-Bounce, SlideTime, Space.Anchored))
                .Append(row.MoveXTo(0, BounceTime, Space.Anchored)));
        }
        return slide;
    }

    public Sequence SlideOut()
    {
        var slide = Motion.Sequence();
        foreach (var (index, row) in ShownRows.Index())
            slide.Insert(index * SlideInterval, row.MoveXTo(-Viewport.Width, SlideTime, Space.Anchored)
                .Ease(Ease.InBack));
        return slide;
    }

    /// <summary>The player's row lifts off, passes one rival after the other, and lands on its place.</summary>
    public Sequence Climb()
    {
        var time = Math.Clamp((ownAt - ownIndex) * TimeOfPlace, ShortestClimb, LongestClimb);
        return Motion.Sequence()
            .Call(() => Glitter.Active = true)
            .Append(Own.Node.ScaleTo(Lifted, LiftTime).Ease(Ease.OutBack))
            .Append(Motion.Float(ownAt, ownIndex, time, Rise).Ease(Ease.InOutSine))
            .Call(() =>
            {
                Glitter.Active = false;
                Cheer.Active = true;
                GameEntry.Sound.PlaySound(ArriveSound);
            })
            .Append(Own.Node.ScaleTo(1, LiftTime).Ease(Ease.OutBack));
    }

    protected override void OnCreated()
    {
        Scroll.Moved.Add(_ => Arrange());
        Own.Get<Button>()!.Clicked.Add(() =>
        {
            Scroll.StopMotion();
            Motion.Float(Offset, CentreOf(ownAt), CentreTime, offset => Offset = offset).OwnedBy(this);
        });
    }

    protected override void OnRectChanged() => Arrange();

    private float TopOf(float row) => Margin + row * Pitch;

    private float CentreOf(float row) => TopOf(row + .5f) - Viewport.Height / 2;

    private int PlaceAt(float row) => FirstPlace + (int)MathF.Round(row);

    private void StandAt(float row)
    {
        Scroll.StopMotion();
        ownAt = row;
        Offset = CentreOf(row);
        Arrange();
    }

    private void Rise(float row)
    {
        var before = ownPlace;
        StandAt(row);
        if (ownPlace == before || Node.App.Clock.Now < nextTick) return;
        nextTick = Node.App.Clock.Now + ShortestTick;
        GameEntry.Sound.PlaySound(PassSound);
    }

    private void Unbind()
    {
        for (var i = 0; i < pool.Count; i++) pool[i] = (pool[i].Row, -1, 0);
    }

    private void Arrange()
    {
        if (others.Count == 0) return;
        var needed = Math.Min(others.Count, (int)(Viewport.Height / Pitch) + 3);
        while (pool.Count < needed) pool.Add((Row.Node.Copy(Rows).Get<RankingRow>()!, -1, 0));
        var first = Math.Clamp((int)((Offset - Margin) / Pitch) - 1, 0, Math.Max(0, others.Count - pool.Count));
        for (var line = first; line < first + pool.Count; line++) Put(line);
        var (place, edge) = (TopOf(ownAt + .5f), Offset + Viewport.Height - Pitch / 2 - Margin);
        Shelf.Active = ShowsPlayer && place - edge > Margin;
        if (!ShowsPlayer) return;
        Shelf.SetAnchoredPosY(-edge);
        Own.Node.SetAnchoredPosY(-Math.Min(place, edge));
        if (ownPlace != PlaceAt(ownAt)) Own.ShowPlace(ownPlace = PlaceAt(ownAt), prizeOf?.Invoke(ownPlace));
    }

    private void Put(int line)
    {
        var (row, shownLine, shownPlace) = pool[line % pool.Count];
        row.Node.Active = line < others.Count;
        if (!row.Node.Active) return;
        // A rival gives way by one row while the player passes it.
        var at = line + Math.Clamp(line + 1 - ownAt, 0, 1);
        var place = PlaceAt(at);
        if (shownLine != line) row.Show(others[line], place, prizeOf?.Invoke(place));
        else if (shownPlace != place) row.ShowPlace(place, prizeOf?.Invoke(place));
        row.Node.SetAnchoredPosY(-TopOf(at + .5f));
        pool[line % pool.Count] = (row, line, place);
    }
}
