/*
 * Lays out the directory's cards, chooses the one that gets the focus and reports drags. InitList
 * comes first, as it gives the slot list its template and parent; UpdateChapterContent then fills
 * Cards, sizes the column's padding and rests on the focus card without animation. When a story is
 * handed over it also starts HandOver, which plays the finish and the unlocking behind
 * clickBlockMask. Moving and dragging both count in steps of CardPitch, and both keep within
 * LastResting.
 */
using static LumoGame.ScrollContent;

namespace LumoGame;

// The cards, and how the list moves among them.
public sealed partial class StoryDirSystemUI
{
    private const float HandOverDelay = .7f, MoveTime = .8f;

    public ScrollView chapterScrollRect = null!;
    public Node chapterRoot = null!, chapterViewPortRT = null!;
    public StoryChapterCell ChapterCell = null!;

    private readonly SlotList<StoryChapterCell> chapterCellList = new();

    public IReadOnlyList<StoryChapterCell> Cards { get; private set; } = [];

    private VerticalGroup Column => chapterRoot.Get<VerticalGroup>()!;

    /// <summary>
    /// Card n stands at the top when the root is moved by n * CardPitch; padding, moves and drags
    /// all rely on this one step.
    /// </summary>
    private float CardPitch => ChapterCell.Node.Height + Column.Spacing;

    /// <summary>The last card that can stand at the top of the view.</summary>
    private int LastResting => Math.Max(0, Cards.Count - 2);

    private static int PositionOf(int chapter) => StoryDirSysHelper.GetCurrentChapterIndex(chapter);

    private void InitList()
    {
        chapterCellList.Init(ChapterCell, chapterRoot);
        chapterScrollRect.Get<ScrollContent>()!.endDragAction = (vertical, _) => ReportDrag(vertical);
    }

    private void UpdateChapterContent(int character, bool needMoveAnim, bool needLockAnim)
    {
        var rows = StoryDirSysHelper.GetAllCharacDirModel(character);
        chapterCellList.SetCount(rows.Count);
        Cards = [.. chapterCellList];
        // Cards is already empty by now. Going on would fail at rows[focus], since the search
        // gives index 0 even for no rows.
        if (rows.Count == 0) return;
        var (before, recent) = (Line.FindPreId(reference), FindRecentUnlockedChapter(rows, reference));
        var focus = needMoveAnim ? FindRecentUnlockedChapter(rows, before) : recent;
        // During a handover the cards are first drawn as of the chapter before the reference, so
        // that HandOver still has something to finish and unlock.
        var handsOver = focus != recent || needLockAnim;
        var stage = StoryDirSysHelper.GetDefaultChapter(reference)?.ChapterStage ?? 1;
        foreach (var (index, card) in Cards.Index())
            card.RefreshData(rows[index], handsOver ? before : reference, index == focus, stage,
                OnCoverClick, OnPlayClick, OnReplayClick);

        // Leaves just enough room below for the second last card to reach the top. With a view of
        // 1000, top padding 20, pitch 300, spacing 10 and five cards, 390 is spare: the content is
        // 1900 high and scrolls 900, which is LastResting 3 times 300.
        var spare =
            chapterViewPortRT.Height - Column.Padding.Top - Math.Min(2, rows.Count) * CardPitch + Column.Spacing;
        Column.Padding = Column.Padding with { Bottom = MathF.Max(Column.Spacing, MathF.Ceiling(spare)) };
        Node.RebuildLayout();
        MoveToThisChapter(rows[focus], animated: false);
        if (handsOver) Run(HandOver(focus == recent ? null : Cards[focus], Cards[recent]));
    }

    /// <summary>The index of the latest row that does not lie after that chapter; else of the first.</summary>
    private static int FindRecentUnlockedChapter(List<DRCharacterDirSys> rows, int chapter) => Math.Max(0,
        rows.FindLastIndex(row => StoryLineManager.IndexOfStoryConfig(row.Id) is >= 0 and var at
            && at <= PositionOf(chapter)));

    /// <summary>
    /// Without a finished card only the delay and the unlocking remain. The card is checked again
    /// after the delay, as it may be gone by then.
    /// </summary>
    private IEnumerator<Wait> HandOver(StoryChapterCell? finished, StoryChapterCell next)
    {
        clickBlockMask.Active = true;
        if (finished.Alive()) finished.ShowJustCompletedDoingArea();
        yield return Wait.Seconds(HandOverDelay);
        if (finished.Alive())
        {
            yield return finished.Run(finished.ShowCompleteArea());
            MoveToThisChapter(next.model, animated: true);
            yield return Wait.Seconds(MoveTime);
        }
        yield return next.Run(next.PlayUnlockAnim());
        clickBlockMask.Active = false;
    }

    /// <summary>Chooses a card, and brings the one before it to the top.</summary>
    private void MoveToThisChapter(DRCharacterDirSys row, bool animated)
    {
        foreach (var card in Cards) card.UpdateSelectState(card.model == row);
        // The count before the row is its index. Of five cards, index 3 puts card 2 on top, index
        // 0 gives -1 and is held at 0.
        var top = Math.Clamp(Cards.TakeWhile(card => card.model != row).Count() - 1, 0, LastResting);
        chapterScrollRect.StopMotion();
        chapterRoot.KillTweens();
        var move = chapterRoot.MoveYTo(top * CardPitch, MoveTime, Space.Anchored).Ease(Ease.InOutCirc);
        if (!animated) move.Complete();
    }

    private void ReportDrag(FastMove way)
    {
        // Reports only, and moves nothing. At 2.3 cards a Down drag looks at card 3, an Up drag at
        // card 2.
        var at = chapterRoot.AnchoredPosition.Y / CardPitch;
        var nearest = way switch
        {
            FastMove.Down => MathF.Ceiling(at),
            FastMove.Up => MathF.Floor(at),
            _ => MathF.Round(at),
        };
        if (Cards.Count > 0 && Cards[Math.Clamp((int)nearest, 0, LastResting)].IsLockedState())
            TLog.catalog_popup_click(data.source, "catalog_slide_locked");
    }
}
