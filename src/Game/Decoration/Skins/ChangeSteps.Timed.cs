/*
 * Runs the parts of a care task that follow a clock, as iterators that give back one Wait after
 * another. Nothing in them happens until the caller asks for the next Wait, and the code after a
 * yield runs only when the caller goes on. They are set as Script in ChangeRules and act on the
 * SkinChange they are given.
 */
namespace LumoGame;

// The care that goes by the clock.
internal static partial class ChangeSteps
{
    /// <summary>The pause before each stroke down the legs.</summary>
    private static readonly float[] StrokePauses = [.5f, .65f, 1.05f, .9f, 1, .7f, 1.2f, .5f];

    /// <summary>
    /// The new face shows after 3 seconds, the sparks come after 4, and the script ends after 4.5.
    /// </summary>
    public static IEnumerable<Wait> WashFace(SkinChange change)
    {
        var owner = change.Owner;
        PlayAt(Burst.Wash, owner.WashFaceParticleTransform);
        yield return Wait.Seconds(3);
        AfterWashFace(change);
        owner.PlayWinkAnimation();
        owner.UpdataSkins();
        yield return Wait.Seconds(1);
        owner.Celebrate(Flourish.Bling | Flourish.Ding);
        yield return Wait.Seconds(.5f);
    }

    public static IEnumerable<Wait> WashHair(SkinChange change)
    {
        PlayAt(Burst.WashHair, change.Owner.washHairPosition);
        yield return Wait.RealSeconds(4.5f);
    }

    /// <summary>
    /// The heroine is dried by a draught; for everybody else a dryer comes on, and its end is the task's.
    /// </summary>
    public static IEnumerable<Wait> DryHair(SkinChange change)
    {
        // The draught below also serves when the task names no dryer or BringOn returns null.
        if (change.Owner.characterID != SkinChange.Heroine && change.Task is { DryMachinePrefabID: > 0 } task
            && DryMachine.BringOn(task, change.Owner.Node) is { } dryer)
        {
            // Set before the first wait, so that it is in place should the change end while the
            // dryer is still flying.
            change.TidyUp = dryer.Node.Destroy;
            yield return Wait.Until(() => dryer.IsDone);
            yield break;
        }
        if (ParticlesManager.Instance is { } particles)
        {
            particles.PlayBlowHairAniamtion(true);
            change.TidyUp = () => particles.PlayBlowHairAniamtion(false);
        }
        yield return Wait.Until(() => change.HasAnimationEnded);
    }

    public static IEnumerable<Wait> ShaveArm(SkinChange change)
    {
        PlayAt(Burst.ArmHair, change.Owner.ArmPostion);
        yield return Wait.Seconds(1);
        PlayAt(Burst.ArmHair, change.Owner.ArmPostion);
    }

    public static IEnumerable<Wait> ShaveLegs(SkinChange change)
    {
        // Zip stops at the shorter list, so there are at most eight strokes. With six places the
        // bursts come at 0.5, 1.15, 2.2, 3.1, 4.1 and 4.8 seconds.
        foreach (var (pause, place) in StrokePauses.Zip(change.Owner.LegPositions))
        {
            yield return Wait.Seconds(pause);
            PlayAt(Burst.LegHair, place);
        }
    }

    /// <summary>She changes while the foam hides her.</summary>
    public static IEnumerable<Wait> Bathe(SkinChange change)
    {
        yield return Wait.Seconds(1.8f);
        ChangeAfterBath(change);
        // The tools are handed over again because a plain update would show her without them.
        change.Owner.UpdataSkins(change.Tools);
    }

    /// <summary>
    /// Without a particle manager nothing is shown, but the scripts keep their timing.
    /// </summary>
    private static void PlayAt(Burst burst, Node? anchor)
    {
        if (ParticlesManager.Instance is { } particles) particles.Play(burst, anchor);
    }
}
