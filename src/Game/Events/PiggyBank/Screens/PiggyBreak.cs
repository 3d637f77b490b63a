/*
 * Plays the breaking of the pig before a reward is revealed. Play resets the scene and runs one
 * sequence that ends in Burst, which the skip button can also call early. Both ways share reveal,
 * the callback of the current play, and the first Burst clears it.
 */
namespace LumoGame;

/// <summary>Two knocks that the pig survives, a long swing, and the blow that lets the savings out.</summary>
public sealed class PiggyBreak : RewardPrelude
{
    private const int KnockSound = 4602, SwingSound = 4603, BreakSound = 4604;
    private const float Resting = -20, Raised = -42, FarBack = -62, Struck = 30, BlowTime = .07f, LongSwing = .85f;

    public PiggyFigure Pig = null!;
    public Node Whole = null!, Broken = null!, Hammer = null!, Knock = null!, Prize = null!;
    public Button Skip = null!;

    private Sequence? blows;
    private Action? reveal;

    public override void Play(Action done)
    {
        reveal = done;
        // A former sequence left running would end in Burst and reveal the new play too early.
        blows?.Kill();
        Whole.Active = true;
        Broken.Active = false;
        Prize.Active = false;
        Knock.Active = false;
        (Hammer.LocalAngle, Hammer.Scale) = (Resting, 0);
        // Comes before the drop, as the pig chooses its resting clip by its share: at 1 it shakes.
        Pig.Fill(1);
        Pig.Drop();
        // The hammer is there at .65 seconds, the knocks land at .92 and 1.39, the long swing
        // starts at 1.69 and the pig breaks at about 2.61.
        blows = Motion.Sequence().OwnedBy(this, endWithHiding: true)
            .Wait(.45f).Append(Hammer.ScaleTo(1, .2f).Ease(Ease.OutBack))
            .Append(Blow(Raised, .2f)).Call(Crack).Append(Hammer.TurnTo(Resting, .15f))
            .Append(Blow(Raised, .25f)).Call(Crack).Append(Hammer.TurnTo(Resting, .3f))
            .Call(Pig.Tremble).Call(() => GameEntry.Sound.PlaySound(SwingSound))
            .Append(Blow(FarBack, LongSwing))
            .OnComplete(Burst);
    }

    protected override void OnCreated() => Skip.Clicked.Add(Burst);

    /// <summary>
    /// Raises the hammer in the given time, then strikes in .07 seconds, so only the raising sets
    /// the pace.
    /// </summary>
    private Sequence Blow(float from, float swingTime) => Motion.Sequence()
        .Append(Hammer.TurnTo(from, swingTime))
        .Append(Hammer.TurnTo(Struck, BlowTime).Ease(Ease.InQuad));

    private void Crack()
    {
        // Still active from the first knock, it must go off and on again for the second one to
        // enable it anew.
        Knock.Active = false;
        Knock.Active = true;
        Pig.Reel();
        GameEntry.Sound.PlaySound(KnockSound);
    }

    private void Burst()
    {
        // Skipping, or pressing Skip again, can call this more than once; without a waiting
        // callback nothing happens.
        if (reveal is not { } done) return;
        // Cleared before done is called, so a Play started from within done keeps its own
        // callback.
        reveal = null;
        // After a skip this stops the blows that are still to come.
        blows?.Kill();
        Whole.Active = false;
        Broken.Active = true;
        Prize.Active = true;
        GameEntry.Sound.PlaySound(BreakSound);
        done();
    }
}
