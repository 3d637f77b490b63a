/*
 * Keeps a row of tagged pages in step with a list of tags and slides contentPanel so that the
 * current one is in view. UpdatePages drops, makes and sorts pages, then UpdateUI places them and
 * settles the index. Jumps and swipes also change currentPageIndex, from which position,
 * visibility and marks are then derived. PositionToCurrentPage reports the page through
 * onPageChanged, at once without animation or when the tween completes.
 */
namespace LumoGame;

/// <summary>A page that wants to know its tag, and when it is shown by it.</summary>
public interface IPageViewPage
{
    /// <summary>
    /// Comes once, when the page is made; a page that UpdatePages keeps isn't told again.
    /// </summary>
    void Init(string tag);

    /// <summary>
    /// Comes from UpdateUI when its switchTag names this page among two or more; swipes and
    /// JumpToTag don't lead here.
    /// </summary>
    void OnJumpToShow() { }
}

/// <summary>Full-width pages side by side, each known by a tag, with a mark for each below.</summary>
public sealed partial class PageView : Component
{
    private static readonly Color OtherMark = new(.5f, .5f, .5f);

    public Node contentPanel = null!;
    public Node? indicatorParent, indicatorPrefab;

    /// <summary>The share of the page's width that a swipe must pass.</summary>
    public float swipeThresholdRatio = .2f;

    public float swipeAnimDuration = .6f;

    private readonly List<PageData> pages = [];
    private readonly List<Node> indicators = [];
    /// <summary>
    /// Stays 0 when there are no pages, so readers must check the list before using it.
    /// </summary>
    private int currentPageIndex;
    private Tween? moveTween;

    /// <summary>Told with the index and the tag once a page has come to rest.</summary>
    public event Action<int, string>? onPageChanged;

    private float PageWidth => contentPanel.Width;

    private Vector2 RestingPlace => new(-PageWidth * currentPageIndex, 0);

    /// <summary>Shows one page for each tag. Pages that were there stay.</summary>
    public void UpdatePages(IReadOnlyList<string> tags, IReadOnlyList<Node> pagePrefabs, bool switchAnim = false,
        string? switchTag = null, bool canDrag = true)
    {
        // A mismatch returns before anything is touched, so the old pages stay as they were.
        if (tags.Count != pagePrefabs.Count)
        {
            Log.Error("Tags count doesn't match prefabs count!");
            return;
        }
        // The copy made by ToArray lets the loop remove from pages while it runs.
        foreach (var page in pages.Where(page => !tags.Contains(page.tag)).ToArray())
        {
            page.pageObject.Destroy();
            pages.Remove(page);
        }
        var order = tags.Distinct().ToList();
        // A repeated tag gives one page, at its first place but from its last prefab: tags a, b, a
        // make a from the third prefab, then b. A page that is kept ignores its new prefab.
        foreach (var tag in order)
            if (!pages.Exists(page => page.tag == tag))
                pages.Add(PageData.Make(tag, pagePrefabs[tags.ToList().LastIndexOf(tag)], contentPanel));
        pages.Sort((a, b) => order.IndexOf(a.tag) - order.IndexOf(b.tag));
        UpdateUI(switchAnim, switchTag, canDrag);
    }

    public void UpdateUI(bool switchAnim = false, string? switchTag = null, bool canDrag = true)
    {
        for (var i = 0; i < pages.Count; i++) pages[i].pageObject.AnchoredPosition = new Vector2(PageWidth * i, 0);
        GenerateIndicators();
        var wanted = pages.FindIndex(page => page.tag == switchTag);
        // Without a matching tag the number is kept, not the page: index 4 with three pages left
        // becomes 2.
        currentPageIndex = pages.Count < 2
            ? 0
            : wanted >= 0 ? wanted : Math.Clamp(currentPageIndex, 0, pages.Count - 1);
        // Runs before UpdatePageVisibility, so the page may still be inactive when it is told.
        if (wanted >= 0 && pages.Count >= 2) pages[wanted].OnJumpShow();
        UpdatePageVisibility();
        PositionToCurrentPage(switchAnim);
        enabledDrag = canDrag;
        // GenerateIndicators has just switched the marks on, so a view without dragging must hide
        // them again here.
        if (canDrag) UpdateIndicator();
        else HideIndicators();
    }

    public void JumpToTag(string tag, bool anim = true) => JumpToIndex(pages.FindIndex(page => page.tag == tag), anim);

    public void JumpToIndex(int index, bool anim = true)
    {
        if (index < 0 || index >= pages.Count) return;
        currentPageIndex = index;
        PositionToCurrentPage(anim);
        UpdatePageVisibility();
        UpdateIndicator();
    }

    public int GetCurrentIndex() => currentPageIndex;

    public string? GetCurrentTag() => pages.IsErrorIndex(currentPageIndex) ? null : pages[currentPageIndex].tag;

    public void GenerateIndicators()
    {
        if (pages.Count < 2 || !indicatorPrefab.Alive())
        {
            HideIndicators();
            return;
        }
        while (indicators.Count < pages.Count) indicators.Add(indicatorPrefab.Copy(indicatorParent));
        // Marks are reused and never destroyed: going from five pages to three leaves two
        // inactive.
        for (var i = 0; i < indicators.Count; i++) indicators[i].Active = i < pages.Count;
        UpdateIndicator();
    }

    public void UpdateIndicator()
    {
        for (var i = 0; i < indicators.Count; i++)
            if (indicators[i].Get<Graphic>() is { } mark) mark.Color = i == currentPageIndex ? Color.White : OtherMark;
    }

    public void HideIndicators() => indicators.ForEach(static indicator => indicator.Active = false);

    /// <summary>Only the present page and its neighbours are there, so that long rows cost little.</summary>
    public void UpdatePageVisibility()
    {
        // Neighbours stay as they are during a drag; OnDragEnded or the tween's end catches up.
        if (isDragging) return;
        for (var i = 0; i < pages.Count; i++) pages[i].pageObject.Active = Math.Abs(i - currentPageIndex) <= 1;
    }

    public void PositionToCurrentPage(bool needAnim)
    {
        if (pages.Count == 0) return;
        if (needAnim)
        {
            AnimatePageSwitch(RestingPlace);
            return;
        }
        // A tween left running would go on moving the panel away from the place set here.
        moveTween?.Kill();
        contentPanel.AnchoredPosition = RestingPlace;
        onPageChanged?.Invoke(currentPageIndex, pages[currentPageIndex].tag);
    }

    private void AnimatePageSwitch(Vector2 targetPos)
    {
        moveTween?.Kill();
        moveTween = contentPanel.MoveTo(targetPos, swipeAnimDuration, Space.Anchored).Ease(Ease.OutCubic)
            .OnComplete(() =>
            {
                // Cleared before the listeners run, so that CanSwipe no longer sees this tween.
                moveTween = null;
                UpdatePageVisibility();
                UpdateIndicator();
                onPageChanged?.Invoke(currentPageIndex, GetCurrentTag() ?? "");
            });
    }

    private sealed record PageData(string tag, Node pageObject)
    {
        public static PageData Make(string tag, Node prefab, Node parent)
        {
            var page = prefab.Copy(parent);
            page.Active = true;
            page.Fill();
            // Init comes after the copy is active and filled, so the content can rely on both.
            if (page.Get<IPageViewPage>() is { } content) content.Init(tag);
            return new PageData(tag, page);
        }

        public void OnJumpShow()
        {
            if (pageObject.Get<IPageViewPage>() is { } content) content.OnJumpToShow();
        }
    }
}
