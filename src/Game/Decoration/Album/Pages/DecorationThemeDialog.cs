/*
 * Shows the album's pages as one run across the open volumes, with a zoom for single cards. OnOpen
 * finds the requested page, and ShowPage rebuilds the list and fills the front view; Turn and the
 * volume update event go through ShowPage too. ThemePanel passes a page's cards to its CardItems,
 * and a tap on one comes back through the enlarge callback to Enlarge. Showing a page also saves
 * its cards as seen.
 */
namespace LumoGame;

public sealed class DecorationThemeDialog : PanelDialog<DecorationThemePanel>
{
    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        AddEventListener(Constant.Event.UpdateDecorationVolume, _ => Panel.ShowPage());
    }
}

/// <summary>Leafs through the pages of all open volumes.</summary>
public sealed class DecorationThemePanel : DialogPanel
{
    private const string TextNotFound = "1017307";
    private const float TurnTime = .7f, ZoomTime = .2f, ZoomScale = 2;

    public ThemePanel[] Themes = [];
    public Button LeftButton = null!, RightButton = null!, StoreButton = null!, Zoom = null!;
    public Label CurrentPage = null!, StarCount = null!, Tips = null!;
    public CardFace ZoomedCard = null!;
    public Node ZoomLight = null!;

    private List<Theme> allThemes = [];
    private int currentPageIndex;

    private static DecorationData Data => DecorationManager.Instance.Data;

    /// <summary>
    /// Both arrows are locked during a slide, so a second turn can't start from them.
    /// </summary>
    private PageTurn<ThemePanel> Pages => field ??=
        new(Themes, slide => LeftButton.Interactable = RightButton.Interactable = !slide);

    public override void OnOpen(object? userData)
    {
        Pages.Settle();
        Pages.Front.Node.AnchoredPosition = default;
        Zoom.Node.Active = false;
        // Other or missing user data gives null, which matches no page, so the first one opens.
        var wanted = (userData as ThemeData)?.currentTheme.themeId;
        currentPageIndex = Math.Max(0, OpenThemes().FindIndex(theme => theme.themeId == wanted));
        ShowPage();
    }

    public override void OnCloseButton() => Dialog.Close();

    public void ShowPage()
    {
        // Read again on each call, because a volume may have opened since the last one.
        allThemes = OpenThemes();
        CurrentPage.Text = $"{currentPageIndex + 1}/{allThemes.Count}";
        StarCount.Text = $"{Data.starsCount}";
        // An index outside the list leaves the page view as it is.
        if (allThemes.ElementAtOrDefault(currentPageIndex) is { } theme) Pages.Front.RefreshUI(theme, Enlarge);
    }

    protected override void OnCreated()
    {
        LeftButton.Clicked.Add(() => Turn(-1));
        RightButton.Clicked.Add(() => Turn(1));
        StoreButton.Clicked.Add(() => GameEntry.UI.OpenUIForm(UIFormType.DecorationStarStoreDialog));
        Zoom.Clicked.Add(() => Zoom.Node.Active = false);
    }

    private static List<Theme> OpenThemes() =>
        [.. Data.Volumes.Where(volume => volume.IsOpen).SelectMany(volume => volume.themes)];

    private void Turn(int step)
    {
        // Guards the remainder below against a zero count.
        if (allThemes.Count == 0) return;
        // Wraps at both ends: with 12 pages, a step back from index 0 gives 11 and a step on from
        // 11 gives 0.
        currentPageIndex = (currentPageIndex + step + allThemes.Count) % allThemes.Count;
        Pages.Turn((old, next) =>
        {
            // Anchored positions are scaled by the parent, so the width is divided by that scale:
            // 1000 at a scale of .8 needs 1250 to cross the whole panel.
            var way = step * Node.Width / next.Node.Parent!.Scale;
            next.Node.AnchoredPosition = new Vector2(way, 0);
            ShowPage();
            return Motion.Sequence().OwnedBy(this)
                .Append(old.Node.MoveXTo(-way, TurnTime, Space.Anchored).Ease(Ease.OutCubic))
                .Join(next.Node.MoveXTo(0, TurnTime, Space.Anchored).Ease(Ease.OutCubic));
        });
    }

    private void Enlarge(Card card, Node cell)
    {
        var zoomed = ZoomedCard.Node;
        Zoom.Node.Active = true;
        ZoomLight.Active = card.isCollected;
        Tips.TextKey = card.isCollected ? card.LineKey() : TextNotFound;
        ZoomedCard.Show(card, isNew: false);
        // A zoom still running would pull the card away from its new start. It begins at the
        // tapped cell's place and scale and grows from there.
        zoomed.KillTweens();
        (zoomed.WorldPosition, zoomed.Scale) = (cell.WorldPosition, cell.Scale);
        zoomed.MoveTo(ZoomLight.AnchoredPosition, ZoomTime, Space.Anchored);
        zoomed.ScaleTo(ZoomScale, ZoomTime).Ease(Ease.OutBack);
    }
}

/// <summary>One page with its cards. Showing it makes its new cards known.</summary>
public sealed class ThemePanel : Component
{
    public Image Ribbon = null!;
    public Label Title = null!;
    public CountBar Progress = null!;
    public Node Done = null!;
    public RewardItemCell[] Prize = [];
    public CardItem[] CardItems = [];

    public void RefreshUI(Theme theme, Action<Card, Node> enlarge)
    {
        theme.ShowRibbon(Ribbon, Title);
        Progress.Show(theme.CollectedCardCount, theme.cards.Count);
        Prize.ShowRewards(theme.themeRewards);
        Done.Active = theme.HasCollectCompleted;
        // Cells beyond the page's last card get null and hide themselves. This must run before the
        // next line, since the cells read isFirstDisplay to decide on the new tag.
        foreach (var (index, item) in CardItems.Index()) item.RefreshUI(theme.cards.ElementAtOrDefault(index), enlarge);
        // The flag is true once a collected card has been shown. It is only ever set here, not
        // cleared, so a missing card stays unmarked until it is collected.
        foreach (var card in theme.cards) card.isFirstDisplay |= card.isCollected;
        DecorationManager.Instance.Save();
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateDecorationTheme);
    }
}

public sealed class CardItem : Component
{
    public CardFace Face = null!;

    private Action? tapped;

    public void RefreshUI(Card? card, Action<Card, Node> enlarge)
    {
        Node.Active = card is not null;
        if (card is null) return;
        Face.Show(card, card is { isCollected: true, isFirstDisplay: false });
        // Replaced on every refresh, while the button's own handler is added once in OnCreated; a
        // reused cell therefore opens its current card, and only once per tap.
        tapped = () =>
        {
            Face.NewTag.Active = false;
            enlarge(card, Face.Node);
        };
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => tapped?.Invoke());
}
