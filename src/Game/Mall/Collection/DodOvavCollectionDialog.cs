/*
 * Shows one tab of the book as a list of group views and answers the taps they pass on. A tap
 * claims through BookRewards first, then the rewards fly, and the list is redrawn when they
 * arrive. If the claim made a chest ready, the arrival opens it instead, and the bottom bar is
 * held until the line of chests is empty. Choosing a tab redraws badges, list and footer and then
 * scrolls, while the collection event redraws only the badges.
 */
namespace LumoGame;

/// <summary>The mall's book: what the stores have made, their special things, and everybody who comes.</summary>
public sealed class DodOvavCollectionDialog : BaseDialog, IUnderHubBar
{
    private const string TextShops = "31447", TextMet = "31448", TextComplete = "31449";

    /// <summary>The lid of a group's chest stands out above its board.</summary>
    private const float ChestRises = 8;

    /// <summary>
    /// Must stand in the order of DodOvavCollectionType, counted from 1: the button at index 0
    /// chooses the tab with value 1.
    /// </summary>
    public BookTab[] tabs = [];
    public ScrollView scroll = null!;
    public ScrollViewNevigation navigation = null!;
    public DodOvavCollectionGroupView groupPrefab = null!;
    public Label footer = null!, footerCount = null!;

    private readonly SlotList<DodOvavCollectionGroupView> views = new();
    private DodOvavCollectionType tab;

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.DodOvav;

    private static MallTopics Mall => DodOvavManager.Instance.Topics;

    public void ClaimThing(DodOvavCollectionGroupView view, DodOvavCollectionItemView cell, int entryId)
    {
        var group = view.Group;
        if (!Mall.BookRewards.TryClaimCollectionItemReward(group, entryId, out var rewards)) return;
        // The list is redrawn only after the flight, so this cell is changed by hand until then.
        cell.Unwrap();
        // The last present of a group brings its chest by itself. Nobody leaves for another page before it has come.
        var bringsChest = Mall.BookRewards.CanClaimCollectionReward(group);
        if (bringsChest) UIManager.HoldMainBottom(this);
        Fly(cell.Node, rewards, () =>
        {
            // The rewards may arrive when the page is no longer active; both ways ask for that
            // first and then do nothing.
            if (bringsChest) OpenChest(group);
            else Refresh();
        });
    }

    public void ClaimCustomer(DodOvavCollectionNpcView card, DRDodOvavNPC npc)
    {
        if (!Mall.BookRewards.TryClaimNpcReward(npc, out var rewards)) return;
        card.present.Active = false;
        card.gift.Interactable = false;
        Fly(card.present, rewards, Refresh);
    }

    /// <summary>Opens the chest, or tells what it holds.</summary>
    public void TapChest(DodOvavCollectionGroupView view)
    {
        if (Mall.BookRewards.CanClaimCollectionReward(view.Group))
        {
            OpenChest(view.Group);
            return;
        }
        var chest = view.chest.Node;
        // The half of the screen in which the chest's centre lies decides ShowInTop: on a height
        // of 1000, a centre at 400 gives true and one at 500 gives false.
        GameEntry.UI.OpenUIForm(UIFormType.BoxRewardTipsDialog, new BoxRewardTipsDialogData
        {
            rewardItems = BookRewards.ChestOf(view.Group),
            target = chest,
            tipsStyle = BookLook.TipsOf(view.Group),
            ShowInTop = chest.ToScreen(chest.Rect.Center).Y < Node.App.Screen.Height / 2,
        });
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        views.Init(groupPrefab, scroll.Content!, hidePrefab: false);
        foreach (var (index, button) in tabs.Index())
            button.Button.Clicked.Add(() => Select((DodOvavCollectionType)(index + 1)));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        AddEventListener(Constant.Event.OnDodOvavCollectionChanged, _ => RefreshBadges());
        Select(DodOvavCollectionType.Mall);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // A flight or chest may still be under way, and its own release may not come any more once
        // the page is closed.
        UIManager.ReleaseMainBottom(this);
        base.OnClose(isShutdown, userData);
    }

    /// <summary>
    /// The order counts: Refresh and Focus read the tab field, and Focus searches the views that
    /// Refresh has just filled.
    /// </summary>
    private void Select(DodOvavCollectionType chosen)
    {
        tab = chosen;
        foreach (var (index, button) in tabs.Index()) button.Choose(index + 1 == (int)tab);
        RefreshBadges();
        Refresh();
        Focus();
    }

    private void RefreshBadges()
    {
        foreach (var (index, button) in tabs.Index())
            button.badge.Active = Mall.BookRewards.HasCollectionClaimableReward((DodOvavCollectionType)(index + 1));
    }

    private void Refresh()
    {
        if (!ActiveAndEnabled) return;
        var groups = Mall.Book.GetCollectionGroups(tab);
        views.SetCount(groups.Count);
        foreach (var (index, group) in groups.Index()) views.GetSlot(index)!.Show(group, this);
        ShowFooter(groups);
    }

    /// <summary>The list begins with what can be taken; else with what the player works at.</summary>
    private void Focus()
    {
        // Each search goes through the views in their order and runs only if the one before found
        // none. With nothing owed on the material tab, the second finds none either, and the first
        // group with an unopened chest leads the list.
        var best = views.FirstOrDefault(static view => Mall.BookRewards.IsAnythingOwed(view.Group))
            ?? views.FirstOrDefault(view => tab == DodOvavCollectionType.Mall
                && view.Group.FloorID == DodOvavManager.Instance.CurrentFloorId)
            ?? views.FirstOrDefault(static view => Mall.BookRewards.HasChest(view.Group))
            ?? views.FirstOrDefault();
        if (!best.Alive()) return;
        // The views have just been filled and may have new heights, so without this the scroll
        // would aim at their former places.
        scroll.Node.RebuildLayout();
        navigation.NevigateImmediate(best.Node, isCenter: false, -ChestRises);
    }

    /// <summary>
    /// Two opened chests among five groups read 2/5. A customer who stands in several groups is
    /// counted once.
    /// </summary>
    private void ShowFooter(List<DRDodOvavCollection> groups)
    {
        (footer.TextKey, footerCount.Text) = tab switch
        {
            DodOvavCollectionType.Mall =>
                (TextShops, $"{MallOrders.ShopsAmong(Mall.Book.GetOpenedCollectionFloorCount())}"),
            DodOvavCollectionType.Material =>
                (TextComplete, $"{groups.Count(Mall.BookRewards.IsCollectionRewardClaimed)}/{groups.Count}"),
            _ => (TextMet, $"{groups.SelectMany(MallBook.GetCollectionNpcs).Distinct().Count(Mall.People.IsUnlocked)}"),
        };
    }

    private void OpenChest(DRDodOvavCollection group)
    {
        if (!ActiveAndEnabled) return;
        // ClaimThing may hold the bar already, but a chest opened by a tap does not have that hold
        // yet.
        UIManager.HoldMainBottom(this);
        // The answer is not needed: if the chest is refused or stands in line already, AwaitChests
        // still waits for the line, releases the bar and redraws.
        Mall.BookChests.TryClaimCollectionReward(group, Refresh);
        Run(AwaitChests());
    }

    private IEnumerator<Wait> AwaitChests()
    {
        // Waits for the whole line and not for one chest, so the bar stays held while others
        // follow.
        yield return Wait.While(static () => Mall.BookChests.HasActiveCollectionRewardFlow);
        UIManager.ReleaseMainBottom(this);
        Refresh();
    }

    private static void Fly(Node from, List<RewardItem> rewards, Action arrived) =>
        TrailPlayUI.Instance.ShowGainItems(TrailPlayUI.Instance.PlaceOf(from), rewards, arrived);
}

/// <summary>A tab of the book.</summary>
public sealed class BookTab : Component
{
    public Node plain = null!, chosen = null!, badge = null!;

    public Button Button => Get<Button>()!;

    public void Choose(bool isChosen)
    {
        plain.Active = !isChosen;
        chosen.Active = isChosen;
    }
}
