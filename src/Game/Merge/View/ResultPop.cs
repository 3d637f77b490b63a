/*
 * Plays the pop of a merge result on the board, one at a time. Play lifts the item into the
 * board's air layer and scales it from nothing past its full size and back; End, reached by the
 * tween's completion or by a call, puts it down and tells the caller.
 */
namespace Merge;

/// <summary>A merge's result springs up out of nothing.</summary>
internal sealed class ResultPop(MergeBoardView board)
{
    /// <summary>
    /// A pop of 0.5 s grows to 1.3 for 0.34 s and settles to 1 in the other 0.16 s.
    /// </summary>
    private const float Largest = 1.3f, GrowingShare = .68f;

    private MergeItemView? item;
    private Tween? tween;
    private Action? completed;

    public bool IsPlaying => tween is not null;

    public void Play(MergeItemView result, float duration, Action? whenDone)
    {
        // A pop still running is finished first, its callback included, before the fields are
        // taken over.
        End();
        item = result;
        completed = whenDone;
        result.Calm();
        result.Node.SetParent(board.Air, keepWorld: false);
        result.Body.Scale = 0;
        tween = Motion.Sequence()
            .Append(result.Body.ScaleTo(Largest, duration * GrowingShare).Ease(Ease.OutCubic))
            .Append(result.Body.ScaleTo(1, duration * (1 - GrowingShare)).Ease(Ease.InQuad))
            .RealTime().OwnedBy(board).OnComplete(End);
    }

    public void End()
    {
        if (tween is null) return;
        // Copied out and cleared before anything is called, so that the callback finds IsPlaying
        // false and may start the next pop.
        var (done, result) = (completed, item);
        tween.Kill();
        tween = null;
        item = null;
        completed = null;
        if (result.Alive())
        {
            result.Calm();
            // An item that a flight carries by now is left to that flight.
            if (!board.Flights.Carries(result)) board.PutDown(result);
        }
        done?.Invoke();
    }
}
