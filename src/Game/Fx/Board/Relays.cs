namespace MatchGame.Common;

/// <summary>Plays a clip of the animator beside it and tells when that has ended.</summary>
public class AnimatorObj : Component
{
    public string animName = "";

    private Animator animator = null!;
    private Action? endAction;

    protected override void OnCreated()
    {
        animator = Get<Animator>()!;
        animator.Completed += _ => EndAnim();
    }

    protected override void OnDisabled() => endAction = null;

    public void StartAnim(Action? done) => StartAnim(animName, done);

    /// <summary>A clip that is missing ends at once, so that nobody waits for it in vain.</summary>
    public void StartAnim(string anim, Action? done)
    {
        endAction = done;
        if (!animator.Play(anim)) EndAnim();
    }

    public void EndAnim()
    {
        var done = endAction;
        endAction = null;
        done?.Invoke();
    }
}

/// <summary>Tells a cloud maker that the motion beside this has come to its puff.</summary>
public sealed class CloudCreaterAnimationHandle : Component
{
    public CloudCreater Creater = null!;

    protected override void OnCreated() => Get<Animator>()!.Marked += _ => AnimationCompletion();

    protected override void OnDisabled() => Creater.AnimationCompletionAction = null;

    public void AnimationCompletion()
    {
        var puff = Creater.AnimationCompletionAction;
        Creater.AnimationCompletionAction = null;
        puff?.Invoke();
    }
}

/// <summary>Tells when the particles beside it have stopped.</summary>
public sealed class ParticleAnimationHandle : Component
{
    public Action? ParticlePlayCompletion { get; set; }

    protected override void OnCreated() => Get<Particles>()!.Stopped += () => ParticlePlayCompletion?.Invoke();
}
