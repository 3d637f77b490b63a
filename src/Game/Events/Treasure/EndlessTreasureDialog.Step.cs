/*
 * Plays what follows a taken step: it is ticked off, its key flies to the ring and fills the bar,
 * the cell shrinks, and the queue moves up by one. The manager already holds the new count, while
 * shownCount keeps the old one until ShowCount runs, and the bar moves between the two.
 */
namespace LumoGame;

// What is seen after a step was taken.
public sealed partial class EndlessTreasureDialog
{
    private const float AnimaTimeScale = .4f, Half = AnimaTimeScale / 2, KeyStartScale = .55f;
    private const int TakeOffSound = 3015, LandSound = 3016;

    public Node transformRing = null!, FlyingKey = null!;

    private Sequence? animaSequence;

    private bool IsAnimating => animaSequence is { Alive: true };

    private void DoRoundNextAnima()
    {
        if (!this.Alive() || !Node.Active) return;
        // Just one new step can be animated; any other gap, say 5 shown and 7 taken, is redrawn at
        // once.
        if (Treasure.Data.Count != shownCount + 1)
        {
            SetView();
            return;
        }
        var taken = treasureItems[0];
        // The list turns before the sequence is built, from A B C D to B C D A, so that index 0
        // below already means the next step.
        treasureItems.Remove(taken);
        treasureItems.Add(taken);
        Finger.Active = false;
        animaSequence = Motion.Sequence().OwnedBy(this)
            .Append(taken.TickOff(Half))
            .Join(CollectKey(taken))
            .Append(taken.Node.ScaleTo(0, AnimaTimeScale).Ease(Ease.OutCubic))
            .Append(MoveUp(taken))
            .Call(treasureItems[0].Unlock)
            .Wait(Half)
            .Call(() => Finger.Active = Treasure.HasFreeReward());
    }

    private Sequence CollectKey(TreasureItem taken)
    {
        // With chests at 6, 12 and 21, going from 5 to 6 moves the bar from 0.28 to 0.33, the end
        // of the first third. ShowCount comes last, so the chest changes when the bar arrives.
        var (from, to) = (Treasure.Config.Progress(shownCount), Treasure.Config.Progress(shownCount + 1));
        return Motion.Sequence()
            .Call(() =>
            {
                taken.imageRing.Active = false;
                FlyingKey.Active = true;
                (FlyingKey.WorldPosition, FlyingKey.Scale) = (taken.imageRing.WorldPosition, KeyStartScale);
                PlayUISound(TakeOffSound);
            })
            .Append(FlyingKey.FlyTo("key", transformRing.WorldPosition))
            .Call(() =>
            {
                FlyingKey.Active = false;
                transformRing.PunchScale(new Vector2(.3f), AnimaTimeScale, vibrato: 5);
                PlayUISound(LandSound);
            })
            .Append(Motion.Float(from, to, Half, ShowProgress))
            .Call(ShowCount);
    }

    /// <summary>The cell of the step that was taken comes out of the trunk again, as the last in the queue.</summary>
    private Sequence MoveUp(TreasureItem taken)
    {
        var last = treasureItems.Count - 1;
        var move = Motion.Sequence().Call(() =>
        {
            FillStep(taken, last);
            taken.Node.AnchoredPosition = PlaceOf(last + 1);
            ShowBorders();
        });
        // Each cell starts .05 after the one before, the first at .01, when the call at 0 has
        // already put the taken cell below the last place.
        foreach (var (position, item) in treasureItems.Index())
            move.Insert(.01f + position * .05f,
                item.Node.MoveTo(PlaceOf(position), AnimaTimeScale, Space.Anchored).Ease(Ease.OutCubic));
        return move;
    }
}
