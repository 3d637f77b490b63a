namespace Engine;

/// <summary>Treats all particles and trails on and under a node as one effect.</summary>
public static class EffectTree
{
    /// <summary>Plays from the beginning, without what is left of an earlier time.</summary>
    public static void PlayEffect(this Node node)
    {
        node.StopEffect(clear: true);
        foreach (var particles in node.FindAll<Particles>()) particles.Play();
    }

    public static void StopEffect(this Node node, bool clear = false)
    {
        foreach (var graphic in node.FindAll<Graphic>(withHidden: true))
            if (graphic is Particles particles) particles.Stop(clear);
            else if (clear && graphic is Trail trail) trail.Clear();
    }

    public static bool IsEffectPlaying(this Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Particles { IsPlaying: true }) return true;
        for (var i = 0; i < node.ChildCount; i++)
            if (node[i].IsEffectPlaying()) return true;
        return false;
    }
}
