namespace Merge;

/// <summary>A thing as it was seen before the board changed: what it was, and where.</summary>
internal readonly record struct SeenItem(MergeItemViewData Item, Vector2 WorldPosition, Vector2 BoardPosition,
    Vector2 IconSize);

/// <summary>
/// How a merge looks: both things shrink into the cell, the new one pops out of it, and what else came of it springs
/// aside.
/// </summary>
internal sealed class MergeShow(MergeStage stage, MergeFlights flights, Action followUp)
{
    private const float AbsorptionTime = .1f, PopTime = .22f, SpringDelay = .1f;

    private Run? running;

    private sealed class Run(MergeCellCoordinate cell, MergeItemViewData merged)
    {
        public MergeCellCoordinate Cell => cell;

        public int ViewId => merged.ViewId;

        public int Absorptions { get; set; }

        /// <summary>The merge itself, and each thing that springs aside.</summary>
        public int Strands { get; set; } = 1;
    }

    private IMergeBoardView View => stage.View;

    /// <param name="asides">The cells of what else came of the merge.</param>
    public void Play(MergeCellCoordinate cell, MergeItemViewData merged, SeenItem source, SeenItem target,
        IEnumerable<MergeCellCoordinate> asides)
    {
        var run = running = new Run(cell, merged);
        flights.Begin(MergeFlight.Play);
        var (row, column) = cell;
        foreach (var (asideRow, asideColumn) in asides)
        {
            run.Strands++;
            if (!View.TryPlayMergeSpawnedItem(row, column, asideRow, asideColumn, SpringDelay, () => EndStrand(run)))
                run.Strands--;
        }
        if (!TryAbsorbOverScreen(run, source, target)
            && !View.TryPlayItemAbsorption(row, column, source.BoardPosition, AbsorptionTime, MergeDrops.DragScale, 0,
                () => Reveal(run))) Pop(run);
    }

    /// <summary>The player goes on: what is left of a drop or a merge happens at once.</summary>
    public void Hurry()
    {
        if (flights.RowsMove || !flights.Any(MergeFlight.Play)) return;
        stage.Overlay?.CancelAll();
        View.CompleteMergePresentationImmediately();
        if (running is { } run) End(run, goesOn: true);
    }

    public void Abandon()
    {
        if (running is { } run) End(run, goesOn: false);
    }

    private bool TryAbsorbOverScreen(Run run, SeenItem source, SeenItem target)
    {
        if (stage.Overlay is not { } overlay || !View.TrySetItemOverlayHidden(run.ViewId, true)) return false;
        foreach (var (thing, scale) in new[] { (target, 1), (source, MergeDrops.DragScale) })
        {
            run.Absorptions++;
            var flies = overlay.TryPlayItemAbsorption(thing.Item, thing.WorldPosition, target.WorldPosition,
                thing.IconSize, AbsorptionTime, scale, 0, Absorbed);
            if (!flies) run.Absorptions--;
        }
        if (run.Absorptions == 0) View.TrySetItemOverlayHidden(run.ViewId, false);
        return run.Absorptions > 0;

        void Absorbed()
        {
            if (--run.Absorptions == 0) Reveal(run);
        }
    }

    private void Reveal(Run run)
    {
        if (running != run) return;
        View.TrySetItemOverlayHidden(run.ViewId, false);
        if (stage.IsVisible) Pop(run);
        else End(run, goesOn: false);
    }

    private void Pop(Run run)
    {
        var (row, column) = run.Cell;
        stage.Choose(run.Cell);
        if (!View.TryPlayMergeResultAnimation(row, column, PopTime, () => EndStrand(run))) EndStrand(run);
    }

    private void EndStrand(Run run)
    {
        if (--run.Strands == 0) End(run, goesOn: true);
    }

    private void End(Run run, bool goesOn)
    {
        if (running != run) return;
        running = null;
        View.TrySetItemOverlayHidden(run.ViewId, false);
        flights.End(MergeFlight.Play);
        if (goesOn && stage.IsVisible) followUp();
    }
}
