namespace MatchGame.Common;

public abstract partial class Tile
{
    private Action? moveCompletedAction;
    private Mask? spriteMask;

    /// <summary>Where the picture rested before a teleport shifted it.</summary>
    private Vector2? tempLocalPos;

    /// <summary>The falls that are not over yet; the first is playing.</summary>
    public Queue<Sequence> moveSequenceQueue { get; } = new();

    /// <summary>The fall that its present step belongs to.</summary>
    public Sequence? seqs { get; private set; }

    /// <summary>Asks it to halt at the end of its present step, until somebody plays <see cref="seqs"/> again.</summary>
    public bool needStop { get; set; }

    public bool isStopMove { get; set; }

    /// <summary>Forgets all falls; none of them moves the piece any more.</summary>
    public void InitSequenceQueue()
    {
        while (moveSequenceQueue.TryDequeue(out var fall)) fall.Kill();
        (moveCompletedAction, seqs) = (null, null);
    }

    public void SetMoveCompleteAction(Action? moveCompleted) => moveCompletedAction = moveCompleted;

    /// <summary>Queues a fall. The first must be played by the caller; the queue plays the later ones.</summary>
    public Sequence CreateSequence(Curve curve, float delay)
    {
        var fall = Motion.Sequence().Hold().Delay(delay).Ease(curve).OwnedBy(this, endWithHiding: true).OnComplete(NextFall);
        moveSequenceQueue.Enqueue(fall);
        return fall;
    }

    private void NextFall()
    {
        moveSequenceQueue.TryDequeue(out _);
        if (moveSequenceQueue.TryPeek(out var next)) next.Play();
        else moveCompletedAction?.Invoke();
    }

    /// <summary>Adds the step into the next cell to a fall.</summary>
    public void Move(Sequence seq, float duration, Vector2 localPath, Action? callback = null)
    {
        seqs = seq;
        seq.Append(Node.MoveTo(localPath, duration, Space.Local).Ease(Ease.Linear).OnComplete(() =>
        {
            callback?.Invoke();
            if (!needStop) return;
            seqs?.Pause();
            isStopMove = true;
        }));
    }

    /// <summary>Slides out through the bottom of its cell, at once.</summary>
    public void TeleportFrom(float duration, Action? callback)
    {
        if (!mainTrans.Alive()) callback?.Invoke();
        else Slide(mainTrans, 0, -MatchGameScene.tileH, duration, null, callback).OwnedBy(this, endWithHiding: true);
    }

    /// <summary>Adds to a fall that it slides in through the top of a cell.</summary>
    public void TeleportToNew(Sequence seq, float duration, Action? callback, Action? onStart)
    {
        seqs = seq;
        if (!mainTrans.Alive()) callback?.Invoke();
        else seq.Append(Slide(mainTrans, MatchGameScene.tileH, 0, duration, onStart, callback));
    }

    private ValueTween<float> Slide(Node picture, float from, float to, float duration, Action? started, Action? done)
    {
        var rest = tempLocalPos ??= picture.LocalPosition;
        return Motion.Float(from, to, duration, shift => picture.LocalPosition = rest + new Vector2(0, shift)).Ease(Ease.Linear)
            .OnStart((() => SetMasked(true)) + started!)
            .OnComplete((() => SetMasked(false)) + done!);
    }

    private void EndTeleport()
    {
        if (tempLocalPos is not { } rest) return;
        (mainTrans!.LocalPosition, tempLocalPos) = (rest, null);
        SetMasked(false);
    }

    /// <summary>Cuts the piece to the size of a cell.</summary>
    private void SetMasked(bool masked)
    {
        if (!spriteMask.Alive())
        {
            Node.Size = new Vector2(MatchGameScene.tileW, MatchGameScene.tileH);
            spriteMask = Node.GetOrAdd<Mask>();
        }
        spriteMask.Enabled = masked;
        if (fxTrans.Alive()) fxTrans.Active = !masked;
    }

    /// <summary>Puts it back into the middle of its cell, a frame later.</summary>
    public void RefreshPosNextFrame() => Run(ReturnToCell());

    private IEnumerable<Wait> ReturnToCell()
    {
        yield return Wait.Frame;
        Node.WorldPosition = scene.GetPosition(x, y);
    }
}
