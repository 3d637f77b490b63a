/*
 * Lists the steps as rows and decides which of them are in view. Show fills the rows and places
 * the content, either at the scroll target or, if there is news on a locked plan, where the last
 * reveal ended, from where DoAnimation moves on. Both kinds of movement are kept in motion, so
 * StopMoving can end them before another begins or when the ladder is disabled.
 */
namespace LumoGame;

/// <summary>The fifteen rows. While the plan is locked, those that were reached since the last look count up.</summary>
public sealed class FortuneBoostLadder : Component
{
    private const int RowsAbove = FortuneBoostManager.RowsAbove;
    private const float Lead = .35f, RowDelay = .45f, ScrollStart = 1.4f, RowScrollTime = .35f, GlideTime = .3f;
    private const float NextLock = .06f;

    public ScrollView Scroll = null!;
    public VerticalGroup Content = null!;
    public FortuneBoostItem RewardItemPrefab = null!;
    public Node Obj_AnimaMask = null!;

    private readonly SlotList<FortuneBoostItem> rows = new();
    private Tween? motion;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    /// <summary>The last row that lies above the view.</summary>
    private static int ScrollItemIndex
    {
        get
        {
            // While locked, the view follows the progress. Once bought, it puts the first
            // claimable row at the top, or the first unreached one if nothing waits.
            if (!Boost.WasBought) return Boost.ReachedCount - RowsAbove;
            var waiting = Boost.GetItemListInTable().FindIndex(Boost.IsClaimable);
            return (waiting < 0 ? Boost.ReachedCount : waiting) - 1;
        }
    }

    public void Show(FortuneBoostMainPanel panel)
    {
        var steps = Boost.GetItemListInTable();
        rows.SetCount(steps.Count);
        foreach (var (row, step) in rows.Zip(steps)) row.RefreshUI(step, panel);
        // Past reads the heights of row and content, so the layout has to be rebuilt before the
        // position is set.
        Node.RebuildLayout();
        StopMoving();
        var reveals = !Boost.WasBought && Boost.CanShowMainAnima;
        Content.Node.AnchoredPosition = new Vector2(0, Past(reveals ? Boost.LastShowMainAnimaIndex : ScrollItemIndex));
        if (reveals) DoAnimation();
    }

    public void RefreshStates()
    {
        foreach (var row in rows) row.RefreshCurrentState();
    }

    public void Unlock()
    {
        ScrollToNext();
        RefreshStates();
        var first = ScrollItemIndex;
        // Locks open once the glide is over. Rows up to first go together at .3 seconds, the third
        // after it at .3 + 3 * .06 = .48.
        foreach (var (index, row) in rows.Index()) row.DropLock(GlideTime + NextLock * Math.Max(0, index - first));
    }

    public void ScrollToNext()
    {
        StopMoving();
        motion = Content.Node.MoveYTo(Past(ScrollItemIndex), GlideTime, Space.Anchored);
    }

    protected override void OnCreated() => rows.Init(RewardItemPrefab, Content.Node, hidePrefab: false);

    protected override void OnDisabled() => StopMoving();

    private void StopMoving()
    {
        motion?.Kill();
        Scroll.StopMotion();
        // Lifted here too, so a reveal that is cut short can't leave the mask up.
        Obj_AnimaMask.Active = false;
    }

    /// <summary>
    /// The offset that puts the given row just above the view. Rows of 100 with a spacing of 10
    /// give 330 for row 2, and row -1 gives 0. The clamp stops at the content's end, or at 0 if it
    /// all fits.
    /// </summary>
    private float Past(int row) => Math.Clamp(
        (row + 1) * (rows.GetSlot(0)!.Node.Height + Content.Spacing),
        0, Math.Max(0, Content.Node.Height - Content.Node.Parent!.Height));

    private void DoAnimation()
    {
        var (first, target) = (Boost.LastShowMainAnimaIndex + RowsAbove, ScrollItemIndex);
        // The plan is locked here, so target + RowsAbove is ReachedCount. If it rose from 2 to 5,
        // first is 2 and news is 4: the three new rows and the one now in progress. These start
        // .45 seconds apart, and the rows after them share the next start.
        var news = Math.Max(0, target + RowsAbove - first) + 1;
        // Noted at the start, not on completion, so a reveal that is broken off isn't played
        // again.
        Boost.CanShowMainAnima = false;
        Boost.LastShowMainAnimaIndex = target;
        Obj_AnimaMask.Active = true;
        var reveal = Motion.Sequence().OwnedBy(this);
        foreach (var (turn, row) in rows.Skip(first).Index())
            reveal.Insert(Lead + RowDelay * Math.Min(turn, news), row.DoAnima());
        var scroll = Content.Node.MoveYTo(Past(target), RowScrollTime * news, Space.Anchored).Ease(Ease.Linear);
        motion = reveal.Insert(Lead + ScrollStart, scroll).OnComplete(() => Obj_AnimaMask.Active = false);
    }
}
