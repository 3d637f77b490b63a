namespace LumoGame;

/// <summary>Draws those who walk about the street and the stores. Its node is the pavement.</summary>
public sealed class DodOvavAmbientController : Component
{
    private const float Remembered = 5;

    private static readonly PerGame<MallCrowd.Memory?> memory = new();

    public ShopperRules Rules = new();

    /// <summary>From the left end of the street to the right one.</summary>
    public Node[] StreetPoints = [];

    public Node DoorPoint = null!;
    public MallDoor Door = null!;
    public DodOvavNpcActor Actor = null!;

    private readonly Dictionary<int, DodOvavNpcActor> actors = [];
    private List<Store> stores = [];
    private bool isSuspended, streetIsSeen;

    /// <summary>A floor, with the eyes of a shopper.</summary>
    private sealed class Store(DodOvavFloor floor) : IShoppersStore
    {
        public readonly DodOvavFloor Floor = floor;
        public bool IsSeen;

        public int Id => Floor.Config!.Id;

        public int Level => Floor.Config!.FloorLevel;

        public bool IsOpen => Floor.Alive() && Floor.State == DodOvavFloorState.Completed;

        public Vector2 Entrance => PlaceOf(Floor.Entrance);

        public Vector2 DrawPlace(out bool isTill)
        {
            Floor.TryGetRandomNpcVisitPoint(out var point, out isTill);
            return PlaceOf(point);
        }

        private Vector2 PlaceOf(Node point) => Floor.ActorLayer.ToLocal(point.WorldPosition);
    }

    public bool HasActiveSession => Crowd is not null;

    public MallCrowd? Crowd { get; private set; }

    /// <summary>
    /// The first shoppers are there, or those of a moment ago. With a crowd already, only the floors may have changed.
    /// </summary>
    public void Open(IReadOnlyList<DodOvavFloor> floors)
    {
        foreach (var floor in floors) floor.RefreshShopkeeperPresentation();
        stores = [.. floors.Select(floor => stores.Find(store => store.Floor == floor) ?? new Store(floor))];
        if (Crowd is { } crowd)
        {
            RefreshNpcConfigs();
            crowd.SetStores(stores);
            return;
        }
        Crowd = crowd = new MallCrowd(Rules, new ShoppersStreet([.. StreetPoints.Select(PlaceOf)], PlaceOf(DoorPoint)),
            Node.App.Looks);
        crowd.Left += Release;
        RefreshNpcConfigs();
        crowd.SetStores(stores);
        var kept = memory.Value;
        memory.Value = null;
        if (kept is null || Node.App.Clock.RealNow > kept.Until || !crowd.TryRestore(kept)) crowd.Begin();
        Show(0);
    }

    /// <param name="deltaTime">Seconds of real time.</param>
    public void Tick(float deltaTime)
    {
        if (Crowd is null || isSuspended || deltaTime <= 0) return;
        Crowd.Tick(deltaTime);
        Show(deltaTime);
    }

    /// <summary>The view was scrolled or zoomed.</summary>
    public void RefreshVisibility() => Show(0);

    /// <summary>Hides everybody where they are.</summary>
    public void SetPresentationSuspended(bool suspended)
    {
        isSuspended = suspended;
        Show(0);
    }

    public void RefreshNpcConfigs()
    {
        if (Crowd is not null) DodOvavManager.Instance.FillAmbientNpcConfigs(Crowd.Customers);
    }

    public void ReleaseAll(bool preserveForTemporaryReturn)
    {
        // A second call finds nothing left that could be remembered.
        if (Crowd is not null || !preserveForTemporaryReturn)
            memory.Value = preserveForTemporaryReturn ? Crowd!.Remember(Node.App.Clock.RealNow + Remembered) : null;
        Crowd?.Clear();
        Crowd = null;
        Door.Move(false, Remembered);
        foreach (var store in stores)
            if (store.Floor.Alive()) store.Floor.Lift.Move(false, Remembered);
    }

    /// <summary>Lends a guest who is about to arrive; they are no part of the crowd yet.</summary>
    public bool TryPrepareSpecialEntryNpc(DRDodOvavNPC config, Node presentationRoot,
        [NotNullWhen(true)] out DodOvavNpcActor? actor)
    {
        actor = null;
        if (Crowd is null || config.NpcType != (int)DodOvavNpcType.Special || Crowd.IsHere(config.Id)) return false;
        actor = Find(config);
        MoveTo(Node, actor);
        actor.Node.SetParent(presentationRoot);
        actor.Node.Active = !isSuspended;
        actor.Alpha = 1;
        actor.ShowWalkingFirstFrame(faceRight: true);
        return true;
    }

    /// <summary>
    /// The guest walks into the mall. False when there is no open store; the guest stays with whoever has borrowed
    /// them.
    /// </summary>
    public bool TryAdoptSpecialEntryNpc(DRDodOvavNPC config, DodOvavNpcActor actor)
    {
        if (Crowd is null || actor.NpcId != config.Id
            || Crowd.Adopt(config, Node.ToLocal(actor.Node.WorldPosition)) is null)
            return false;
        Show(0);
        return true;
    }

    /// <summary>The arrival was cut short, before or after the guest was taken into the crowd.</summary>
    public void ReleaseSpecialEntryNpc(DodOvavNpcActor actor)
    {
        if (Crowd?.Everybody.FirstOrDefault(shopper => shopper.Customer.Id == actor.NpcId) is { } shopper)
            Crowd.Remove(shopper);
        else PutAway(actor);
    }

    private Vector2 PlaceOf(Node point) => Node.ToLocal(point.WorldPosition);

    private DodOvavNpcActor Find(DRDodOvavNPC customer)
    {
        if (!actors.TryGetValue(customer.Id, out var actor) || !actor.Alive())
            actors[customer.Id] = actor = Actor.Node.Copy(Node).Get<DodOvavNpcActor>()!;
        if (actor.NpcId != customer.Id) actor.Configure(customer);
        return actor;
    }

    private void Release(Shopper shopper)
    {
        if (actors.TryGetValue(shopper.Customer.Id, out var actor) && actor.Alive()) PutAway(actor);
    }

    private void PutAway(DodOvavNpcActor actor)
    {
        actor.ReturnToPool();
        MoveTo(Node, actor);
    }

    private static void MoveTo(Node layer, DodOvavNpcActor actor)
    {
        actor.Node.SetParent(layer, keepWorld: false);
        actor.Node.Scale = 1;
    }

    private void Show(float seconds)
    {
        if (Crowd is not { } crowd) return;
        var window = Node.FindUp<ScrollView>() is { Viewport: { } view } ? view.WorldBounds : (Box?)null;
        streetIsSeen = IsSeen(Node);
        foreach (var store in stores) store.IsSeen = IsSeen(store.Floor.Node);
        for (var i = 0; i < crowd.Everybody.Count; i++) Show(crowd.Everybody[i], seconds);
        Door.Move(crowd.IsAnybodyAt(null), seconds);
        foreach (var store in stores) store.Floor.Lift.Move(crowd.IsAnybodyAt(store), seconds);

        bool IsSeen(Node node) => window?.Overlaps(node.WorldBounds) != false;
    }

    private void Show(Shopper shopper, float seconds)
    {
        var actor = Find(shopper.Customer);
        var store = shopper.IsOutside ? null : (Store)shopper.Store!;
        Order(actor, store?.Floor.ActorLayer ?? Node, shopper);
        // Out of sight nobody is posed, while everybody walks on.
        actor.Node.Active = !isSuspended && shopper.Alpha > 0 && (store?.IsSeen ?? streetIsSeen);
        if (actor.Node.Active) actor.Show(shopper, seconds);
        else if (!actor.Bubble.IsPlaying) shopper.Feeling = null;
    }

    /// <summary>
    /// Those at the till and on the near side of the pavement cover the others, and late comers those before them.
    /// </summary>
    private static void Order(DodOvavNpcActor actor, Node layer, Shopper shopper)
    {
        const int InFront = 1 << 30;
        var rank = shopper.Number + (shopper.IsAtTill || (shopper.IsOutside && shopper.Aside.Y < 0) ? InFront : 0);
        if (actor.Rank == rank && actor.Node.Parent == layer) return;
        actor.Rank = rank;
        MoveTo(layer, actor);
        actor.Node.SetLast();
        for (var i = 0; i < layer.Children.Count; i++)
        {
            if (layer.Children[i].Get<DodOvavNpcActor>() is not { NpcId: > 0 } other || other.Rank <= rank) continue;
            actor.Node.SiblingIndex = i;
            return;
        }
    }
}
