namespace LumoGame;

/// <summary>What the floor's keeper says over the merge board, and when they step aside.</summary>
public sealed class KeeperTalk : MergePart
{
    private const int FirstLine = 1, MiddleLine = 2, LateLine = 3, PraiseLine = 4, MiddleFrom = 3, LateFrom = 10,
        CleaningStep = 2;
    private const float StayTime = 5, CleaningTime = 5.2f, BreathTime = 1.1f, LessonTime = .5f;

    private Tween? waiting;

    private DodOvavFloor Store => Panel.Preview.Floor;

    /// <summary>Somebody comes in.</summary>
    public void ShowMergeShopkeeperEntryDialogue()
    {
        var progress = Mall.CurrentProgress;
        Say(progress < MiddleFrom ? FirstLine : progress < LateFrom ? MiddleLine : LateLine);
    }

    /// <summary>Something new comes, and the keeper must not stand in its way.</summary>
    public void MakeWay()
    {
        waiting?.Kill();
        Store.HideMergeShopkeeperForDecoration();
    }

    /// <summary>Comes back when the new thing has been seen.</summary>
    public void PraiseAfter(int progress)
    {
        var show = progress == CleaningStep
            ? CleaningTime
            : Store.GetFloorItemUnlockEffectDuration(DodOvavManager.GetDecorationProgress(progress));
        // Whoever is being taught has not been greeted yet.
        var line = Panel.Blocks.HasLesson ? FirstLine : PraiseLine;
        After(show + BreathTime, () => Say(line));
    }

    public override void Stop() => waiting?.Kill();

    /// <summary>In a finished store the keeper stands behind the counter, and has nothing more to ask for.</summary>
    private void Say(int line)
    {
        // The lesson's shade would hide it.
        if (Panel.Blocks.HasLesson)
        {
            After(LessonTime, () => Say(line));
            return;
        }
        var done = Mall.IsCurrentMaxProgress();
        Store.ShowMergeShopkeeperDialogue(done ? "" : Panel.Floor?.GetShopkeeperDialogue(line));
        if (!done) After(StayTime, () => Store.HideMergeShopkeeperForDecoration());
    }

    private void After(float seconds, Action call)
    {
        waiting?.Kill();
        waiting = Motion.After(seconds, call, realTime: true).OwnedBy(this);
    }
}
