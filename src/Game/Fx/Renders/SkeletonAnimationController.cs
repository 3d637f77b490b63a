/*
 * Restarts a figure's animation when the component is enabled, provided that ReStartOnEnable is
 * set and a figure can be found.
 */
namespace LumoGame;

/// <summary>Lets a figure play its animation once from the beginning whenever it is shown.</summary>
[StandsReady]
public sealed class SkeletonAnimationController : Component
{
    public Figure? skeletonAnimation;
    public bool ReStartOnEnable;

    [MemberNotNullWhen(true, nameof(skeletonAnimation))]
    public bool CheckComponentExist()
    {
        if (!skeletonAnimation.Alive()) skeletonAnimation = Get<Figure>();
        return skeletonAnimation.Alive();
    }

    protected override void OnEnabled()
    {
        if (!CheckComponentExist() || !ReStartOnEnable) return;
        // Prefers the animation that is current and falls back to the first one known; with
        // neither, nothing is played.
        if ((skeletonAnimation.Current() ?? skeletonAnimation.Plays.FirstOrDefault()) is not { } name) return;
        skeletonAnimation.ClearTrack(0);
        skeletonAnimation.Play(name, loop: false);
    }
}
