/*
 * Runs the buttons and badges around the building and moves them out of the way of the merge
 * board. RefreshHeader redraws everything from the manager, while game events redraw just the part
 * they concern. For the board, PlayMergeControlsHideAnimation blocks input, slides the three
 * groups out, fades the purses and ends in Hide; ResetMergeControls undoes all of it. The one
 * running sequence is held in a field, and whatever touches the groups' places stops it first.
 */
namespace LumoGame;

/// <summary>The buttons around the building.</summary>
public sealed class MallHeader : MallPart
{
    private const string TextOrdersLocked = "31507";
    private const float HideTime = .25f, HideMargin = 20, PurseTime = .2f;

    public Button Fame = null!, View = null!, Help = null!, Book = null!, Warehouse = null!, Orders = null!;
    public CountBar FameBar = null!;
    public Node FameIcon = null!;

    /// <summary>On red badges.</summary>
    public Label BookCount = null!, OrderCount = null!;

    public Sprite ViewSprite = null!, BackSprite = null!;
    public Image ViewPicture = null!;
    public DodOvavMergePassEntry PassEntry = null!;

    /// <summary>They slide away when the merge board opens.</summary>
    public CanvasGroup HeaderLeft = null!, HeaderRight = null!, LeftBottom = null!;

    /// <summary>They fade meanwhile: the board's page has its own, and the store's sign comes down there.</summary>
    public CanvasGroup[] Purses = [];

    private Sequence? leaving;

    /// <summary>
    /// Asks for Alive too, so a sequence that has ended but is still held doesn't count.
    /// </summary>
    public bool IsLeaving => leaving is { Alive: true };

    private CanvasGroup[] Groups => [HeaderLeft, HeaderRight, LeftBottom];

    /// <summary>
    /// Both OnEnabled and OnDisabled read this list, so a new event needs only one entry. It is
    /// built anew on each read, yet removal finds its listeners, because delegates of the same
    /// method and object are equal.
    /// </summary>
    private (int Id, EventManager.EventDelegate Answer)[] Heard =>
    [
        (Constant.Event.OnDodOvavProsperityChanged, OnFameChanged),
        (Constant.Event.OnDodOvavCollectionChanged, OnBookChanged),
        (Constant.Event.OnDodOvavWarehouseChanged, OnOrdersChanged),
        (Constant.Event.OnDodOvavOrderChanged, OnOrdersChanged),
    ];

    public void RefreshHeader()
    {
        var fame = Mall.GetProsperitySnapshot();
        FameBar.Show(fame.Progress, 1);
        // Set after Show, so that the label ends up with the level, whatever the bar wrote there.
        FameBar.Count!.Text = $"{fame.Level}";
        PassEntry.Refresh(Mall.CurrentFloorId);
        RefreshBook();
        RefreshOrderEntry();
    }

    public void RefreshOrderEntry()
    {
        // Only greyed: the button still takes taps, and OpenOrders then tells what is missing.
        Orders.Node.GetOrAdd<CanvasGroup>().Grey = !Mall.IsOrderSystemUnlocked;
        // Whether the badge is seen and what it counts are asked separately. Something may be
        // claimable while no order can be completed; then the count is 0 and a plain dot is left.
        ShowBadge(OrderCount, Mall.IsOrderSystemUnlocked && Mall.HasClaimableOrderEntry(),
            Mall.Topics.Orders.LookAtAll().Count(order => Mall.CanCompleteOrder(order.SlotId, out _)));
    }

    /// <summary>Leaves only the button that brings the others back.</summary>
    public void ShowCleared(bool cleared)
    {
        foreach (var button in (Button[])[Fame, Warehouse, Help, Orders, Book]) button.Node.Active = !cleared;
        PassEntry.Enabled = !cleared;
        ViewPicture.Sprite = cleared ? BackSprite : ViewSprite;
    }

    public void PlayMergeControlsHideAnimation()
    {
        StopMergeControlsAnimation();
        // At once, not at the end: a tap on a button that is sliding away would open a dialog over
        // the board.
        SetMergeControlInteraction(false);
        leaving = Motion.Sequence().OwnedBy(this).RealTime();
        foreach (var group in Groups)
        {
            // Far enough to leave its own width and a margin behind: a group 200 wide moves by
            // 220, the right one to the right, the others to the left.
            var way = group.Node.Width + HideMargin;
            leaving.Join(group.Node.MoveXTo(group == HeaderRight ? way : -way, HideTime, Space.Anchored)
                .Ease(Ease.InCubic));
        }
        foreach (var purse in Purses) leaving.Join(purse.FadeTo(0, PurseTime));
        // Hide also lets go of the finished sequence. The purses stay active with alpha 0, so only
        // ResetMergeControls makes them visible again.
        leaving.OnComplete(Hide);
    }

    /// <summary>
    /// Called on its own it skips the slide; the purses and the input flags stay as they are.
    /// </summary>
    public void Hide()
    {
        StopMergeControlsAnimation();
        foreach (var group in Groups) group.Node.Active = false;
    }

    /// <summary>Brings back what has slid away.</summary>
    public void ResetMergeControls()
    {
        // Has to come first, or a slide still under way would carry the groups off again after
        // they were put back.
        StopMergeControlsAnimation();
        foreach (var group in Groups)
        {
            group.Node.Active = true;
            group.Alpha = 1;
            // Zero is where the groups rest; the slide is measured from there.
            group.Node.AnchoredPosition = Vector2.Zero;
        }
        foreach (var purse in Purses) purse.Alpha = 1;
        SetMergeControlInteraction(true);
    }

    /// <summary>The purses lead to the shop, over which nothing is presented.</summary>
    public void SetMergeControlInteraction(bool interactable)
    {
        foreach (var group in Groups.Concat(Purses)) SetMergeControlInteraction(group, interactable);
    }

    /// <summary>
    /// The merge button's fade uses this as well, so a change here also affects when the gift box
    /// answers.
    /// </summary>
    public static void SetMergeControlInteraction(CanvasGroup group, bool interactable)
    {
        group.Interactable = interactable;
        group.BlocksTaps = interactable;
    }

    public override void Stop() => StopMergeControlsAnimation();

    protected override void OnCreated()
    {
        Fame.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.DodOvavProsperityLevelDialog));
        View.Clicked.Add(() => Panel.SetClearScreenState(!Panel.IsScreenCleared, refreshRestoredPresentation: true));
        Help.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.DodOvavFloorTipsDialog));
        Book.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.DodOvavCollectionDialog));
        Warehouse.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.DodOvavWarehouseDialog));
        Orders.Clicked.Add(OpenOrders);
    }

    protected override void OnEnabled()
    {
        foreach (var (id, answer) in Heard) EventManager.Instance.AddEventListener(id, answer);
    }

    protected override void OnDisabled()
    {
        foreach (var (id, answer) in Heard) EventManager.Instance.RemoveEventListener(id, answer);
    }

    private void OnFameChanged(object?[]? args) => RefreshHeader();

    private void OnBookChanged(object?[]? args)
    {
        RefreshBook();
        // The walkers' configs are read again too when the collection changes.
        Panel.AmbientController.RefreshNpcConfigs();
    }

    private void OnOrdersChanged(object?[]? args) => RefreshOrderEntry();

    /// <summary>
    /// Counts, over all tabs, the groups in which something is owed, not the single rewards.
    /// </summary>
    private void RefreshBook() => ShowBadge(BookCount, Mall.HasCollectionClaimableReward(),
        Enum.GetValues<DodOvavCollectionType>()
            .Sum(tab => Mall.Topics.Book.GetCollectionGroups(tab).Count(Mall.Topics.BookRewards.IsAnythingOwed)));

    /// <summary>What can't be counted is a plain red dot.</summary>
    private static void ShowBadge(Label badge, bool shown, int count)
    {
        // The label's parent is the red badge itself, so the dot can be seen while the text is
        // empty.
        badge.Node.Parent!.Active = shown;
        badge.Text = count > 0 ? $"{count}" : "";
    }

    private void StopMergeControlsAnimation()
    {
        leaving?.Kill();
        leaving = null;
    }

    private static void OpenOrders()
    {
        if (Mall.IsOrderSystemUnlocked)
        {
            GameEntry.UI.OpenUIForm(UIFormType.DodOvavOrderDialog);
            return;
        }
        var shops = MallOrders.ShopsAmong(Mall.GetOrderUnlockStoreCount());
        UIManager.Toast(TextOrdersLocked.ToLocalizedString(shops));
    }
}
