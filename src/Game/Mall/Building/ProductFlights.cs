namespace LumoGame;

/// <summary>
/// Products on their way from a store to the warehouse's button. They lie there already; this only shows it.
/// </summary>
public sealed class ProductFlights : MallPart
{
    private const float ThumpTime = .3f;

    public ProductFlight Flight = null!;

    private readonly PooledList<ProductFlight> flights = new();
    private Tween? thump;

    public int Count => flights.Count;

    private Node Warehouse => Panel.Header.Warehouse.Node;

    /// <param name="completed">Comes with the arrival, or at once when nothing can fly. A page that closes drops
    /// it.</param>
    public void PlayProductFlyToWarehouse(Sprite? product, Node source, Action? completed)
    {
        if (product is null || !ActiveAndEnabled)
        {
            completed?.Invoke();
            return;
        }
        var flight = flights.NewOne()!;
        flight.Node.SetLast();
        DodOvavSound.Play(DodOvavSound.ProductFly);
        flight.Begin(product, source, Warehouse.WorldBounds.Center, () =>
        {
            DodOvavSound.Play(DodOvavSound.ProductEnterWarehouse);
            PlayWarehouseReceiveFeedback();
            completed?.Invoke();
        }, () => flights.Remove(flight));
    }

    public override void Stop()
    {
        flights.Clear();
        thump?.Kill();
    }

    protected override void OnCreated() => flights.Init(Flight, Node);

    private void PlayWarehouseReceiveFeedback()
    {
        thump?.Kill();
        thump = Warehouse.PunchScale(new Vector2(.18f), ThumpTime, vibrato: 4, elasticity: .6f).RealTime().OwnedBy(this)
            .OnKill(() => Warehouse.Scale = 1);
    }
}

/// <summary>One product that pops up, flies in a bow and bursts at both ends.</summary>
public sealed class ProductFlight : Component
{
    private const float PopTime = .1f, PopScale = 1.12f, SparksTime = 1;

    public Node Body = null!, Leaving = null!, Arriving = null!;
    public Image Product = null!;
    public Trail Trail = null!;

    private Sequence? motion;

    /// <param name="target">In the world.</param>
    /// <param name="ended">Its last spark is out.</param>
    public void Begin(Sprite product, Node source, Vector2 target, Action arrived, Action ended)
    {
        var (from, to) = (source.BoundsIn(Node), Node.ToLocal(target));
        Product.Sprite = product;
        Body.Active = true;
        Body.Size = from.Size;
        Body.Scale = 1;
        Body.LocalPosition = from.Center;
        Leaving.LocalPosition = from.Center;
        Arriving.LocalPosition = to;
        Trail.Clear();
        Leaving.PlayEffect();
        Arriving.StopEffect(clear: true);
        motion = Motion.Sequence().OwnedBy(this).RealTime()
            .Append(Body.ScaleTo(PopScale, PopTime).Ease(Ease.OutBack))
            .Append(Body.FlyTo("product", to, Space.Local))
            .Call(() =>
            {
                Body.Active = false;
                Arriving.PlayEffect();
                arrived();
            })
            .Wait(SparksTime)
            .OnComplete(ended);
    }

    protected override void OnDisabled() => motion?.Kill();
}
