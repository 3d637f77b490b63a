/*
 * Shows the pass of one floor, with its tasks, its rewards and the purchase of the premium row.
 * OnOpen finds the floor, Dress sets what depends on the floor alone, and Refresh sets what
 * changes with progress and purchase. Claims go through the pass manager, whose StateChanged event
 * leads back to Refresh, so the tap handlers do not redraw anything themselves. Taps on rewards
 * and the playing of news wait until AnimationFinish is true. On closing, a first automatic
 * showing ends with an effect that flies to the pass's button.
 */
using Merge;

namespace LumoGame;

/// <summary>The pass of a floor, with its keeper: every task between its two rewards.</summary>
public sealed class DodOvavMergePassDialog : BaseDialog
{
    private const string TextTask = "31558", TextNeedsPremium = "31557", TextClaimAll = "31902", TextPlay = "30099";
    private const string TipTones = "purple";
    private const int PurchaseSource = 111;

    /// <summary>The store's things that lie beside the keeper.</summary>
    private static readonly int[] Shown = [7, 8];

    private readonly SlotList<DodOvavMergePassRewardItem> items = new();

    public Image Ribbon = null!;
    public Label Txt_Title = null!, ClaimCaption = null!;
    public Figure Keeper = null!;
    public Image[] Goods = [];
    public ScrollView Scroll_Rewards = null!;
    public DodOvavMergePassRewardItem Item_Template = null!;
    public PriceButton Btn_Buy = null!;
    public Button Btn_Claim = null!;
    public Node NoPurchase = null!, Purchase = null!, CaiDaiEffect = null!;
    public PointingTip TipsExplain = null!;

    /// <summary>
    /// Null while no pass is shown. FloorId is then 0.
    /// </summary>
    private DRDodOvavFloor? floor;
    /// <summary>
    /// Set just for an automatic showing that counts as the first, and used up by OnClose.
    /// </summary>
    private DodOvavMergePassEntry? firstClose;

    /// <param name="IsAutoPopup">Nobody has asked for it.</param>
    /// <param name="Entry">Where the pass is found from now on.</param>
    public sealed record Data(int FloorId, bool IsAutoPopup, DodOvavMergePassEntry? Entry);

    private static DodOvavMergePassManager Pass => DodOvavMergePassManager.Instance;

    private int FloorId => floor?.Id ?? 0;

    /// <summary>
    /// The click and scroll handlers are added here, while StateChanged is joined in OnOpen and
    /// left in OnClose, so that a closed dialog does not hear it.
    /// </summary>
    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        items.Init(Item_Template, Scroll_Rewards.Content!);
        Btn_Claim.Clicked.Add(ClaimOrPlay);
        Scroll_Rewards.Moved.Add(_ => PlayNews());
    }

    protected override void OnOpen(object? userData)
    {
        floor = null;
        firstClose = null;
        CaiDaiEffect.Active = false;
        TipsExplain.HideExplain();
        // With other user data, floor keeps the null set above, and the dialog closes itself once
        // the base has opened it.
        if (userData is Data data && Pass.TryGetPassFloorConfig(data.FloorId, out floor))
        {
            // The daily mark is made just for an automatic showing that is not the first. One that
            // the player asked for sets neither the mark nor firstClose.
            if (data.IsAutoPopup && Pass.CanShowFirstDialog(FloorId)) firstClose = data.Entry;
            else if (data.IsAutoPopup) Pass.MarkDailyDialogShown(FloorId);
            Pass.MarkDialogShown(FloorId);
            Pass.StateChanged += OnStateChanged;
            Dress(floor);
            Refresh();
        }
        base.OnOpen(userData);
        if (floor is null) Close(ignoreFade: true);
        else ScrollToNext();
    }

    protected override void AfterScaleAnimation(object? userData) => PlayNews();

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // Also runs when OnOpen found no floor and never subscribed; removing an absent handler
        // does nothing.
        Pass.StateChanged -= OnStateChanged;
        // Both are read before the fields are cleared and the base closes the dialog. The button
        // may be gone by now, hence the check with Alive below.
        var (entry, middle) = (firstClose.OrNone(), Scroll_Rewards.Node.WorldPosition);
        firstClose = null;
        floor = null;
        base.OnClose(isShutdown, userData);
        if (!isShutdown && entry.Alive()) entry.PlayFirstCloseEffect(middle);
    }

    private void Dress(DRDodOvavFloor shown)
    {
        Txt_Title.TextKey = shown.PassNameLocalizationId;
        Txt_Title.Get<Outline>()!.OutlineColor = Color.Parse(shown.ProgressItemColor);
        Ribbon.Sprite = MallArt.InStoreTones(shown.AssetPrefix, "parts/ribbon");
        MallFigures.Show(Keeper, MallFigures.KeeperOf(shown.Id)?.Avatar ?? "");
        if (Keeper.Data is not null) Keeper.Play(MallFigures.Happy, loop: true);
        // Pairs the pictures with levels 7 and 8, and leaves further pictures as they are. The
        // level also picks the tone: in a store with turn 3, level 7 gives 10 % 9 = 1, which is
        // aqua.
        foreach (var (goods, level) in Goods.Zip(Shown))
            goods.Sprite = MallArt.Thing(shown.AssetPrefix, MergeItemType.A, level);
        var tasks = Pass.GetPassRewardConfigs(shown.Id);
        items.SetCount(tasks.Count);
        foreach (var (index, task) in tasks.Index()) items.GetSlot(index)!.Open(shown, task, OnRewardTapped, Explain);
    }

    /// <summary>
    /// Needs a floor. OnOpen calls it after finding one, and OnStateChanged lets through just the
    /// floor shown.
    /// </summary>
    private void Refresh()
    {
        foreach (var item in items) item.Refresh();
        var premium = Pass.HasPremium(FloorId);
        NoPurchase.Active = !premium;
        Purchase.Active = premium;
        ClaimCaption.TextKey = Pass.GetClaimableRewardCount(FloorId) > 0 ? TextClaimAll : TextPlay;
        // A shop that is missing or has no use disables the button. A missing one still gets its
        // price from the floor's own shop row, below.
        Btn_Buy.Button.Interactable =
            Pass.TryGetPurchaseShop(FloorId, out var shop) && ShopManager.Instance.HasUse(shop);
        if (shop is not null) Btn_Buy.AskMoney(shop, PurchaseSource);
        else if (GameEntry.DataTable.Row<DRShop>(floor!.ShopId) is { } row) Btn_Buy.ShowMoney(row);
    }

    private void OnStateChanged(int floorId)
    {
        if (floorId != FloorId) return;
        // NoPurchase still shows the state drawn last, so this must come before Refresh. It holds
        // just when premium has been gained while the dialog is open.
        if (NoPurchase.Active && Pass.HasPremium(FloorId)) CaiDaiEffect.Active = true;
        Refresh();
        if (AnimationFinish) PlayNews();
    }

    /// <summary>What was done since the last visit is seen to be done, as soon as it is in sight.</summary>
    private void PlayNews()
    {
        // Scrolling can call this before the opening animation is over; AfterScaleAnimation then
        // makes up for it. Items out of sight keep their news until they are scrolled in.
        if (floor is null || !AnimationFinish) return;
        var viewport = Scroll_Rewards.Viewport!;
        foreach (var item in items)
            if (item.IsNews && item.Node.BoundsIn(viewport).Overlaps(viewport.Rect)) item.PlayCompletion();
    }

    /// <summary>To a reward that waits, or else to the first task that is left.</summary>
    private void ScrollToNext()
    {
        var content = Scroll_Rewards.Content!;
        // The slots may just have been filled, so the layout is rebuilt before heights and
        // positions are measured.
        content.RebuildLayout();
        var next = items.FirstOrDefault(static item => item.HasClaimable) is { } claimable
            ? claimable
            : items.FirstOrDefault(static item => !item.IsDone);
        // The farthest the content can scroll, or 0 if it fits. With content of 1000 and a
        // viewport of 400 it is 600: an item whose top is at -250 gives 250, and one at -800 is
        // held at 600. With nothing left to do, the list starts at the top.
        var room = Math.Max(0, content.Height - Scroll_Rewards.Viewport!.Height);
        Scroll_Rewards.StopMotion();
        content.AnchoredPosition =
            new Vector2(0, next.Alive() ? Math.Clamp(-next.Node.BoundsIn(content).Max.Y, 0, room) : 0);
    }

    private void OnRewardTapped(DodOvavMergePassRewardItem item, bool premium)
    {
        if (!AnimationFinish) return;
        var card = item.Card(premium);
        // The order matters: an unfinished task is explained first, then a missing premium, and
        // just then is a claim tried. A claim that fails, as for a reward already taken, shows
        // nothing.
        if (!item.IsDone) Explain(item);
        else if (premium && !Pass.HasPremium(FloorId))
            TipsExplain.PointAt(card.Node, TextNeedsPremium.ToLocalizedString(), TipTones);
        else if (Pass.TryClaimReward(FloorId, item.Task.Id, premium, out var reward))
            TrailPlayUI.Instance.ShowGainItems(card.Node.WorldPosition, [reward]);
    }

    private void Explain(DodOvavMergePassRewardItem item)
    {
        // The items call this directly too, so it checks for itself what OnRewardTapped has
        // already checked.
        if (AnimationFinish && !item.IsDone)
            TipsExplain.PointAt(item.Btn_Card.Node, TextTask.ToLocalizedString(), TipTones);
    }

    private void ClaimOrPlay()
    {
        // Uses the same count as the caption in Refresh, so the button does what it says. If
        // claiming fails, for instance because the coins would overflow, nothing opens.
        if (Pass.GetClaimableRewardCount(FloorId) == 0) Play();
        else if (Pass.TryClaimAllRewards(FloorId, out var rewards))
            UIManager.PopRewards("", DodOvavMergePassManager.ClaimRewardSource, rewards, skipClaimReward: true);
    }

    private void Play()
    {
        Close(ignoreFade: true);
        // If the merge board is already open, closing the pass is enough. Otherwise the mall page
        // opens it, or the manager if there is no such page.
        if (UIManager.CheckHasUIForm(UIFormType.MergeMainDialog)) return;
        if (UIManager.TryGetUIForm(UIFormType.DodOvavDialog, out DodOvavDialog? page)) page.TryOpenMergeEntry();
        else DodOvavManager.Instance.OpenDodOvavMergeEntry();
    }
}
