namespace LumoGame;

/// <summary>
/// The guests' cards between a level's goals and its board, and what flies to them. The visit's session holds what
/// counts.
/// </summary>
public sealed partial class DodOvavLevelNpcView : Component
{
    private const string Flight = "mall/guests/StampFlight", MeetHeart = "mall/guests/MeetHeart";

    /// <summary>
    /// In canvas units: how far the cards may reach over the frames above and below, and what stays free under the
    /// board.
    /// </summary>
    private const float Overlap = 5, LeastFoot = 5;

    private const float LeastScale = .55f, MostScale = 1.08f, MeetScale = 1.3f, MeetBump = .3f;

    public SlidingBar cardArea = null!;
    public DodOvavLevelNpcCard[] cards = [];

    private readonly List<DodOvavLevelNpcCollectionEffect> flights = [];
    private DodOvavLevelNpcSession? session;

    public bool HasActiveSession => session is { Closed: false };

    /// <summary>Stamps are on their way to the cards.</summary>
    public bool HasPendingCollections => flights.Count > 0;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    public void Bind(DodOvavLevelNpcSession visit)
    {
        Clear();
        session = visit;
        foreach (var (index, card) in cards.Index())
        {
            card.Node.Active = index < visit.NpcIds.Count;
            if (card.Node.Active) card.Bind(visit.NpcIds[index], visit.GetStartAffection(visit.NpcIds[index]));
        }
        Node.Active = true;
    }

    public void Clear()
    {
        foreach (var flight in flights) flight.Node.Destroy();
        flights.Clear();
        session = null;
        Node.Active = false;
    }

    /// <param name="from">Where the stamped candy was, on the board.</param>
    public void PlayCollection(int npcId, Vector2 from)
    {
        if (!HasActiveSession || CardOf(npcId) is not { } card) return;
        var flight = Node.App.Templates.Make(Flight, Node).Get<DodOvavLevelNpcCollectionEffect>()!;
        flight.Node.LocalPosition = Scene.BoardToInterface(from, Node);
        flights.Add(flight);
        SoundManager.instance.PlaySound("role_match");
        flight.Play(card, Arrive);
    }

    public void CompleteCollections()
    {
        foreach (var flight in flights.ToArray()) flight.Complete();
    }

    /// <summary>
    /// Hearts fly from a dialog to the guests' cards, and then the call comes. False if there is nothing to fly to.
    /// </summary>
    /// <param name="places">Where each guest is seen, in pixels.</param>
    public bool PlayMeetEffects(IReadOnlyList<int> npcIds, IReadOnlyList<Vector2> places, Action continuation)
    {
        DodOvavLevelNpcCard[] met = [.. npcIds.Select(CardOf).OfType<DodOvavLevelNpcCard>()];
        if (!HasActiveSession || met.Length == 0 || met.Length != places.Count) return false;
        var (visit, show, scale) = (session, Scene.attempt.Sequence(), cardArea.Node.Scale);
        foreach (var (card, place) in met.Zip(places))
        {
            var heart = Scene.attempt.Keep(Node.App.Templates.Make(MeetHeart, Node));
            heart.LocalPosition = Node.FromScreen(place);
            show.Insert(0, heart.FlyTo("spark", card.Target.WorldPosition).Call(() =>
            {
                heart.Destroy();
                card.sparks.Play();
            }));
        }
        show.Append(cardArea.Node.ScaleTo(scale * MeetScale, MeetBump))
            .Append(cardArea.Node.ScaleTo(scale, MeetBump))
            .Call(() =>
            {
                if (session == visit && HasActiveSession) continuation();
            });
        SoundManager.instance.PlaySound("meet_finish");
        return true;
    }

    public void ShowEnterAnima()
    {
        if (!HasActiveSession) return;
        MakeRoom();
        cardArea.SlideIn();
    }

    public void ShowSuccessAnima()
    {
        CompleteCollections();
        cardArea.SlideOut();
    }

    // The board finds its size in the new window only after this.
    protected override void OnRectChanged() => After(0, () =>
    {
        if (!HasActiveSession) return;
        MakeRoom();
        cardArea.Settle();
    });

    /// <summary>
    /// The board goes down as far as the cards need and the tools allow. What is still lacking, the cards give up.
    /// </summary>
    private void MakeRoom()
    {
        var (scene, area) = (Scene, cardArea.Node);
        var rig = scene.cameraRig;
        rig.LocalPosition = rig.LocalPosition with { Y = 0 };
        var rows = scene.tilePositions
            .Where((_, index) => scene.GetXYByIndex(index) is var cell && !scene.IsEmpty(cell.x, cell.y))
            .Select(static place => place.Y).ToList();
        var edge = MatchGameScene.tileH / 2 + BoardGround.FrameWidth;
        var (top, foot) = (HeightOf(rows.Max() + edge), HeightOf(rows.Min() - edge));
        var room = scene.gameUi.boardArea.BoundsIn(Node);

        var lacking = area.Height - 2 * Overlap - (room.Max.Y - top);
        var lower = Math.Clamp(lacking, 0, Math.Max(0, foot - room.Y - scene.gameUi.bottomBar.Lift - LeastFoot));
        rig.LocalPosition = rig.LocalPosition with { Y = lower / scene.uiTileSize * MatchGameScene.tileW };
        var free = room.Max.Y - top + lower;
        area.Scale = Math.Clamp((free + 2 * Overlap) / area.Height, LeastScale, MostScale);
        cardArea.Lift = room.Max.Y - free / 2 - Node.Rect.Max.Y;

        float HeightOf(float y) => scene.BoardToInterface(new Vector2(0, y), Node).Y;
    }

    private DodOvavLevelNpcCard? CardOf(int npcId) =>
        Array.Find(cards, card => card.Node.Active && card.NpcId == npcId);

    private void Arrive(DodOvavLevelNpcCollectionEffect flight)
    {
        flights.Remove(flight);
        flight.Card.Add();
        SoundManager.instance.PlaySound("role_in");
    }
}
