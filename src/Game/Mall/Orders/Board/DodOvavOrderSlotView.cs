/*
 * Shows one counter of the order board and animates what happens to it. Refresh compares the new
 * snapshot with the last one read and either redraws at once or runs Change, which shuts the gate
 * on the old customer and lets the new one arrive. A tap on a ready order goes through Deliver,
 * which completes it and runs PlayDeliveryAnimation. Both routines end in Rest, which clears
 * IsMoving, catches up with skipped changes and tells the board to go on. Open must come first,
 * since it sets the board and the row that the rest relies on.
 */
namespace LumoGame;

/// <summary>
/// A counter: a customer with an order, or a shutter. What changes moves before the player's eyes, and a moving card
/// takes no taps.
/// </summary>
public sealed class DodOvavOrderSlotView : Component
{
    private const string TextOpensWith = "31503", TextNewOrder = "31467", TextDoneToday = "31539",
        TextNotInStock = "31468", TextToGo = "1029306";
    private const string Idle = "Idle", Ready = "Ready", Shut = "Shut", Arrive = "Arrive", Leave = "Leave";

    public OrderCustomer Customer = null!;
    public DodOvavOrderItemView[] Goods = [];
    public Label Points = null!, Missing = null!, Notice = null!;
    public CountdownLabel Leaving = null!, Coming = null!;
    public Button CustomerButton = null!, DeliverButton = null!;
    public Node Waiting = null!, Gate = null!, Plate = null!;
    public OrderTruck Truck = null!;

    /// <summary>Cuts off what leaves the card. At rest nothing does, and the cut is saved.</summary>
    public Mask Inside = null!;

    private OrderBoard board = null!;
    private DRDodOvavOrderSlot row = null!;
    private DodOvavOrderSlotSnapshot order;
    private bool isServed;

    /// <summary>The counter rests once all chests of the week are emptied.</summary>
    private bool isResting;

    /// <summary>
    /// Kept in the mask's own Enabled flag, with no field beside it. Switching the mask from
    /// elsewhere would therefore also block or release taps and refreshes.
    /// </summary>
    public bool IsMoving
    {
        get => Inside.Enabled;
        private set => Inside.Enabled = Inside.Get<Image>()!.Enabled = value;
    }

    public int SlotId => row.Id;

    /// <summary>
    /// Judged by what the item views last showed, so it is only as fresh as the last DrawOrder.
    /// Views without goods have 0 missing and do not stand in the way.
    /// </summary>
    private bool IsReady => Goods.All(static goods => goods.Missing == 0);

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private Animator Moves => Get<Animator>()!;

    public void Open(OrderBoard owner, DRDodOvavOrderSlot counter)
    {
        // A routine stopped here never reaches Rest, so IsMoving has to be cleared by hand below.
        StopRoutines();
        board = owner;
        row = counter;
        IsMoving = false;
        Read();
        Draw();
    }

    /// <summary>Shows what has become of the counter, unless it moves; then it does so by itself at the end.</summary>
    public void Refresh()
    {
        if (IsMoving) return;
        var (earlier, wasServed) = (order.OrderSerialId, isServed);
        Read();
        // Order 41 giving way to 42 is animated even though the counter is served before and
        // after. A mere change of stock, or one closed state following another, is only redrawn.
        if (wasServed != isServed || (isServed && earlier != order.OrderSerialId)) Run(Change(wasServed));
        else Draw();
    }

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked.Add(() => Tap(TellMissing));
        DeliverButton.Clicked.Add(() => Tap(TellMissing));
        CustomerButton.Clicked.Add(() => Tap(() => board.OfferSwap(SlotId)));
        foreach (var goods in Goods)
            goods.Get<Button>()!.Clicked.Add(() => Tap(() =>
            {
                // Goods already in stock need no store, and a store may not be found; both cases
                // fall back to the message.
                if (goods.Missing == 0 || !board.TryShowStoreOf(goods.ProductId)) TellMissing();
            }));
        Moves.Marked += static mark => DodOvavSound.Play(mark switch
        {
            "TruckComes" => DodOvavSound.OrderCarEnter,
            "TruckLeaves" => DodOvavSound.OrderCarExit,
            "GateOpens" => DodOvavSound.OrderGateOpen,
            _ => DodOvavSound.OrderGateClose,
        });
    }

    /// <summary>
    /// Needs row, through SlotId. A completed week makes the counter count as unserved even if its
    /// order is still active.
    /// </summary>
    private void Read()
    {
        Mall.TryGetOrderSlotSnapshot(SlotId, out order);
        isResting = Mall.GetOrderProgressSnapshot().IsCycleCompleted;
        isServed = order.IsActive && !isResting;
    }

    private void Draw()
    {
        Get<LookSwitch>()!.Show(row.OrderQuality == (int)DodOvavOrderQuality.Advanced ? 1 : 0);
        Gate.Active = !isServed;
        Truck.Unload();
        // A shutter that goes up keeps its words.
        if (isServed) DrawOrder();
        else DrawGate();
        // Must follow DrawOrder, which updates the goods that IsReady looks at. The pose is played
        // only when it differs, so frequent redraws do not restart it.
        var pose = isServed && IsReady ? Ready : Idle;
        if (Moves.Current != pose) Moves.Play(pose);
    }

    private void DrawOrder()
    {
        Customer.Show(order);
        Points.Text = $"+{order.ServicePoint}";
        foreach (var (index, goods) in Goods.Index()) goods.Show(order.Items.ElementAtOrDefault(index));
        // A time of 0 means that the customer does not leave by the clock; then the waiting sign
        // stands in for the countdown.
        var leaves = order.RefreshAtUnixSeconds > 0;
        DeliverButton.Node.Active = IsReady;
        Waiting.Active = !IsReady && !leaves;
        Leaving.Node.Active = !IsReady && leaves;
        Missing.Text = TextToGo.ToLocalizedString(Goods.Sum(static goods => goods.Missing));
        Leaving.Follow(SecondsLeft);
    }

    private void DrawGate()
    {
        // Three cases: an order on its way shows a countdown, a known slot in any other state is
        // done for today, and a slot id of 0 means the counter is still to be opened by more
        // shops.
        var isWaiting = order is { SlotId: > 0, State: DodOvavOrderSlotState.WaitingRefresh };
        Plate.Active = !isResting && !isServed;
        Coming.Node.Active = isWaiting;
        Notice.Text = isWaiting ? TextNewOrder.ToLocalizedString()
            : order.SlotId > 0 ? TextDoneToday.ToLocalizedString()
            : TextOpensWith.ToLocalizedString(MallOrders.ShopsAmong(row.UnlockStoreCount));
        Coming.Follow(SecondsLeft);
    }

    /// <summary>
    /// Reads the field at each call, so a running countdown follows an order that Read has
    /// replaced.
    /// </summary>
    private double SecondsLeft() => order.RefreshAtUnixSeconds - TimeUtils.GetTimeStamp_Double();

    /// <summary>
    /// A ready order is delivered wherever the card is tapped; the action given is used only while
    /// goods are missing.
    /// </summary>
    private void Tap(Action unlessReady)
    {
        if (IsMoving || !isServed) return;
        if (IsReady) Deliver();
        else unlessReady();
    }

    private static void TellMissing() => UIManager.ToastLocalized(TextNotInStock);

    private void Deliver()
    {
        // From here on, what the delivery changes is shown by the truck.
        IsMoving = true;
        if (Mall.TryCompleteOrder(SlotId, out _))
        {
            board.Lesson.Stop();
            Run(PlayDeliveryAnimation());
            return;
        }
        IsMoving = false;
        // Catches up with changes that were skipped while IsMoving was set.
        Refresh();
    }

    private IEnumerator<Wait> PlayDeliveryAnimation()
    {
        DeliverButton.Node.Active = false;
        Customer.Cheer();
        yield return Truck.LoadUp(Goods, board.Flights);
        // Must come before Read, which replaces the order and with it the points just earned.
        board.Points.Receive(order.ServicePoint, Points.Node, board.Flights);
        Read();
        DrawGate();
        Gate.Active = true;
        yield return Move(Leave);
        Rest();
    }

    private IEnumerator<Wait> Change(bool wasServed)
    {
        IsMoving = true;
        if (wasServed)
        {
            DrawGate();
            Gate.Active = true;
            yield return Move(Shut);
        }
        // Puts the new state in place between the two clips. It also hides the gate of a served
        // counter, hence the gate is shown again for the arrival.
        Draw();
        if (isServed)
        {
            Gate.Active = true;
            yield return Move(Arrive);
        }
        Rest();
    }

    /// <summary>
    /// IsMoving must be cleared before Refresh, which otherwise returns at once, and before GoOn,
    /// for which a moving card means that the board is not at rest.
    /// </summary>
    private void Rest()
    {
        IsMoving = false;
        Refresh();
        board.GoOn();
    }

    private Wait Move(string clip)
    {
        Moves.Play(clip);
        return Wait.Seconds(Moves.LengthOf(clip));
    }
}
