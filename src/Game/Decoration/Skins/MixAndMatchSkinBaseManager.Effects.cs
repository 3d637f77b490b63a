/*
 * Finds named places on the figure and plays care effects on it. An animation event comes in
 * through SkeletonEventHandle, which starts an effect, stops one, or hands the name to the running
 * change. Places and effects each have a dictionary that is filled on first use, and their nodes
 * hang under the figure's node. When a change finishes, it stops the effects first and then
 * celebrates.
 */
namespace LumoGame;

// The places on the figure where effects play, and the effects that belong to the figure itself.
public partial class MixAndMatchSkinBaseManager
{
    private const int ShaveStrokes = 8;

    private readonly Dictionary<string, Node> anchors = [];
    private readonly Dictionary<CareEffect, Node> effects = [];

    public Node? HeadParticleTransform => Anchor("head");
    public Node? HairPartilceTransform => Anchor("hair");
    public Node? FaceParticleTransform => Anchor("face");
    public Node? EyeParticleTransformL => Anchor("eye-left");
    public Node? EyebrowParticleTransformL => Anchor("brow-left");
    public Node? BlushParticleTransformL => Anchor("blush-left");
    public Node? LipstickParticleTransform => Anchor("lips");
    public Node? EarringParticleTransformL => Anchor("ear-left");
    public Node? EarringParticleTransformR => Anchor("ear-right");
    public Node? NeckPartilceTransform => Anchor("neck");
    public Node? TieParticleTransform => Anchor("tie");
    public Node? ArmPostion => Anchor("arm-pit");
    public Node? HandParticleTransform => Anchor("hand-left");
    public Node? HandParticleRTransform => Anchor("hand-right");
    public Node? BagParticleTransform => Anchor("bag");
    public Node? GiftBoxParticlrTransform => Anchor("gift");
    public Node? CenterParticleTransform => Anchor("centre");
    public Node? FootParticleTransform => Anchor("feet");
    public Node? FootParticleTransformL => Anchor("foot-left");
    public Node? FootParticleTransformR => Anchor("foot-right");
    public Node? WashFaceParticleTransform => FaceParticleTransform;
    public Node? washHairPosition => HairPartilceTransform;

    /// <summary>
    /// Yields shave-1 to shave-8 in order, with null where the figure lacks one. Being lazy, it
    /// looks the places up afresh on each enumeration.
    /// </summary>
    public IEnumerable<Node?> LegPositions =>
        Enumerable.Range(1, ShaveStrokes).Select(stroke => Anchor($"shave-{stroke}"));

    /// <summary>
    /// An object on that anchor of the figure as it stands now; none when the figure has no such anchor.
    /// </summary>
    public Node? Anchor(string name)
    {
        // Wardrobe stays null until there is a living figure, so a room has no anchors.
        if (Wardrobe is null || skeletonAnimation!.AnchorPlace(name) is not { } place) return null;
        // One node per name is kept and moved on each request, so a caller still holding it sees
        // it jump to the newer place.
        if (!anchors.TryGetValue(name, out var node)) anchors[name] = node = new Node(name, skeletonAnimation.Node);
        node.WorldPosition = place;
        return node;
    }

    /// <summary>What an event of an animation switches on or off.</summary>
    public void SkeletonEventHandle(string name)
    {
        // Effects are asked first, so a change hears only names that neither start nor stop one.
        if (CareEffects.StartedBy(name) is { } started) Play(started);
        else if (CareEffects.StoppedBy(name) is { } stopped) Stop(stopped);
        else if (change is { IsRunning: true }) change.Hear(name);
    }

    internal void Play(CareEffect effect)
    {
        if (!skeletonAnimation.Alive()) return;
        if (!effects.TryGetValue(effect, out var node))
        {
            // Made once per effect and kept after stopping, so the next Play restarts the same
            // node.
            effects[effect] = node = Node.App.Templates.Make($"stage/care/{effect}", skeletonAnimation.Node);
            // Whoever comes back from the wings is not washed again.
            foreach (var particles in node.FindAll<Particles>()) particles.PlaysWhenShown = false;
        }
        node.PlayEffect();
    }

    internal void StopEffects()
    {
        // Stop leaves the dictionary unchanged, which lets this loop walk its keys.
        foreach (var effect in effects.Keys) Stop(effect);
    }

    /// <summary>
    /// Must follow StopEffects, which would otherwise silence the Bling or Ding started here.
    /// </summary>
    internal void Celebrate(Flourish flourish)
    {
        if (flourish.HasFlag(Flourish.Bling)) Play(CareEffect.Bling);
        if (flourish.HasFlag(Flourish.Ding)) Play(CareEffect.Ding);
        if (ParticlesManager.Instance is not { } particles) return;
        // Bling and Ding are tested as flags and may play together, whereas these bursts need the
        // flourish to equal one part exactly.
        if (flourish == Flourish.Body) particles.PlayDressUpEndParticle(1);
        if (flourish == Flourish.Hair) particles.Play(Burst.HairEnd, HairPartilceTransform);
        if (flourish == Flourish.Eyes) particles.Play(Burst.EyeEnd, EyeParticleTransformL);
        if (flourish == Flourish.Lips) particles.Play(Burst.LipEnd, LipstickParticleTransform);
        if (flourish == Flourish.Neck) particles.Play(Burst.NecklaceEnd, NeckPartilceTransform);
    }

    private void Stop(CareEffect effect)
    {
        if (effects.TryGetValue(effect, out var node)) node.StopEffect();
    }
}
