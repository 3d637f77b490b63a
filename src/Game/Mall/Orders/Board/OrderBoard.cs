namespace LumoGame;

public sealed class DodOvavOrderDialog : PanelDialog<OrderBoard>;

/// <summary>
/// All counters of the mall. Several trucks may be on their way at once; chests and lessons wait until the last has
/// left.
/// </summary>
public sealed class OrderBoard : DialogPanel
{
    private static readonly int[] RefreshedBy =
        [Constant.Event.OnDodOvavOrderChanged, Constant.Event.OnDodOvavWarehouseChanged];

    public DodOvavOrderSlotView[] Cards = [];
    public OrderPoints Points = null!;
    public OrderFlights Flights = null!;
    public CountdownLabel WeekTimer = null!, NextWeekTimer = null!;
    public Node Finale = null!, Confetti = null!;
    public Button HelpButton = null!, FinaleButton = null!;
    public OrderLesson Lesson = null!;

    /// <summary>
    /// Chests up to here open by a tap only; those beyond it open by themselves when their points have landed.
    /// </summary>
    private int seenPoints;

    private bool isOpeningChest;

    /// <summary>Nothing moves, and no gift lies above the board.</summary>
    public bool IsAtRest => !isOpeningChest && !Points.IsMoving && !Array.Exists(Cards, static card => card.IsMoving);

    private static DodOvavManager Mall => DodOvavManager.Instance;

    public static void ShowHelp() => GameEntry.UI.OpenUIForm(UIFormType.DodOvavOrderGuideDialog);

    public override void OnOpen(object? userData)
    {
        isOpeningChest = false;
        var counters = MallOrders.GetSortedOrderSlotConfigs();
        foreach (var (index, card) in Cards.Index())
        {
            card.Node.Active = index < counters.Count;
            if (card.Node.Active) card.Open(this, counters[index]);
        }
        Points.Open();
        var progress = Mall.GetOrderProgressSnapshot();
        seenPoints = progress.ServicePoints;
        Finale.Active = progress.IsCycleCompleted;
        Confetti.Active = false;
        WeekTimer.Follow(static () => Mall.GetOrderProgressSnapshot().IsCycleCompleted ? 0 : SecondsOfWeek());
        NextWeekTimer.Follow(SecondsOfWeek);
        foreach (var id in RefreshedBy) EventManager.Instance.AddEventListener(id, Refresh);
        Lesson.Begin(this);
    }

    public override void OnClosed()
    {
        foreach (var id in RefreshedBy) EventManager.Instance.RemoveEventListener(id, Refresh);
        Lesson.Stop();
    }

    /// <summary>
    /// After anything that moved: the chests that were reached, then the end of the week's work, then the lesson.
    /// </summary>
    public void GoOn()
    {
        if (!IsAtRest || !ActiveAndEnabled) return;
        Points.Refresh();
        var progress = Mall.GetOrderProgressSnapshot();
        if (Array.Exists(Points.Chests,
            chest => chest.IsDue && chest.Step!.RequiredServicePoint > seenPoints && TryOpen(chest)))
            return;
        seenPoints = progress.ServicePoints;
        if (progress.IsCycleCompleted) ShowFinale();
        else Lesson.Begin(this);
    }

    public void OfferSwap(int slotId) =>
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavOrderRefreshDialog, new DodOvavOrderRefreshDialog.Data(slotId));

    /// <summary>Closes the board, and a merge board below, to show the store that makes a product.</summary>
    public bool TryShowStoreOf(int productId)
    {
        if (UIManager.TryGetUIForm<MergeMainDialog>(UIFormType.MergeMainDialog, out var merging)) merging.Panel.Close();
        if (!UIManager.TryGetUIForm<DodOvavDialog>(UIFormType.DodOvavDialog, out var mall)
            || !mall.TryPrepareOrderProductNavigation(productId))
            return false;
        Dialog.Close(ignoreFade: true);
        return true;
    }

    protected override void OnCreated()
    {
        Points.Rested = GoOn;
        foreach (var chest in Points.Chests)
            chest.Get<Button>()!.Clicked.Add(() =>
            {
                if (!chest.IsDue) chest.Peek();
                else if (!isOpeningChest) TryOpen(chest);
            });
        HelpButton.Clicked.Add(ShowHelp);
        FinaleButton.Clicked.Add(() => Dialog.Close(ignoreFade: true));
    }

    private void Refresh(object?[]? args)
    {
        if (isOpeningChest) return;
        foreach (var card in Cards.Where(static card => card.Node.Active)) card.Refresh();
        // The points of a delivery are still in the truck.
        if (IsAtRest) Points.Refresh();
        Finale.Active &= Mall.GetOrderProgressSnapshot().IsCycleCompleted;
    }

    private bool TryOpen(DodOvavOrderMilestoneView chest)
    {
        isOpeningChest = true;
        return isOpeningChest = Mall.TryClaimOrderReward(chest.Step!.Id, _ =>
        {
            isOpeningChest = false;
            if (!ActiveAndEnabled) return;
            Refresh(null);
            GoOn();
        });
    }

    private void ShowFinale()
    {
        if (Finale.Active) return;
        Finale.Active = Confetti.Active = true;
    }

    private static double SecondsOfWeek() =>
        Mall.GetOrderProgressSnapshot().CycleEndUnixSeconds - TimeUtils.GetTimeStamp_Double();
}
