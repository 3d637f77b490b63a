/*
 * Runs a carousel of town looks, from opening it to wearing one. Show fills the cards and centres
 * the look in use; after that a tap on a card or the end of a drag leads to OnClickItem, which
 * slides the card to the middle, has the map try it on and sets the button through ShowOffer.
 * Trying on changes nothing in the record: OnClickUse alone writes CurrentSkin and saves, and
 * OnClickClose puts the recorded look back on the map.
 */
namespace LumoGame;

/// <summary>The looks of the town in a row. The map tries on the one in the middle; only the button keeps it.</summary>
public sealed class TownletThemeSelectPanel : Component
{
    private const float switchAnmiaTime = .4f, unselectScale = .8f;

    public Node Sheet = null!;
    public ScrollView Carousel = null!;
    public TownletThemeSelectItem selectItemPrefab = null!;
    public Label Text_SkinDescription = null!;
    public Button Btn_Select = null!, Back = null!;
    public LookSwitch ButtonLook = null!;
    public PointUI Dots = null!;

    private readonly SlotList<TownletThemeSelectItem> selectItemList = new();
    private TownletThemeSelectItem? currentSelectItem;
    private Tween? swicthAnima;

    /// <summary>
    /// The number of each value picks the button's look in ShowOffer, so the order has to match the
    /// looks set up in ButtonLook.
    /// </summary>
    private enum Offer { Find, Use, InUse }

    private static TownletManagerData Record => TownletManager.Instance.Data!;

    public void Show()
    {
        Node.Active = true;
        // Owned and locked looks are merged and sorted by volume; those with volume -1 get no
        // card.
        var looks = Record.UnlockSkins.Concat(Record.LockSkins)
            .Select(static skin => (Skin: skin, Volume: VolumeOf(skin)))
            .Where(static look => look.Volume >= 0).OrderBy(static look => look.Volume).ToList();
        selectItemList.SetCount(looks.Count);
        Dots.UpdateNum(looks.Count);
        foreach (var (item, (skin, volume)) in selectItemList.Zip(looks))
        {
            item.Init(skin, volume, locked: !Record.UnlockSkins.Contains(skin));
            item.Get<Button>()!.Clicked.Set(() => OnClickItem(item));
        }
        // Room at both ends lets the first and last cards reach the middle: a view of 1000 with
        // cards of 300 gets 350 on each side.
        var margin = (Carousel.Node.Width - selectItemPrefab.Node.Width) / 2;
        Carousel.Content!.Get<HorizontalGroup>()!.Padding = new Padding(margin, margin, 0, 0);
        // OnClickItem measures where the cards are, so the layout must be up to date before it
        // runs.
        Carousel.Content.RebuildLayout();
        // Falls back to the first card when the look in use has none; at least one card must
        // exist.
        OnClickItem(selectItemList.FirstOrDefault(item => item.ThemeId == Record.CurrentSkin, selectItemList.First()));
        // Jumps to the end of the slide just started, so the panel opens with the card already in
        // place.
        swicthAnima!.Complete();
        OnScrolling();
    }

    protected override void OnCreated()
    {
        selectItemList.Init(selectItemPrefab, Carousel.Content!);
        Carousel.Moved.Add(_ => OnScrolling());
        // A slide still running would pull against the finger.
        Carousel.DragBegan.Add(_ => swicthAnima?.Kill());
        Carousel.DragEnded.Add(_ => OnClickItem(selectItemList.MinBy(WayToMiddle)!));
        Btn_Select.Clicked.Add(OnClickUse);
        Back.Clicked.Add(OnClickClose);
    }

    /// <summary>The plain look comes before the first volume; -1 for a look that no volume brings.</summary>
    private static int VolumeOf(int skin)
    {
        if (DecorationManager.Instance.TryGetVolumeIdByTownletSkinId(skin, out var volume)) return volume;
        return skin == 0 ? 0 : -1;
    }

    private float WayToMiddle(TownletThemeSelectItem item) =>
        MathF.Abs(item.Node.BoundsIn(Carousel.Node).Center.X - Carousel.Node.Rect.Center.X);

    /// <summary>
    /// A card in the middle has scale 1, one half its width away .9, and from a full width on .8.
    /// </summary>
    private void OnScrolling()
    {
        foreach (var item in selectItemList)
            item.root.Scale = float.Lerp(1, unselectScale, MathF.Min(1, WayToMiddle(item) / item.Node.Width));
    }

    private void OnClickItem(TownletThemeSelectItem item)
    {
        currentSelectItem = item;
        Dots.UpdatePos(selectItemList.TakeWhile(each => each != item).Count());
        swicthAnima?.Kill();
        Carousel.StopMotion();
        var row = Carousel.Content!;
        // Signed, unlike WayToMiddle: a card 120 to the right of the middle moves the row 120 to
        // the left.
        var place = item.Node.BoundsIn(Carousel.Node).Center.X - Carousel.Node.Rect.Center.X;
        swicthAnima = row.MoveXTo(row.AnchoredPosition.X - place, switchAnmiaTime, Space.Anchored);
        TownletPanel.TryShowTownletTheme(item.ThemeId);
        Text_SkinDescription.Text = item.Row?.ThemeDescribe.ToLocalizedString() ?? "";
        ShowOffer(item.ThemeId);
    }

    private void ShowOffer(int skin)
    {
        // The look in use is tested first, so it never shows as merely usable.
        var offer = skin == Record.CurrentSkin
            ? Offer.InUse
            : Record.UnlockSkins.Contains(skin) ? Offer.Use : Offer.Find;
        ButtonLook.Show((int)offer);
        foreach (var item in selectItemList) item.InUse.Active = item.ThemeId == Record.CurrentSkin;
    }

    private void OnClickUse()
    {
        if (currentSelectItem is not { ThemeId: var skin }) return;
        if (Record.UnlockSkins.Contains(skin))
        {
            Record.CurrentSkin = skin;
            TownletManager.Instance.Save();
            // Moves the in-use mark to this card and changes the button without filling the cards
            // anew.
            ShowOffer(skin);
        }
        else if (TownletPanel.AskForAlbum())
        {
            DecorationManager.Instance.SetDecorationDisplayVolumeId(skin);
            GameEntry.UI.CloseUIForm(UIFormType.TownletDialog);
            EventManager.Instance.NotifyEvent(Constant.Event.JumpToDecoration);
        }
    }

    private static void OnClickClose()
    {
        TownletPanel.TryShowTownletTheme(Record.CurrentSkin);
        TownletPanel.CloseTownletThemePanel();
    }
}
