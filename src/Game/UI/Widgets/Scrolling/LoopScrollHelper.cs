namespace LumoGame;

/// <summary>
/// An endless row of pictures that goes on by itself. It rests on one slot near the middle, and the pictures change
/// places around it.
/// </summary>
[StandsReady]
public sealed class LoopScrollHelper : Component, IPointerDrag
{
    private const float RestTime = 2.5f, MoveTime = .5f;

    private static readonly Vector2 SelectedSize = new(18, 11), NormalSize = new(11);

    public Image[] imgList = [], dotList = [];
    public Sprite[] spriteList = [];
    public Sprite? selectedDot, normalDot;
    public Node scrollContent = null!;

    private float slotWidth;
    private int currentPageIndex;
    private Routine? AutoPlayCoroutine;

    /// <summary>The picture on the present slot.</summary>
    [RuntimeOnly] public int currentIndex { get; private set; }

    public void OnDragBegan(PointerEvent e)
    {
        StopPreviousAutoPlayCoroutine();
        scrollContent.KillTweens();
    }

    public void OnDragEnded(PointerEvent e)
    {
        // The swing of the drag would carry the row away from its slot.
        if (Get<ScrollView>() is { } view) view.StopMotion();
        ScrollToLastestPage();
    }

    /// <summary>Goes to the slot that lies nearest.</summary>
    public void ScrollToLastestPage()
    {
        var page = (int)MathF.Floor(-scrollContent.AnchoredPosition.X / slotWidth + .5f);
        MovePage(Math.Clamp(page, 0, imgList.Length - 1), AdjustPageToCenter);
    }

    public void MovePage(int page, Action? endAction = null)
    {
        SetPageIndexWithUpdatingSpriteIndex(page);
        scrollContent.KillTweens();
        scrollContent.MoveXTo(-page * slotWidth, MoveTime, Space.Anchored).OnComplete(() => endAction?.Invoke());
    }

    public void SetPage(int page)
    {
        SetPageIndexWithUpdatingSpriteIndex(page);
        scrollContent.AnchoredPosition = new Vector2(-page * slotWidth, 0);
    }

    /// <summary>Jumps back to the resting slot; as the pictures move along, nobody sees it.</summary>
    public void AdjustPageToCenter()
    {
        currentPageIndex = imgList.Length / 2 + 1;
        SetPage(currentPageIndex);
        UpdateSpriteForLoop();
        UpdateDot();
        StopPreviousAutoPlayCoroutine();
        AutoPlayCoroutine = Run(AutoMoveNextImg());
    }

    protected override void OnCreated() => slotWidth = imgList[0].Node.Width;

    protected override void OnEnabled() => AdjustPageToCenter();

    private void SetPageIndexWithUpdatingSpriteIndex(int page)
    {
        currentIndex = Wrap(currentIndex + page - currentPageIndex);
        currentPageIndex = page;
    }

    private void UpdateSpriteForLoop()
    {
        for (var i = 0; i < imgList.Length; i++)
            imgList[i].Sprite = spriteList[Wrap(currentIndex + i - currentPageIndex)];
    }

    private void UpdateDot()
    {
        for (var i = 0; i < dotList.Length; i++)
            (dotList[i].Sprite, dotList[i].Node.Size) = i == currentIndex
                ? (selectedDot, SelectedSize)
                : (normalDot, NormalSize);
    }

    private void StopPreviousAutoPlayCoroutine() => AutoPlayCoroutine?.Stop();

    private IEnumerator<Wait> AutoMoveNextImg()
    {
        yield return Wait.Seconds(RestTime);
        MovePage(currentPageIndex + 1, AdjustPageToCenter);
    }

    private int Wrap(int index) => (index % spriteList.Length + spriteList.Length) % spriteList.Length;
}
