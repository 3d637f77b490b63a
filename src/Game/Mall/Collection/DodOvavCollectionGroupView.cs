/*
 * Draws one group: its board and title, a head with count and chest, and below that things and
 * customers in one shared grid. Show is called again on the same view at each redraw, perhaps with
 * another group, so it replaces all that depends on the group. The grid is arranged last, from the
 * number of cells. Taps go on to the dialog, which makes the claim and redraws.
 */
namespace LumoGame;

/// <summary>A group of the book with its things or people, and with the chest for a full one.</summary>
public sealed class DodOvavCollectionGroupView : Component
{
    private const string TextHours = "31450", TextComplete = "31449", NoName = "0";
    private const int FewColumns = 3, ManyColumns = 4;
    private const float CustomerHeight = 124, ThingHeight = 84;

    public Image board = null!;
    public Label title = null!, count = null!, status = null!;
    public Outline titleOutline = null!;
    public Node progress = null!, ready = null!;
    public Button chest = null!;

    /// <summary>In the order of <see cref="ChestBoxType"/>, as the chest will open.</summary>
    public Sprite[] chestSkins = [];

    public GridGroup grid = null!;
    public DodOvavCollectionItemView itemPrefab = null!;
    public DodOvavCollectionNpcView customerPrefab = null!;

    private readonly SlotList<DodOvavCollectionItemView> items = new();
    private readonly SlotList<DodOvavCollectionNpcView> customers = new();
    private DodOvavCollectionDialog dialog = null!;

    public DRDodOvavCollection Group { get; private set; } = null!;

    private static MallTopics Mall => DodOvavManager.Instance.Topics;

    public void Show(DRDodOvavCollection group, DodOvavCollectionDialog owner)
    {
        Group = group;
        dialog = owner;
        var look = BookLook.Of(group);
        board.Sprite = look.BoardPicture;
        titleOutline.OutlineColor = Color.Parse(look.Outline);
        title.TextKey = NameOf(group);
        // Counted from Copper, which takes index 0, so the array needs a skin for each type that
        // BookLook.ChestOf can give.
        chest.Get<Image>()!.Sprite = chestSkins[BookLook.ChestOf(group) - ChestBoxType.Copper];
        var (entries, people) = (MallBook.GetCollectionItemEntries(group), MallBook.GetCollectionNpcs(group));
        ShowHead(entries.Count, people);
        items.SetCount(entries.Count);
        customers.SetCount(people.Count);
        foreach (var (index, entry) in entries.Index()) ShowThing(items.GetSlot(index)!, entry, look);
        foreach (var (index, npc) in people.Index()) ShowCustomer(customers.GetSlot(index)!, npc, look);
        // All cells of a grid share one size, so a single customer makes them all tall.
        Arrange(entries.Count + people.Count, people.Count > 0 ? CustomerHeight : ThingHeight);
    }

    protected override void OnCreated()
    {
        items.Init(itemPrefab, grid.Node, hidePrefab: false);
        customers.Init(customerPrefab, grid.Node, hidePrefab: false);
        // Added once, as it reads the group and the dialog only when tapped. The clicks of the
        // cells hold their own entry and are set anew at each Show.
        chest.Clicked.Add(() => dialog.TapChest(this));
    }

    /// <summary>What is common to all floors has no name in the table.</summary>
    private static string NameOf(DRDodOvavCollection group) => (MallBook.TabOf(group), group.SubType) switch
    {
        _ when group.NameLocalizationId is not ("" or NoName) => group.NameLocalizationId,
        (DodOvavCollectionType.Material, (int)MergeItemType.C) => "31451",
        (DodOvavCollectionType.Material, (int)MergeItemType.D) => "31452",
        (DodOvavCollectionType.Customer, (int)DodOvavNpcCollectionGroupType.Special) => "31458",
        (DodOvavCollectionType.Customer, (int)DodOvavNpcCollectionGroupType.StoreRole) => "31459",
        _ => "31460",
    };

    private void ShowThing(DodOvavCollectionItemView cell, DodOvavCollectionItemEntry entry, BookLook look)
    {
        var isKnown = Mall.Book.IsCollectionItemDiscovered(Group, entry.Id);
        cell.Show(look.CardPicture, GetCollectionItemSprite(entry), isKnown, Mall.BookRewards.IsOwed(Group, entry.Id));
        // A cell that is used again still has the click of its former thing, and one tap would
        // then claim for both.
        cell.present.Clicked.Clear();
        cell.present.Clicked.Add(() => dialog.ClaimThing(this, cell, entry.Id));
    }

    private void ShowCustomer(DodOvavCollectionNpcView card, DRDodOvavNPC npc, BookLook look)
    {
        card.Show(npc, Mall.Book.IsNpcPortraitDiscovered(npc), Mall.BookRewards.IsOwed(npc));
        card.board.Sprite = look.CardPicture;
        card.gift.Clicked.Clear();
        card.gift.Clicked.Add(() => dialog.ClaimCustomer(card, npc));
    }

    private void ShowHead(int things, IReadOnlyList<DRDodOvavNPC> people)
    {
        var isPaid = Mall.BookRewards.IsCollectionRewardClaimed(Group);
        // A group with people counts those who are unlocked, any other its discovered things. Four
        // discovered of six things read 4/6.
        var met = people.Count > 0
            ? people.Count(Mall.People.IsUnlocked)
            : Mall.Book.GetCollectionDiscoveredCount(Group);
        progress.Active = !isPaid;
        status.Node.Active = isPaid;
        chest.Node.Active = Mall.BookRewards.HasChest(Group);
        count.Text = $"{met}/{things + people.Count}";
        // Never set without the chest itself being shown, since a chest can be claimed only while
        // HasChest is true.
        ready.Active = Mall.BookRewards.CanClaimCollectionReward(Group);
        if (!isPaid) return;
        // A paid group shows the hours of its production cycle in place of the count, or the text
        // for a complete group if it has none.
        status.Text = MallBook.TryGetCollectionProductionCycleHours(Group, out var hours)
            ? TextHours.ToLocalizedString(hours)
            : TextComplete.ToLocalizedString();
    }

    private Sprite? GetCollectionItemSprite(DodOvavCollectionItemEntry entry)
    {
        var store = GameEntry.DataTable.Row<DRDodOvavFloor>(Group.FloorID)?.AssetPrefix ?? "";
        // An entry with a definition is drawn by its type and level, one without as a decoration
        // by its id.
        return entry.Definition is { } thing
            ? MallArt.Thing(store, (MergeItemType)thing.ItemType, thing.Level)
            : MallArt.Decoration(store, entry.Id);
    }

    /// <summary>Six things stand in two rows, four in one.</summary>
    private void Arrange(int cells, float height)
    {
        grid.Columns = cells == ManyColumns ? ManyColumns : FewColumns;
        // Divides and rounds up: with three columns, six cells give (6 + 2) / 3 = 2 rows and seven
        // give 3. No cells would give 0, so an empty group keeps the room of one row.
        var rows = Math.Max(1, (cells + grid.Columns - 1) / grid.Columns);
        // There is one gap fewer than columns, so a gap is added to the width before dividing and
        // taken off each cell after. A width of 320 with gaps of 10 and three columns gives 330 /
        // 3 - 10 = 100, and 3 * 100 + 2 * 10 is 320 again.
        grid.CellSize = new Vector2((grid.Node.Width + grid.Spacing.X) / grid.Columns - grid.Spacing.X, height);
        // Adds only what the grid lacks. Two rows of 84 with gaps of 10 need 2 * 94 - 10 = 178, so
        // a grid of 84 makes the view grow by 94. The grid has to stretch with the view, so that
        // the next call with the same cells adds 0.
        Node.Height += rows * (height + grid.Spacing.Y) - grid.Spacing.Y - grid.Node.Height;
    }
}
