namespace Merge;

/// <summary>Rows leave below while others come from above, one after another, with a shake that dies away.</summary>
internal sealed class RowAdvance(MergeBoardView board)
{
    private const int Shakes = 3;

    private Tween? tween;
    private MergeBoardViewData[] steps = [];
    private Action? completed;

    public bool IsPlaying => tween is not null;

    /// <summary>Each step shows the board one row further up.</summary>
    public bool TryPlay(IReadOnlyList<MergeBoardViewData> rowSteps, float rowDuration, float shake,
        Action<int>? rowStarted, Action? whenDone)
    {
        if (IsPlaying || rowDuration <= 0 || shake < 0 || rowSteps.Count == 0) return false;
        for (var i = 0; i < rowSteps.Count; i++)
            if (rowSteps[i].VisibleStartRow != board.VisibleStartRow + i + 1 || !board.CanShow(rowSteps[i]))
                return false;
        steps = [.. rowSteps];
        completed = whenDone;
        var sequence = Motion.Sequence();
        foreach (var (i, step) in steps.Index())
            sequence.Call(() =>
            {
                rowStarted?.Invoke(i);
                Begin(step);
            }).Append(Motion.Float(0, 1, rowDuration, share => Slide(share, shake)).Ease(Ease.Linear));
        tween = sequence.RealTime().OwnedBy(board).OnComplete(() => End(showLast: false));
        return true;
    }

    /// <summary>Ends at once, with the last step in sight if it is asked for.</summary>
    public void End(bool showLast = true, bool tell = true)
    {
        if (tween is null) return;
        var (last, done) = (steps[^1], completed);
        tween.Kill();
        tween = null;
        steps = [];
        completed = null;
        board.Rows.LocalPosition = Vector2.Zero;
        board.ShowLeavingRow(false);
        if (showLast && last.VisibleStartRow != board.VisibleStartRow) board.Render(last);
        if (tell) done?.Invoke();
    }

    /// <summary>The next rows are laid out and lifted by one, so that what stays is seen where it was.</summary>
    private void Begin(MergeBoardViewData step)
    {
        if (tween is null) return;
        board.Render(step);
        board.ShowLeavingRow(true);
        Slide(0, 0);
    }

    private void Slide(float share, float shake) => board.Rows.LocalPosition = MergeItemView.Side * new Vector2(
        (1 - share) * MathF.Sin(Shakes * MathF.Tau * share) * shake, 1 - share * share * (3 - 2 * share));
}
